namespace Velmo;

/// <summary>Where a hit falls on the judgement line, and how well.</summary>
/// <param name="Left">The first lane that it covers, also between lanes.</param>
/// <param name="Direction">Where a flick goes.</param>
public readonly record struct LaneHit(
    float Left, float Right, NoteDirection Direction = NoteDirection.Default, NoteResult Result = NoteResult.Perfect)
{
    public float HalfWidth => (Right - Left + 1) * LiveConfig.widthX / 2;

    public static LaneHit Of(INote note) => new(note.LaneStartF, note.LaneEndF, note.Direction, note.Result);
}
