/*
 * Holds the tints that the builders of the square share.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Square;

/// <summary>What the square is painted with.</summary>
internal static class SquareColours
{
    public static readonly Tint Dark = Tint.Of("#3a3266"), Cream = Tint.Of("#fff2dc"), Sand = Tint.Of("#eecba6"), Wood = Tint.Of("#c98a5c");

    public static readonly Tint Rose = Tint.Of("#ff6f9f"), Mint = Tint.Of("#3fd0c0"), Sun = Tint.Of("#ffc64a"), Blue = Tint.Of("#5fb4f0"), Violet = Tint.Of("#a48af0");

    /// <summary>
    /// Has to stay below the tints, because static fields are set in the order of the text. Callers
    /// index it from 0 to 4.
    /// </summary>
    public static readonly Tint[] Five = [Rose, Sun, Mint, Blue, Violet];
}
