/*
 * Keeps the worn pieces in their given order and answers queries by key for the painters. Without
 * and FromBehind leave this outfit as it is and return a new one.
 */
namespace Velmo.Content.Drawing;

/// <summary>What a person wears: one line for each piece, such as "jacket #2e4a86 hem 118 trim voice".</summary>
internal sealed partial class Outfit(IEnumerable<PageLine> pieces)
{
    private readonly PageLine[] pieces = [.. pieces];

    public IReadOnlyList<PageLine> Pieces => pieces;

    public PageLine? Find(params ReadOnlySpan<string> keys)
    {
        foreach (PageLine piece in pieces)
        {
            // The first piece with a matching key decides: if it says "none" the result is null,
            // even when a later piece matches too.
            if (keys.Contains(piece.Key)) return piece.First == "none" ? null : piece;
        }
        return null;
    }

    public IEnumerable<PageLine> All(params string[] keys) => pieces.Where(piece => keys.Contains(piece.Key));

    public Outfit Without(params string[] keys) => new(pieces.Where(piece => !keys.Contains(piece.Key)));

    /// <summary>Closed, and without all that sits on chest or brow.</summary>
    public Outfit FromBehind()
    {
        // Collar and hood go as well, so a painter given this outfit finds neither.
        Outfit behind = Without("bow", "tie", "chain", "apron", "bib", "strap", "collar", "hood");
        // A pin stays only beyond 50 on either side: one at -60 is kept, one at 50 dropped.
        return new Outfit(behind.pieces.Where(piece => piece.Key != "pin" || MathF.Abs(piece.Number("at", 0)) > 50).Select(piece => piece.Key switch
        {
            "jacket" => piece.Without("buttons").Without("lapels").Without("mark").Without("pockets", 0).Without("open").With("open 0"),
            "top" => piece.Without("buttons").Without("mark"),
            "belt" => piece.With("plain"),
            "hat" => piece.Without("badge").With("behind"),
            "cape" => piece.Without("clasp").Without("lining").With($"behind lining {piece.First}"),
            "goggles" => new PageLine($"band {piece.Text} height 38 width 4", default),
            _ => piece,
        }));
    }
}
