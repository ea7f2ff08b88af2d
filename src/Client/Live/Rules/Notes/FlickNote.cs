namespace Velmo;

/// <summary>Is played by a finger that touches down and strikes out; at the end of a hold, by the finger that holds it.</summary>
public sealed class FlickNote : NoteBase
{
    private const int NoFinger = -1;

    private readonly LiveBundleBuildData data;
    private int inputFingerId = NoFinger;
    private int lastInputFrame;
    private Vector2 movePosition;
    private float moveTime;
    private float startTime;

    public FlickNote(
        in MusicScoreInfo musicScoreInfo, int id, int laneStart, int laneEnd, NoteType type, NoteDirection direction, LiveBundleBuildData data)
        : base(musicScoreInfo, id, laneStart, laneEnd, NoteCategory.Flick, type)
    {
        Direction = direction;
        this.data = data;
    }

    private bool HasStarted => inputFingerId != NoFinger;

    /// <summary>A finger that lifted early counts by its last movement, once all that the hold passes is done.</summary>
    private bool WaitsForHold => ParentNote is { NoteList: { Count: > 2 } parts } && parts[^2].State != NoteState.Done;

    public override void Excute(in LiveFrame frame)
    {
        base.Excute(frame);
        if (State != NoteState.Input || lastInputFrame + 1 >= frame.Number) return;
        if (ParentNote is null) End(NoteResult.Miss);
        else if (!WaitsForHold && !JudgmentFlick()) End(NoteResult.Miss);
    }

    public override bool IsJudgment(in LiveTouch touch, float lane)
    {
        if (IsDone) return false;
        // After a slow frame the time may have run out although the hand was quick enough.
        if (HasStarted && touch.FingerId == inputFingerId && (State != NoteState.Last || IsJudgmentTime(touch.MoveTime))) return true;
        if (!IsWithin(lane, data.FlickNoteOffsetX) || !IsJudgmentTime(touch.Time)) return false;
        // Another finger may finish it, but not with what it did before.
        return HasStarted ? touch.MoveTime >= startTime : ParentNote is not null || touch.Phase == TouchPhase.Began;
    }

    public override bool Judgment(in LiveTouch touch, in LiveFrame frame, float lane)
    {
        if (IsDone) return false;
        // A finger that has only just come touches down, however fast it moves. One that holds the note already may strike out at once.
        bool touchesDown = !HasStarted && ParentNote is not { State: NoteState.Input };
        if (!HasStarted) (inputFingerId, startTime) = (touch.FingerId, touch.Time);
        if (State != NoteState.Input) Enter(NoteState.Input);
        (movePosition, moveTime, lastInputFrame) = (touchesDown ? Vector2.Zero : touch.Movement, touch.MoveTime, frame.Number);
        // The end of a hold waits for its time, or for the frame in which the finger has left.
        bool waits = touchesDown || (ParentNote is not null && Time > (touch.Phase == TouchPhase.Ended ? frame.Time : moveTime));
        return !waits && JudgmentFlick();
    }

    private bool JudgmentFlick()
    {
        if (movePosition.LengthSquared() <= data.flickDistance * data.flickDistance) return false;
        bool isDirection = Direction == NoteDirection.Default
            || Vector2.Dot(movePosition, new Vector2(Direction == NoteDirection.Left ? -1 : 1, 1)) >= 0;
        OffsetJudgeTime = OffsetAt(moveTime);
        End(Raise(ParentNote is null
            ? LiveConfig.CalculateFlickNoteResult(this, moveTime, isDirection)
            : LiveConfig.CalculateLongEndFlickNoteResult(this, moveTime, isDirection)));
        return true;
    }
}
