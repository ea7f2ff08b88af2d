namespace Velmo;

/// <summary>The crowd moves in another way.</summary>
public sealed class AvatarEvent : PerformanceEvent
{
    public int avatarMotionId;

    /// <summary>One round.</summary>
    public float loopBars;

    /// <summary>Bars by which the slowest are behind.</summary>
    public float offset;

    public AvatarEvent()
    {
    }

    public AvatarEvent(int bar, float barProgress, int avatarMotionId, float loopBars, float offset) =>
        (this.bar, this.barProgress, this.avatarMotionId, this.loopBars, this.offset) = (bar, barProgress, avatarMotionId, loopBars, offset);

    public int AvatarMotionId => avatarMotionId;

    public float LoopBars => loopBars;

    public float Offset => offset;
}
