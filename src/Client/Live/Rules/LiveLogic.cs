namespace Velmo;

/// <summary>
/// The judge. It knows the chart, the song's time and the touches, and reports to score, skills and views; it sees no window and hears no
/// sound. Each frame it takes the time first, then the touches.
/// </summary>
public sealed class LiveLogic(LiveBundleBuildData data) : INoteListener
{
    private readonly List<NoteBase> judgmentNoteList = [];
    private LiveViewBase[] liveViews = [];
    private MusicScore musicScore = null!;
    private LiveBootDataBase bootData = null!;
    private ScoreLogic scoreLogic = null!;
    private SkillLogic skillLogic = null!;
    private Action<EventBase> noteEventResultCallback = null!;
    private LiveFrame frame;
    private int noteStartIndex;
    private int eventStartIndex;

    /// <summary>Life is used up.</summary>
    public event Action? OnFailure;

    /// <summary>The last note is done.</summary>
    public event Action? OnFinished;

    /// <summary>Whether a live without life goes on to its last note.</summary>
    public bool PlaysOn { get; init; }

    public LiveResult Result { get; private set; }

    public LiveScore Score => scoreLogic.Score;

    /// <exception cref="InvalidDataException">There is nothing to play in the chart.</exception>
    public void Setup(LiveBootDataBase bootData, LiveViewBase[] liveViews, MusicScore musicScore)
    {
        if (musicScore.Tempo.Bpms.Count == 0) throw new InvalidDataException("The chart has no tempo");
        if (musicScore.NoteArray.Length == 0) throw new InvalidDataException("The chart has no notes");
        (this.bootData, this.liveViews, this.musicScore, noteEventResultCallback) = (bootData, liveViews, musicScore, ExcuteEvent);
        frame = new LiveFrame(0, 0, LiveConfig.GetNoteDisplayOffsetTime(bootData.LiveSettingData.NoteSpeed));
        foreach (NoteBase note in musicScore.NoteArray) note.Listener = this;
        judgmentNoteList.Capacity = musicScore.NoteArray.Length;
    }

    /// <summary>Skills come first: scores ask them.</summary>
    public void SetLogics(SkillLogic skillLogic, ScoreLogic scoreLogic)
    {
        (this.skillLogic, this.scoreLogic) = (skillLogic, scoreLogic);
        skillLogic.Setup(bootData, liveViews, musicScore.EventArray);
        scoreLogic.Setup(bootData, musicScore.NoteArray, skillLogic, liveViews);
        skillLogic.LifeRecovery = scoreLogic.LifeRecovery;
    }

    /// <summary>Moves everything on to a frame.</summary>
    /// <param name="time">Chart time, in seconds.</param>
    public void OnUpdate(float time)
    {
        if (Result >= LiveResult.Clear) return;
        frame = frame with { Number = frame.Number + 1, Time = time };
        musicScore.Update(time);
        judgmentNoteList.Clear();

        skillLogic.Update(time);
        FireEvents();
        skillLogic.Update(time);
        MoveNotes();

        if (scoreLogic.Score.life == 0 && !PlaysOn) End(LiveResult.Failure);
        else if (noteStartIndex == musicScore.NoteArray.Length && Result == LiveResult.None) End(scoreLogic.GetLiveResult());
    }

    /// <summary>Judges one touch of the frame. Those of one frame come in the order in which the hand made them.</summary>
    public void OnInput(in LiveTouch touch)
    {
        float lane = GetJudgmentLane(touch.Position);
        if (lane < 0) return;

        NoteBase? chosen = null;
        foreach (NoteBase note in judgmentNoteList)
            if (note.IsJudgment(touch, lane)) chosen = JudgmentNotePriority(chosen, note, lane, touch.Time);
        if (chosen is null) liveViews.Unpicked((int)MathF.Round(lane), touch.Source);
        else if (chosen.Judgment(touch, frame, lane)) judgmentNoteList.Remove(chosen);
    }

    /// <summary>Goes on with full life after a failure.</summary>
    public void Continue()
    {
        Result = LiveResult.None;
        scoreLogic.ResetLife();
    }

    /// <summary>2.5 is halfway between the middles of lanes 2 and 3; −1 is off the field.</summary>
    public float GetJudgmentLane(Vector2 position)
    {
        Vector2[] points = LiveConfig.JudgmentPositions;
        if (MathF.Abs(position.Y - points[0].Y) > data.judgmentOffsetY) return -1;
        if (points[0].X - position.X > data.judgmentOffsetX || position.X - points[^1].X > data.judgmentOffsetX) return -1;
        if (position.X <= points[0].X) return 0;
        for (int i = 1; i < points.Length; i++)
            if (position.X <= points[i].X) return i - 1 + (position.X - points[i - 1].X) / (points[i].X - points[i - 1].X);
        return points.Length - 1;
    }

    void INoteListener.OnSpawnNote(NoteBase note) => liveViews.SpawnNote(note);

    void INoteListener.OnUnspawnNote(NoteBase note) => liveViews.UnspawnNote(note);

    void INoteListener.OnJudgmentNote(NoteBase note) => scoreLogic.UpdateNoteResult(note);

    void INoteListener.OnUpdateCombo(NoteBase note) => scoreLogic.UpdateCombo(note);

    void INoteListener.OnUpdateScore(NoteBase note) => scoreLogic.CalculateScore(note, dropOut: scoreLogic.Score.life == 0);

    void INoteListener.OnDamage(NoteBase note) => scoreLogic.Damage(note);

    NoteResult INoteListener.OnUpdateResult(NoteResult result) => skillLogic.UpdateResult(result);

    /// <summary>The one nearer in time; of two equal ones the nearer on the field; else the earlier in the chart.</summary>
    private static NoteBase JudgmentNotePriority(NoteBase? current, NoteBase target, float lane, float time)
    {
        if (current is null) return target;
        float now = MathF.Abs(current.OffsetAt(time)), then = MathF.Abs(target.OffsetAt(time));
        return then < now || (then == now && target.LaneDistance(lane) < current.LaneDistance(lane)) ? target : current;
    }

    private void FireEvents()
    {
        EventBase[] events = musicScore.EventArray;
        while (eventStartIndex < events.Length && events[eventStartIndex].Update(frame.Time, noteEventResultCallback)) eventStartIndex++;
    }

    /// <summary>Visits what is on the field, and nothing of the chart before or after it.</summary>
    private void MoveNotes()
    {
        NoteBase[] notes = musicScore.NoteArray;
        for (int i = noteStartIndex; i < notes.Length; i++)
        {
            NoteBase note = notes[i];
            if (note.State == NoteState.Done)
            {
                if (i == noteStartIndex) noteStartIndex++;
                continue;
            }

            if (note.Time >= frame.Time + frame.Arrival) break;
            note.Excute(frame);
            // Also one whose time has just run out: a press of a moment ago may still reach it.
            if (note.State != NoteState.Done && note.OffsetJudgeTime >= -LiveConfig.LiveMasterData.JudgeTimeBefore) judgmentNoteList.Add(note);
        }
    }

    private void ExcuteEvent(EventBase eventInfo)
    {
        skillLogic.ExcuteEvent(eventInfo);
        scoreLogic.ExcuteEvent(eventInfo);
    }

    private void End(LiveResult result)
    {
        if (Result == result) return;
        Result = result;
        if (result == LiveResult.Failure) OnFailure?.Invoke();
        else OnFinished?.Invoke();
    }
}
