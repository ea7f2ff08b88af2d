using Velmo.Content.Drawing;

namespace Velmo.Content.Costumes;

/// <summary>One design of clothes in several colours, for whoever its page names.</summary>
internal sealed class CostumePage
{
    /// <summary>Added to the numbers of those bodies that have a skirt.</summary>
    private const int Skirts = 100;

    /// <summary>Part of all numbers that players keep of it: it stays as long as the costume does.</summary>
    public required int Id { get; init; }

    public required string Name { get; init; }

    /// <summary>By their ids.</summary>
    public required int[] Wearers { get; init; }

    public required string Rarity { get; init; }

    /// <summary>Everybody has it from the first day.</summary>
    public required bool IsFree { get; init; }

    /// <summary>The first is that of the models themselves, the others are pictures for the same meshes.</summary>
    public required CostumeColour[] Colours { get; init; }

    /// <summary>Whose idea it was; 0 for nobody's.</summary>
    public int Designer { get; init; }

    /// <summary>What the tailor takes for it; nothing for what is not sold.</summary>
    public Amount[] Price { get; init; } = [];

    /// <summary>From this player rank on the tailor sells it.</summary>
    public int Rank { get; init; }

    /// <summary>When the tailor stops selling it, in milliseconds since 1970.</summary>
    public long? Until { get; init; }

    /// <summary>What it is made of, with the word "voice" for its colour.</summary>
    public required string[] Pieces { get; init; }

    public required string Text { get; init; }

    /// <summary>Whether it has something for the head, too.</summary>
    public bool HasHeadwear => Solid.Headwear.IsWorn(Dress(0, isSkirt: false));

    /// <summary>Where a page offers a skirt and trousers, people choose what they wear on stage, too.</summary>
    public bool WithSkirt(Traits person) => Has("skirt") && (!Has("trousers") || person.Outfits["stage"].Find("skirt") is not null);

    /// <summary>The model's folder below those of all bodies, and below those of all that is worn on heads.</summary>
    public string Model(bool isSkirt = false) => FormattableString.Invariant($"99/{Id + (isSkirt ? Skirts : 0):0000}");

    /// <summary>Its pieces in one colour.</summary>
    public Outfit Dress(int colour, bool isSkirt)
    {
        string needless = isSkirt ? "trousers" : "skirt";
        return new Outfit([.. Pieces.Select(piece => new PageLine(piece, Colours[colour].Tint)).Where(piece => piece.Key != needless)]);
    }

    private bool Has(string key) => Pieces.Any(piece => piece.StartsWith(key + " ", StringComparison.Ordinal));
}
