using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Icons;

/// <summary>A stamp: a person who says a word, or the word alone.</summary>
internal static class StampPainter
{
    private const float Side = 160, LargestLetters = 34;

    /// <param name="acts">How people feel on theirs.</param>
    public static AtlasPicture Paint(MasterStamp stamp, IReadOnlyDictionary<int, StampAct> acts)
    {
        if (stamp.characterId1 > 0)
            return new AtlasPicture(stamp.assetbundleName!, Side, Side,
                brush => PersonStamp.Draw(brush.Canvas, acts[stamp.characterId1], stamp.name!, Side));

        SKColor color = Palette.Mint;
        string[] lines = Wrap(stamp.name!);
        float size = Math.Min(LargestLetters, LargestLetters * (Side - 46) / lines.Max(line => Brush.WidthOf(line, LargestLetters)));
        return new AtlasPicture(stamp.assetbundleName!, Side, Side, brush =>
        {
            brush.Note(Side / 2, (Side / 2) + 4, Side - 6, Palette.Mix(color, SKColors.White, 0.25f), color);
            brush.Note(Side / 2, (Side / 2) + 2, Side - 22, SKColors.White, Palette.Mix(color, SKColors.White, 0.9f));
            for (int i = 0; i < lines.Length; i++)
                brush.Text(lines[i], Side / 2, (Side / 2) + ((i - ((lines.Length - 1) / 2f)) * size * 1.1f),
                    size, Palette.Mix(color, Palette.Ink, 0.55f));
        });
    }

    /// <summary>Two lines for two words and more, as equal as can be.</summary>
    private static string[] Wrap(string text)
    {
        int[] spaces = [.. Enumerable.Range(0, text.Length).Where(i => text[i] == ' ')];
        if (spaces.Length == 0) return [text];
        int middle = spaces.MinBy(space => Math.Abs((2 * space) - text.Length));
        return [text[..middle], text[(middle + 1)..]];
    }
}
