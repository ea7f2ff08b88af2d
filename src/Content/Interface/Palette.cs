using SkiaSharp;

namespace Velmo.Content.Interface;

/// <summary>The colours of the interface, and mixtures of them.</summary>
internal static class Palette
{
    public static readonly SKColor Ink = SKColor.Parse("#444466");
    public static readonly SKColor Soft = SKColor.Parse("#77779A");
    public static readonly SKColor Faint = SKColor.Parse("#B0BDC8");
    public static readonly SKColor Mist = SKColor.Parse("#EEF0F8");
    public static readonly SKColor Edge = SKColor.Parse("#DFE3EE");
    public static readonly SKColor Mint = SKColor.Parse("#00CCBB");
    public static readonly SKColor Rose = SKColor.Parse("#FF5599");
    public static readonly SKColor Sun = SKColor.Parse("#FFBB00");
    public static readonly SKColor Blue = SKColor.Parse("#33BBEE");
    public static readonly SKColor Sky = SKColor.Parse("#33AAEE");
    public static readonly SKColor Leaf = SKColor.Parse("#33CC99");
    public static readonly SKColor Violet = SKColor.Parse("#8F7BE0");

    public static SKColor Mix(SKColor from, SKColor to, float share) => new(
        (byte)(from.Red + (to.Red - from.Red) * share),
        (byte)(from.Green + (to.Green - from.Green) * share),
        (byte)(from.Blue + (to.Blue - from.Blue) * share));
}
