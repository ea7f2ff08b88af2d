namespace Velmo.Content.Drawing;

/// <summary>What a person wears: one line for each piece, such as "jacket #2e4a86 hem 118 trim voice".</summary>
internal sealed class Outfit(IEnumerable<PageLine> pieces)
{
    private readonly PageLine[] pieces = [.. pieces];

    public PageLine? Find(params ReadOnlySpan<string> keys)
    {
        foreach (PageLine piece in pieces)
        {
            if (keys.Contains(piece.Key)) return piece.Text == "none" ? null : piece;
        }
        return null;
    }

    public IEnumerable<PageLine> All(params string[] keys) => pieces.Where(piece => keys.Contains(piece.Key));
}
