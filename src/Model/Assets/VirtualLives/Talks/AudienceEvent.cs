namespace Velmo;

/// <summary>The crowd moves in another way.</summary>
public sealed class AudienceEvent : BaseEvent
{
    public int MotionId;
}
