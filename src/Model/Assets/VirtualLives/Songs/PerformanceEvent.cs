namespace Velmo;

/// <summary>Something that happens in a bar of a song.</summary>
public abstract class PerformanceEvent
{
    public int bar;

    /// <summary>Where in the bar; 1 is the next one.</summary>
    public float barProgress;

    public int Bar => bar;

    public float BarProgress => barProgress;
}
