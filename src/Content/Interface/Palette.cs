/*
 * Reads named colours from the embedded text once, when the class is first used, and offers them
 * as fields beside a few fixed ones.
 */
using System.Text.RegularExpressions;
using SkiaSharp;

namespace Velmo.Content.Interface;

/// <summary>The colours of the interface, as its styles name them, a few more, and mixtures of them.</summary>
internal static partial class Palette
{
    /// <summary>
    /// Must stay above the fields that read it, as static fields are set in the order of the text.
    /// A name found twice, or one missing below, makes the class fail to load.
    /// </summary>
    private static readonly Dictionary<string, SKColor> Styles =
        NamedColor().Matches(EmbeddedText.Read("colors")).ToDictionary(static color => color.Groups[1].Value, static color => SKColor.Parse(color.Groups[2].Value));

    public static readonly SKColor Ink = Styles["ink"];
    public static readonly SKColor Soft = Styles["soft"];
    public static readonly SKColor Faint = Styles["faint"];
    public static readonly SKColor Mist = Styles["mist"];
    public static readonly SKColor Edge = Styles["edge"];
    public static readonly SKColor Mint = Styles["mint"];
    public static readonly SKColor Rose = Styles["rose"];
    public static readonly SKColor Sun = Styles["sun"];
    public static readonly SKColor Blue = SKColor.Parse("#33BBEE");
    public static readonly SKColor Sky = SKColor.Parse("#33AAEE");
    public static readonly SKColor Leaf = SKColor.Parse("#33CC99");
    public static readonly SKColor Violet = SKColor.Parse("#8F7BE0");

    /// <summary>
    /// Share runs from 0 for the first colour to 1 for the second. Fractions are cut, so 0 to 255
    /// at 0.3 gives 76; the result is opaque.
    /// </summary>
    public static SKColor Mix(SKColor from, SKColor to, float share) => new(
        (byte)(from.Red + (to.Red - from.Red) * share),
        (byte)(from.Green + (to.Green - from.Green) * share),
        (byte)(from.Blue + (to.Blue - from.Blue) * share));

    [GeneratedRegex("(\\w+)=\"(#\\w+)\"")]
    private static partial Regex NamedColor();
}
