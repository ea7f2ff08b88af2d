/*
 * Judges a single press, or the release that ends a hold once SetParentNote has made it an end.
 */
namespace Velmo;

/// <summary>A tap; at the end of a hold it is played by letting go.</summary>
public sealed class NormalNote(
    in MusicScoreInfo musicScoreInfo, int id, int laneStart, int laneEnd, NoteType type, LiveBundleBuildData data)
    : NoteBase(musicScoreInfo, id, laneStart, laneEnd, NoteCategory.Normal, type)
{
    public override void SetParentNote(LongNote note)
    {
        base.SetParentNote(note);
        // From here on IsJudgment wants a lifted finger, no longer a fresh press.
        Category = NoteCategory.Long;
    }

    public override bool IsJudgment(in LiveTouch touch, float lane) =>
        !IsDone && IsWithin(lane, data.NormalNoteOffsetX) && IsJudgmentTime(touch.Time)
        && touch.Phase == (Category == NoteCategory.Long ? TouchPhase.Ended : TouchPhase.Began);

    public override bool Judgment(in LiveTouch touch, in LiveFrame frame, float lane)
    {
        if (RefuseIfDone()) return false;
        // Set before End, which reports to the listener at once; a touch at 9.95 for a note at 10
        // gives −0.05.
        OffsetJudgeTime = OffsetAt(touch.Time);
        End(Raise(ParentNote is null
            ? LiveConfig.CalculateDefaultNoteResult(this, touch.Time)
            : LiveConfig.CalculateLongEndNoteResult(this, touch.Time)));
        return true;
    }
}
