using Velmo.Content.Drawing;

namespace Velmo.Content.Solid;

/// <summary>What anybody can wear: whoever has no clothes of their own yet, or has only been given a head.</summary>
internal static class CommonClothes
{
    public const string Page = "common";

    /// <summary>One with a skirt and one with trousers, as the game numbers them.</summary>
    public static readonly string[] Cuts = ["0001", "0002"];

    /// <summary>The first is that of the clothes themselves, the others are pictures for the same mesh.</summary>
    public static readonly Tint[] Colours = [Tint.Of("#1fa598"), Tint.Of("#e0508c"), Tint.Of("#f0a020"), Tint.Of("#7b5ad0")];

    private static readonly string[] Below = ["skirt #3a3f6b length 62 flare 19 pleats 9 trim voice", "trousers #3a3f6b trim voice"];

    public static Outfit Of(string cut, Tint colour) => TraitsReader.Costume(Page, colour, [new PageLine(Below[Array.IndexOf(Cuts, cut)], colour)]);

    /// <summary>Fits any hair.</summary>
    public static Outfit Headphones(Tint colour) => new([new PageLine("headphones #fbfbff pads voice", colour)]);
}
