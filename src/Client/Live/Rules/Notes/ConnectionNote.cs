/*
 * Moves a hold's point down the field, entering play on its first Excute and then updating
 * Progress before the base class runs.
 */
namespace Velmo;

/// <summary>A visible point of a hold.</summary>
public class ConnectionNote(
    in MusicScoreInfo musicScoreInfo, int id, int laneStart, int laneEnd, NoteType type, NoteLineType lineType,
    NoteCategory category = NoteCategory.Connection)
    : HoldPoint(musicScoreInfo, id, laneStart, laneEnd, category, type)
{
    public override NoteLineType LineType => lineType;

    public override void Excute(in LiveFrame frame)
    {
        if (State == NoteState.Wait) Enter(NoteState.Playing);
        // 0 on coming into view, 1 at its time: with Time 10 and Arrival 2, frame time 9 gives
        // 0.5.
        if (State == NoteState.Playing) Progress = Math.Clamp((frame.Time + frame.Arrival - Time) / frame.Arrival, 0, 1);
        base.Excute(frame);
    }
}
