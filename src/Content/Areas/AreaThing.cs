using SkiaSharp;

namespace Velmo.Content.Areas;

/// <summary>Something painted around the middle of its foot, and the light that it gives.</summary>
internal sealed record AreaThing(SKRect Bounds, SKImage Picture, SKImage? Light);
