/*
 * Bends the curve of its hold and ends as Pass, whether held or missed.
 */
namespace Velmo;

/// <summary>A point that only bends a hold. Nobody hears of it.</summary>
public sealed class HiddenConnectionNote(
    in MusicScoreInfo musicScoreInfo, int id, int laneStart, int laneEnd, NoteType type, NoteLineType lineType)
    : ConnectionNote(musicScoreInfo, id, laneStart, laneEnd, type, lineType, NoteCategory.Hidden)
{
    public override bool HasJudgment => false;

    protected override NoteResult Held => NoteResult.Pass;

    protected override NoteResult Missed => NoteResult.Pass;

    protected override void OnSpawnNote()
    {
    }

    /// <summary>
    /// Runs when the point reaches Done; left empty, it keeps the judgment, combo, score and damage
    /// calls from the listener.
    /// </summary>
    protected override void OnUnspawnNote()
    {
    }
}
