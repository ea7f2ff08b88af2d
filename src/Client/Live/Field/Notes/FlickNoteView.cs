namespace Velmo;

/// <summary>Shows a flick, and an arrow that rises from it in its direction.</summary>
public sealed class FlickNoteView : BaseNoteView
{
    private const float ScrollCount = 2, Rise = 2, Lean = 30;

    /// <summary>From the end of the quad to the peak of a flick that goes sideways.</summary>
    private const float PeakInset = 0.84f;

    /// <summary>Arrows of wide notes grow, but not with every lane.</summary>
    private static readonly float[] ArrowSizes = [0.9f, 1.15f, 1.35f, 1.5f, 1.6f, 1.7f];

    [Part] private readonly Transform arrowRoot = null!;
    [Part] private readonly NoteSprite arrow = null!;

    public override void Spawn(INote note)
    {
        base.Spawn(note);
        noteSprite.Face = NoteFace.Flick + (int)note.Direction;
        arrow.Size = new Vector2(ArrowSizes[Math.Clamp(note.LaneEnd - note.LaneStart, 0, ArrowSizes.Length - 1)]);
        // A right flick is the left one mirrored.
        float side = note.Direction switch { NoteDirection.Left => 1, NoteDirection.Right => -1, _ => 0 };
        arrowRoot.LocalEulerAngles = new Vector3(0, 0, Lean * side);
        arrowRoot.LocalPosition = arrowRoot.LocalPosition with { X = side * (PeakInset - noteSprite.Size.X / 2) };
    }

    /// <summary>The arrow rises twice a second and fades over the upper half of its way.</summary>
    public override void Move()
    {
        base.Move();
        float way = MusicScore.CurrentFrameInfo.time * ScrollCount % 1;
        arrow.Transform.LocalPosition = new Vector3(0, Rise * way, 0);
        arrow.Color = Color.White.WithAlpha(1 - Math.Clamp(2 * way - 1, 0, 1));
    }
}
