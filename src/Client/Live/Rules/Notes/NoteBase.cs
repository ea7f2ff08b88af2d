namespace Velmo;

/// <summary>
/// A note that judges itself: every frame it moves on with the song, it tells whether a touch is meant for it, and it reports once when it is
/// done.
/// </summary>
public abstract class NoteBase : INote
{
    protected NoteBase(in MusicScoreInfo musicScoreInfo, int id, int laneStart, int laneEnd, NoteCategory category, NoteType type)
    {
        MusicScoreInfo = musicScoreInfo;
        Id = id;
        DefaultLeftLane = LaneStart = laneStart;
        DefaultRightLane = LaneEnd = laneEnd;
        (LaneStartF, LaneEndF) = (laneStart, laneEnd);
        Category = category;
        Type = type;
        NoteList = [this];
        Views = [this];
    }

    public MusicScoreInfo MusicScoreInfo { get; }

    public float Time => MusicScoreInfo.time;

    public float OffsetJudgeTime { get; protected set; }

    public int DefaultLeftLane { get; }

    public int DefaultRightLane { get; }

    public virtual int LaneStart { get; private set; }

    public virtual int LaneEnd { get; private set; }

    public float LaneStartF { get; protected set; }

    public float LaneEndF { get; protected set; }

    public float Progress { get; protected set; }

    public NoteState State { get; private set; }

    public NoteResult Result { get; protected set; }

    public NoteCategory Category { get; protected set; }

    public NoteType Type { get; private set; }

    public NoteDirection Direction { get; protected init; }

    public virtual NoteLineType LineType => NoteLineType.Linear;

    public LongNote? ParentNote { get; private set; }

    public NoteBase? ChildNote { get; protected set; }

    public INote? PairNote { get; set; }

    INote? INote.ParentNote => ParentNote;

    INote? INote.ChildNote => ChildNote;

    public virtual bool HasJudgment => true;

    public bool IsFever { get; set; }

    public bool IsSkip { get; init; }

    public int Id { get; }

    /// <summary>What is judged as part of this note: itself first, then what a hold passes, its end last.</summary>
    public List<NoteBase> NoteList { get; }

    public IReadOnlyList<INote> ViewNoteList => Views;

    public virtual INoteListener? Listener { get; set; }

    protected bool IsDone => State == NoteState.Done;

    private protected List<NoteBase> Views { get; }

    /// <summary>Makes this the end of a hold.</summary>
    public virtual void SetParentNote(LongNote note)
    {
        ParentNote = note;
        if (note.Type == NoteType.Critical) Type = NoteType.Critical;
    }

    /// <summary>Puts a skip point onto the curve of its hold.</summary>
    public void MoveTo(float left, float right)
    {
        (LaneStart, LaneEnd) = ((int)MathF.Floor(left), (int)MathF.Floor(right));
        (LaneStartF, LaneEndF) = (left, right);
    }

    /// <summary>Moves the note on to a frame. One that nobody played is missed a frame after its time has run out.</summary>
    public virtual void Excute(in LiveFrame frame)
    {
        if (IsDone) return;
        if (State == NoteState.Last)
        {
            End(NoteResult.Miss);
            return;
        }

        if (State == NoteState.Wait) Enter(NoteState.Playing);
        OffsetJudgeTime = frame.Time - Time;
        Progress = MathF.Max(0, (frame.Time + frame.Arrival - Time) / frame.Arrival);
        if (OffsetJudgeTime > LiveConfig.LiveMasterData.JudgeTimeAfter && Progress > 1.1f) Enter(NoteState.Last);
    }

    /// <summary>A finger has come down in this frame. What it did since is told by the next one: until then the note is not lost.</summary>
    public void AwaitNextFrame()
    {
        if (State == NoteState.Last) State = NoteState.Playing;
    }

    /// <summary>Whether a touch is meant for this note.</summary>
    public abstract bool IsJudgment(in LiveTouch touch, float lane);

    /// <summary>Judges the note by a touch that is meant for it. True: no other touch of this frame can reach it.</summary>
    public abstract bool Judgment(in LiveTouch touch, in LiveFrame frame, float lane);

    /// <summary>Ends a point whose hold is over.</summary>
    public virtual void Terminate()
    {
    }

    /// <summary>How late the note would be judged at a moment.</summary>
    public virtual float OffsetAt(float time) => time - Time;

    /// <summary>Whether the moment lies in the widest of all windows.</summary>
    public bool IsJudgmentTime(float time) =>
        OffsetAt(time) is var offset && -LiveConfig.LiveMasterData.JudgeTimeBefore <= offset && offset <= LiveConfig.LiveMasterData.JudgeTimeAfter;

    /// <summary>Lanes between the note and a place; 0 on it.</summary>
    public float LaneDistance(float lane) => lane < LaneStartF ? LaneStartF - lane : lane > LaneEndF ? lane - LaneEndF : 0;

    protected bool IsWithin(float lane, float tolerance) => LaneStartF - tolerance <= lane && lane <= LaneEndF + tolerance;

    protected void End(NoteResult result)
    {
        Result = result;
        Enter(NoteState.Done);
    }

    protected virtual void Enter(NoteState next)
    {
        State = next;
        if (next == NoteState.Playing) OnSpawnNote();
        else if (next == NoteState.Done) OnUnspawnNote();
    }

    protected virtual void OnSpawnNote() => Listener?.OnSpawnNote(this);

    protected virtual void OnUnspawnNote()
    {
        Listener?.OnJudgmentNote(this);
        Listener?.OnUpdateCombo(this);
        Listener?.OnUpdateScore(this);
        Listener?.OnDamage(this);
        Listener?.OnUnspawnNote(this);
    }

    /// <summary>What the result becomes with the skills that are at work.</summary>
    protected NoteResult Raise(NoteResult result) => Listener?.OnUpdateResult(result) ?? result;

    /// <summary>Nobody judges a note twice.</summary>
    protected bool RefuseIfDone()
    {
        if (IsDone) LogUtility.LogWarning("完了済みなのに判定が呼ばれている");
        return IsDone;
    }
}
