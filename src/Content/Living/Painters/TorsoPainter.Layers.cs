using SkiaSharp;

namespace Velmo.Content.Drawing;

internal sealed partial class TorsoPainter
{
    /// <summary>The clothed trunk, so much smaller than its outline.</summary>
    public SKPath Inside(float by) =>
        Trunk(outfit.Find("jacket")?.Number("hem", 118) ?? 122, Looseness(outfit) - by, Flare(outfit.Find("jacket")));

    public void DrawNeckAlone() => DrawNeck();

    public void DrawClothesAlone() => DrawClothes();
}
