using SkiaSharp;
using Velmo.Content.Interface;

namespace Velmo.Content.Icons;

/// <summary>A row of things.txt.</summary>
internal sealed class Thing
{
    public string bundle = "";
    public string file = "";

    /// <summary>Its name in <see cref="ThingPainter"/>.</summary>
    public string thing = "";

    public string colour = "";

    /// <summary>1 to 4, for the frame.</summary>
    public int rarity;

    public SKColor Color => colour switch
    {
        "mint" => Palette.Mint,
        "rose" => Palette.Rose,
        "sun" => Palette.Sun,
        "sky" => Palette.Sky,
        "leaf" => Palette.Leaf,
        "violet" => Palette.Violet,
        _ => throw new InvalidDataException($"{file}: there is no colour \"{colour}\""),
    };
}
