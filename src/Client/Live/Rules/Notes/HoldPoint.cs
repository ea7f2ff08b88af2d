namespace Velmo;

/// <summary>Something that a hold passes. It is played by holding in the frame in which its time passes.</summary>
public abstract class HoldPoint(
    in MusicScoreInfo musicScoreInfo, int id, int laneStart, int laneEnd, NoteCategory category, NoteType type)
    : NoteBase(musicScoreInfo, id, laneStart, laneEnd, category, type)
{
    protected virtual NoteResult Held => NoteResult.JustPerfect;

    protected virtual NoteResult Missed => NoteResult.Miss;

    public override void Excute(in LiveFrame frame)
    {
        if (State == NoteState.Last) End(Missed);
        else if (!IsDone && Time <= frame.Time) Enter(NoteState.Last);
    }

    /// <summary>Points go by their hold.</summary>
    public override bool IsJudgment(in LiveTouch touch, float lane) => false;

    public override bool Judgment(in LiveTouch touch, in LiveFrame frame, float lane)
    {
        if (State != NoteState.Last) return true;
        (OffsetJudgeTime, Progress) = (0, 1);
        End(Held);
        return true;
    }

    public override void Terminate()
    {
        if (!IsDone) End(Missed);
    }
}
