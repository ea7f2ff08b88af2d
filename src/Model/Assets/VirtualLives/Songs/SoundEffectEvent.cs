namespace Velmo;

/// <summary>A sound beside the music.</summary>
public sealed class SoundEffectEvent : PerformanceEvent
{
    public string soundEffect = "";

    public string SoundEffect => soundEffect;
}
