using System.Diagnostics.CodeAnalysis;

namespace Velmo;

/// <summary>A registered screen, and its object once it was needed.</summary>
public sealed class ScreenLayerState(ScreenLayerData data)
{
    public ScreenLayerData Data { get; internal set; } = data;

    public SceneObject? RefInstance { get; internal set; }

    public ScreenLayer? ScreenLayer { get; internal set; }

    /// <summary>Shown, or on its way in or out.</summary>
    [MemberNotNullWhen(true, nameof(RefInstance), nameof(ScreenLayer))]
    internal bool IsActive => RefInstance.IsAlive() && ScreenLayer.IsAlive() && RefInstance.ActiveSelf;

    [MemberNotNullWhen(true, nameof(RefInstance), nameof(ScreenLayer))]
    internal bool IsLeaving => IsActive && ScreenLayer.ScreenLayerState == ScreenLayer.State.Exiting;

    /// <summary>Counts how often the screen was sent in or out. Whoever leads it under an older number has lost it to another.</summary>
    internal int Turn { get; set; }
}
