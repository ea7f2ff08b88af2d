namespace Velmo;

/// <summary>Shows the start or the end of a hold. A held start slides along the curve and changes its width with it.</summary>
public class LongNoteView : BaseNoteView
{
    private const float ReleaseAlpha = 0.5f;

    public override void Move()
    {
        base.Move();
        SetWidth(Note.LaneEndF - Note.LaneStartF);
        noteSprite.Color = noteSprite.Color.WithAlpha(Note.State == NoteState.Release ? ReleaseAlpha : 1);
    }

    protected override Vector2 GetTarget() => FieldPlace.OnLine(Note.LaneStartF, Note.LaneEndF);
}
