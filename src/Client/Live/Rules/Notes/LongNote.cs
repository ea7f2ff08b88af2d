namespace Velmo;

/// <summary>
/// A hold: its start, and all that belongs to it. It moves its points, ticks and end, and hands them the touches that fall into its span,
/// which slides along the curve.
/// </summary>
public sealed class LongNote(
    in MusicScoreInfo musicScoreInfo, int id, int laneStart, int laneEnd, NoteType type, NoteLineType lineType, LiveBundleBuildData data)
    : NoteBase(musicScoreInfo, id, laneStart, laneEnd, NoteCategory.Long, type)
{
    private int lastInputFrame;
    private float lastInputTime;
    private float frameTime;

    public override int LaneStart => (int)MathF.Round(LaneStartF);

    public override int LaneEnd => (int)MathF.Round(LaneEndF);

    public override NoteLineType LineType => lineType;

    public override INoteListener? Listener
    {
        get => base.Listener;
        set
        {
            base.Listener = value;
            for (int i = 1; i < NoteList.Count; i++) NoteList[i].Listener = value;
        }
    }

    private bool IsHeld => State is NoteState.InputBegan or NoteState.Input;

    /// <summary>Nobody has played the start yet, nor is it lost.</summary>
    private bool AwaitsStart => State is NoteState.Playing or NoteState.Last;

    public void AddConnectionNote(ConnectionNote note)
    {
        NoteList.Add(note);
        Views.Add(note);
    }

    public void AddHoldCombo(LongHoldCombo tick) => NoteList.Add(tick);

    /// <summary>Completes the hold.</summary>
    public void SetChildNote(NoteBase end)
    {
        SortByTime(NoteList);
        SortByTime(Views);
        ChildNote = end;
        NoteList.Add(end);
        Views.Add(end);
    }

    /// <summary>Skip points lie wherever the curve between the points before and after them passes.</summary>
    public void PlaceSkipPoints()
    {
        foreach (NoteBase point in Views)
        {
            if (!point.IsSkip) continue;
            (NoteBase from, NoteBase to) = SegmentAt(point.Time);
            float progress = LiveConfig.GetNoteLineParentProgress(point.Time, from, to);
            float center = float.Lerp((from.LaneStartF + from.LaneEndF) / 2, (to.LaneStartF + to.LaneEndF) / 2, progress);
            float width = LiveConfig.GetNoteLineProgress(point.Time, from, to);
            float halfWidth = float.Lerp(from.LaneEndF - from.LaneStartF, to.LaneEndF - to.LaneStartF, width) * 0.5f;
            point.MoveTo(Math.Clamp(center - halfWidth, 0, LiveConfig.LaneCount - 1), Math.Clamp(center + halfWidth, 0, LiveConfig.LaneCount - 1));
        }
    }

    public override void Excute(in LiveFrame frame)
    {
        if (IsDone) return;
        frameTime = frame.Time;
        if (State == NoteState.Wait) Enter(NoteState.Playing);
        if (State == NoteState.Last) MissStart();
        Progress = Math.Clamp((frame.Time + frame.Arrival - Time) / frame.Arrival, 0, 1);

        for (int i = 1; i < NoteList.Count && NoteList[i].Time - frame.Arrival < frame.Time; i++) NoteList[i].Excute(frame);
        if (ChildNote!.State == NoteState.Done)
        {
            Enter(NoteState.Done);
            return;
        }

        (LaneStartF, LaneEndF) = SpanAt(frame.Time);
        OffsetJudgeTime = OffsetAt(frame.Time);
        if (State == NoteState.Playing && frame.Time - Time > LiveConfig.JudgeTime) Enter(NoteState.Last);
        else if (IsHeld && IsLetGo(frame)) Enter(NoteState.Release);
    }

    public override bool IsJudgment(in LiveTouch touch, float lane)
    {
        if (IsDone || !IsJudgmentTime(touch.Time)) return false;
        (float left, float right) = SpanAt(touch.Time);
        if (lane < left - data.LongNoteOffsetX || lane > right + data.LongNoteOffsetX) return false;
        return !AwaitsStart || (touch.Phase == TouchPhase.Began && !IsTooLate(touch));
    }

    public override bool Judgment(in LiveTouch touch, in LiveFrame frame, float lane)
    {
        if (RefuseIfDone()) return false;
        if (AwaitsStart)
        {
            OffsetJudgeTime = touch.Time - Time;
            Result = Raise(LiveConfig.CalculateLongStartNoteResult(this, touch.Time));
            Enter(NoteState.InputBegan);
        }
        else
        {
            Enter(State == NoteState.Release ? NoteState.InputBegan : NoteState.Input);
        }

        (lastInputFrame, lastInputTime, OffsetJudgeTime) = (frame.Number, frame.Time, 0);
        for (int i = 1; i < NoteList.Count - 1; i++) NoteList[i].Judgment(touch, frame, lane);

        NoteBase end = ChildNote!;
        if (touch.Phase == TouchPhase.Began) end.AwaitNextFrame();
        if (LiveConfig.IsLongEndJudgeTime(end.Time - touch.Time) && end.IsJudgment(touch, lane) && end.Judgment(touch, frame, lane))
            Enter(NoteState.Done);
        return true;
    }

    /// <summary>
    /// A hold that lasts is always on time, so it comes before every tap that is not played to the point, and a finger that lifts late ends its
    /// own. A lost one grows late after its end like any note, and leaves presses to the next one.
    /// </summary>
    public override float OffsetAt(float time) => time < Time ? time - Time : IsHeld ? 0 : MathF.Max(time - ChildNote!.Time, 0);

    /// <summary>Where the hold is to be touched at a moment.</summary>
    internal (float Left, float Right) SpanAt(float time)
    {
        (NoteBase from, NoteBase to) = SegmentAt(time);
        float progress = LiveConfig.GetNoteLineParentProgress(time, from, to);
        return (
            float.Lerp(from.DefaultLeftLane, to.DefaultLeftLane, progress),
            float.Lerp(from.DefaultRightLane, to.DefaultRightLane, progress));
    }

    /// <summary>The start is reported when the hold begins, not when it ends.</summary>
    protected override void Enter(NoteState next)
    {
        if (AwaitsStart && next == NoteState.InputBegan)
        {
            Listener?.OnUpdateCombo(this);
            Listener?.OnJudgmentNote(this);
            Listener?.OnUpdateScore(this);
        }

        base.Enter(next);
    }

    protected override void OnUnspawnNote()
    {
        for (int i = 1; i < NoteList.Count - 1; i++) NoteList[i].Terminate();
        Listener?.OnUnspawnNote(this);
    }

    private static void SortByTime(List<NoteBase> notes)
    {
        NoteBase[] sorted = [.. notes.OrderBy(note => note.Time)];
        notes.Clear();
        notes.AddRange(sorted);
    }

    private void MissStart()
    {
        Result = NoteResult.Miss;
        Enter(NoteState.Release);
        Listener?.OnDamage(this);
        Listener?.OnUpdateCombo(this);
        Listener?.OnJudgmentNote(this);
    }

    private (NoteBase From, NoteBase To) SegmentAt(float time)
    {
        NoteBase from = this;
        for (int i = 1; i < Views.Count - 1; i++)
        {
            if (Views[i].IsSkip) continue;
            if (Views[i].Time >= time) return (from, Views[i]);
            from = Views[i];
        }

        return (from, ChildNote!);
    }

    /// <summary>
    /// A slow frame may show a late press while the start could still be played. A touch without a stamp counts at its frame, and the first
    /// frame after the limit still takes it.
    /// </summary>
    private bool IsTooLate(in LiveTouch touch) => touch.Time - Time > LiveConfig.JudgeTime && touch.Time < frameTime;

    /// <summary>A few frames without a touch are forgiven, to change hands. A fast screen does not make them shorter.</summary>
    private bool IsLetGo(in LiveFrame frame)
    {
        int grace = LiveConfig.LiveMasterData.MissMesh;
        return lastInputFrame + grace < frame.Number && frame.Time - lastInputTime > grace * LiveConfig.FrameTime;
    }
}
