namespace Velmo;

/// <summary>An event that lasts.</summary>
public interface IPersistentEvent
{
    int Bar { get; }

    float BarProgress { get; }

    /// <summary>Bars.</summary>
    float Duration { get; }
}
