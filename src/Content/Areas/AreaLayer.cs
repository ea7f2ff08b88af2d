using SkiaSharp;

namespace Velmo.Content.Areas;

/// <summary>A painted layer of an area.</summary>
/// <param name="Speed">How fast it passes by: 0 the sky, 1 the ground that people walk on, more right before the viewer.</param>
/// <param name="Fog">The share of the air's colour before it.</param>
/// <param name="Order">Its place from back to front.</param>
/// <param name="Bounds">As it lies when the camera stands at its first place.</param>
/// <param name="Scale">Pixels for a unit.</param>
internal sealed record AreaLayer(string Name, float Speed, float Fog, int Order, SKRect Bounds, float Scale)
{
    /// <summary>In units: what is too close to be sharp.</summary>
    public float Blur { get; init; }

    /// <summary>The edge of the window to which it keeps, however much that shows.</summary>
    public AreaEdge Edge { get; init; }

    /// <summary>Behind all people, or before them.</summary>
    public string SortingLayer => Speed > 1 ? "AreaOverlay" : "AreaBG";
}
