/*
 * Yields the pictures that a party show adds to the other live sprites: rank marks, words, plates
 * and numbered seats. They are made one by one as the caller asks for them, and their drawings run
 * later, so a drawing may capture only values that no longer change.
 */
using SkiaSharp;

namespace Velmo.Content.Interface;

/// <summary>What only lives of a party show.</summary>
internal static partial class LiveSprites
{
    private static readonly SKColor Flame = SKColor.Parse("#FF5A1F");

    private static IEnumerable<AtlasPicture> Party()
    {
        foreach ((string name, SKColor from, SKColor to) in Ranks)
        {
            // Rank D gets no mark; every other rank gets one in its colours and an open one in
            // dusk.
            if (name == "D") continue;
            yield return Letter($"party_mark_{name}", name, from, to, White);
            yield return Letter($"party_mark_{name}_open", name, Dusk, Dusk, SKColor.Parse("#DAD7F0"));
        }

        yield return Outlined("fever", "FEVER", 96, Flame, White, 17);
        yield return Outlined("super", "SUPER", 96, Flame, White, 17);
        yield return Outlined("fever_rate", "score ×1.5", 38, White, Palette.Ink, 10);
        yield return Outlined("fever_goal", "FEVER", 28, Palette.Sun, Palette.Ink, 9);
        yield return Outlined("super_goal", "SUPER", 28, SKColor.Parse("#FF7A4D"), Palette.Ink, 9);
        // Clear fills the current clip, which AtlasPicture has set to these 8 × 8 units.
        yield return new AtlasPicture("dark", 8, 8, brush => brush.Canvas.Clear(Night));
        yield return new AtlasPicture("flame", 72, 72, brush => brush.Icon("flame", 36, 36, 62, White));
        yield return new AtlasPicture("you", 72, 40, brush =>
        {
            brush.Box(SKRect.Create(2, 2, 68, 35), 17, SKColor.Parse("#FF7CB0"), Palette.Rose);
            brush.Text("You", 36, 19, 23, White);
        });
        yield return new AtlasPicture("praise_plate", 512, 138, brush =>
        {
            using var _ = new Glow(brush.Canvas, Palette.Ink, 6);
            brush.Box(SKRect.Create(6, 6, 500, 126), 63, SKColor.Parse("#FFD24A"), Palette.Sun);
            // Inset and corner both differ by 6 from the box below, so the golden rim is equally
            // wide around the bends.
            brush.Box(SKRect.Create(12, 12, 488, 114), 57, White, White);
        });
        for (int seat = 1; seat <= 5; seat++)
        {
            // The loop has a single seat variable, and the atlas collects all pictures before it
            // draws any. A drawing that captured seat would then show 6 on each, so the number is
            // fixed here.
            string number = $"{seat}";
            yield return new AtlasPicture($"seat_{seat}", 58, 50, brush =>
            {
                using var _ = new Glow(brush.Canvas, Palette.Ink, 3);
                // Tilted, the head takes about 48 × 42 of the 58 × 50 units, which leaves some 4
                // on each side for the glow.
                brush.Note(29, 25, 50, White, White);
                brush.Text(number, 29, 25, 28, Palette.Ink);
            });
        }
    }

    /// <summary>A note head on the gauge with its letter in it.</summary>
    private static AtlasPicture Letter(string name, string letter, SKColor from, SKColor to, SKColor letterColor) => new(name, 52, 46, brush =>
    {
        // The white head is 9 wider than the coloured one and forms its rim.
        brush.Note(26, 23, 46, White, White);
        brush.Note(26, 23, 37, from, to);
        brush.Text(letter, 26, 23, 22, letterColor);
    });
}
