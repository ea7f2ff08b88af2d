namespace Velmo;

/// <summary>Something that happens in a talk.</summary>
public abstract class BaseEvent
{
    /// <summary>Of two at the same time, the smaller one comes first.</summary>
    public int Id;

    /// <summary>Seconds since the talk began.</summary>
    public float Time;

    /// <summary>Seconds.</summary>
    public float Duration;

    /// <summary>Whom it is about; -1 for nobody.</summary>
    public int Character3dId = -1;

    public string? FaicialKey;
    public string? MotionKey;
}
