namespace Velmo;

/// <summary>Shows one note after another on its way down the field.</summary>
public abstract class BaseNoteView : Component
{
    private const float LaneWidth = 1.217778f, Border = 2.06f, Height = 1.722222f;

    [Part] protected readonly NoteSprite noteSprite = null!;

    public INote Note { get; private set; } = null!;

    public virtual void Spawn(INote note)
    {
        Note = note;
        SceneObject.SetActive(true);
        SetTint(0);
        SetWidth(note.LaneEnd - note.LaneStart);
    }

    /// <summary>Follows the note, once a frame.</summary>
    public virtual void Move()
    {
        float view = LiveConfig.GetNoteViewProgress(Note.Progress);
        Vector2 place = FieldPlace.Recede(GetTarget(), view);
        // What is nearer lies in front.
        Transform.LocalPosition = new Vector3(place, -view);
        Transform.LocalScale = new Vector3(view);
        SetTint(view);
    }

    public void Unspawn()
    {
        SceneObject.SetActive(false);
        Transform.LocalScale = Vector3.Zero;
    }

    /// <summary>Where it meets the judgement line.</summary>
    protected virtual Vector2 GetTarget() => FieldPlace.OnLine(Note.LaneStart, Note.LaneEnd);

    /// <param name="lanes">From its first lane to its last: 0 for a note on a single one.</param>
    protected void SetWidth(float lanes) => noteSprite.Size = new Vector2(lanes * LaneWidth + Border, Height);

    private void SetTint(float view)
    {
        float center = (Note.LaneStart + Note.LaneEnd) / 2f + 0.5f, width = Note.LaneEnd - Note.LaneStart + 0.5f;
        noteSprite.Color = new Color(center / LiveConfig.LaneCount, width / LiveConfig.LaneCount, view, noteSprite.Color.A);
    }
}
