namespace Velmo;

/// <summary>A skip mark that lies on no hold. It takes touches on all lanes, and nothing plays it.</summary>
public sealed class SkipNote(in MusicScoreInfo musicScoreInfo, int id, NoteType type)
    : NoteBase(musicScoreInfo, id, 0, LiveConfig.LaneCount - 1, NoteCategory.Skip, type)
{
    public override bool IsJudgment(in LiveTouch touch, float lane) => !IsDone && IsJudgmentTime(touch.Time);

    public override bool Judgment(in LiveTouch touch, in LiveFrame frame, float lane) => true;
}
