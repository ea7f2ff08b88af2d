namespace Velmo;

/// <summary>Something that happens once in a chart, in the first frame that reaches its time.</summary>
public abstract class EventBase(in MusicScoreInfo musicScoreInfo)
{
    public MusicScoreInfo MusicScoreInfo { get; } = musicScoreInfo;

    public EventState State { get; private set; }

    /// <summary>Seconds by which the frame came late.</summary>
    public float OffsetJudgeTime { get; private set; }

    /// <summary>Whether it has happened by this time.</summary>
    public bool Update(float time, Action<EventBase> resultCallback)
    {
        if (State == EventState.Done) return true;
        if (MusicScoreInfo.time > time) return false;
        State = EventState.Done;
        OffsetJudgeTime = time - MusicScoreInfo.time;
        resultCallback(this);
        return true;
    }
}

public enum EventState
{
    Wait = 0,
    Done = 1,
}
