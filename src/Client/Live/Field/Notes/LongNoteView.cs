namespace Velmo;

/// <summary>Shows the start or the end of a hold. A held start slides along the curve and changes its width with it.</summary>
public class LongNoteView : BaseNoteView
{
    public override void Move()
    {
        base.Move();
        SetWidth(Note.LaneEndF - Note.LaneStartF);
    }

    protected override Vector2 GetTarget() => FieldPlace.OnLine(Note.LaneStartF, Note.LaneEndF);
}
