using Velmo.Content.Drawing;

namespace Velmo.Content.Costumes;

/// <summary>What every costume keeps to: it is whole, it can be made, and whoever dances in it is dressed, of whatever age they are.</summary>
internal static class CostumeRules
{
    /// <summary>The shortest skirt, in the measure of its page: it ends a hand above the knees, over shorts or tights.</summary>
    private const float ShortestSkirt = 70;

    private static readonly string[] Pieces =
    [
        "top", "jacket", "sleeves", "collar", "trousers", "skirt", "tights", "socks", "shoes", "belt", "strap", "chain", "key", "bow", "tie", "scarf", "cape", "hood", "bib", "apron",
        "hat", "headphones", "earphones", "goggles", "glasses", "band", "ribbon", "pin", "earrings",
    ];

    /// <summary>A colour follows each of them.</summary>
    private static readonly string[] Dyed =
        ["trim", "cuff", "band", "with", "ink", "buttons", "lapels", "stripe", "metal", "pads", "sole", "lining", "clasp", "cord", "buckle", "bag", "peak", "glass", "rim"];

    private static readonly string[] Necks = ["turtle", "wide"];

    /// <exception cref="InvalidDataException">Names what is wrong.</exception>
    public static void Check(CostumePage page)
    {
        PageLine[] pieces = [.. page.Pieces.Select(piece => new PageLine(piece, page.Colours[0].Tint))];
        foreach (PageLine piece in pieces)
        {
            if (!Pieces.Contains(piece.Key)) throw new InvalidDataException($"there is no piece \"{piece.Key}\", but {string.Join(", ", Pieces)}");
            _ = piece.Main;
            // What hangs on a chain is named where others have a second colour.
            foreach (string word in Dyed.Where(_ => piece.Key != "chain")) _ = piece.Colour(word);
        }

        foreach (string needed in (string[])["top", "sleeves", "shoes"]) _ = Find(needed) ?? throw new InvalidDataException($"it lacks \"{needed}\": nobody goes on stage half dressed");
        if (Find("skirt") is null && Find("trousers") is null) throw new InvalidDataException("it needs a skirt or trousers");
        if (Find("skirt") is { } skirt && skirt.Number("length", 0) < ShortestSkirt)
            throw new InvalidDataException($"its skirt is too short: the length is at least {ShortestSkirt}");
        if (Find("top")!.Word("neck") is not null) Find("top")!.OneOf("neck", Necks);
        if (page.IsFree && page.Price.Length > 0) throw new InvalidDataException("it is free and has a price");
        if (page.Price.Length == 0 && (page.Rank > 0 || page.Until is not null)) throw new InvalidDataException("only what has a price waits for a rank or ends");

        PageLine? Find(string key) => Array.Find(pieces, piece => piece.Key == key);
    }
}
