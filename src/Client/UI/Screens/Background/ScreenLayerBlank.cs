namespace Velmo;

/// <summary>Shows nothing: the screen between two that do.</summary>
public sealed class ScreenLayerBlank : ScreenLayer;
