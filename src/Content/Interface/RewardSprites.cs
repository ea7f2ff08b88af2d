/*
 * Makes the reward pictures: a closed and an open parcel for each entry of a table, then a text
 * for each boost rate. All yields them and leaves the drawing to callbacks, which share DrawBody,
 * so both forms of a parcel stand at the same place. Sprites.All takes them into its list.
 */
using SkiaSharp;

namespace Velmo.Content.Interface;

/// <summary>What a live hands out: a parcel for each rank, closed and open, and the words of the boosts.</summary>
internal static class RewardSprites
{
    private const float Width = 180, Height = 180;

    private static readonly (string Name, SKColor Light, SKColor Full)[] Parcels =
    [
        ("S", new(0xFF, 0xD9, 0x70), Palette.Sun), ("A", new(0xFF, 0x9C, 0xC4), Palette.Rose), ("B", new(0x6F, 0xEC, 0xE0), Palette.Mint),
        ("C", new(0x8F, 0xD3, 0xF7), Palette.Sky), ("D", new(0xD3, 0xDB, 0xE4), Palette.Faint), ("superFever", new(0xFF, 0x9C, 0xC4), Palette.Violet),
    ];

    public static IEnumerable<AtlasPicture> All()
    {
        foreach ((string name, SKColor light, SKColor full) in Parcels)
        {
            yield return new AtlasPicture($"itemBox_{name}", Width, Height, brush =>
            {
                DrawBody(brush, light, full);
                DrawLid(brush, light, full);
            });
            yield return new AtlasPicture($"itemBox_{name}_open", Width, Height, brush =>
            {
                // The open form leaves out the lid and lays a dark slot over the top of the body,
                // 4 units in from each side.
                DrawBody(brush, light, full);
                brush.Box(SKRect.Create(24, 74, 132, 18), 9, Shade(full, 0.5f), Shade(full, 0.35f));
            });
        }

        // The rates come from the embedded table, so a new rate there brings its own picture,
        // named after the number.
        foreach (int rate in TableReader.ReadTolerantly<MasterBoost>(EmbeddedText.Read("tables/boosts.txt")).Select(static boost => boost.expRate))
        {
            string text = $"×{rate}";
            yield return new AtlasPicture($"text_boostGet_{rate}", 132, 72, brush =>
            {
                // The white outline comes first, so that the orange text covers its inner part.
                brush.Text(text, 66, 36, 62, SKColors.White, outline: 12);
                brush.Text(text, 66, 36, 62, new SKColor(0xFF, 0x99, 0x00));
            });
        }
    }

    private static void DrawBody(Brush brush, SKColor light, SKColor full)
    {
        brush.Box(SKRect.Create(20, 76, 140, 94), 20, Palette.Mix(light, full, 0.4f), full);
        brush.Box(SKRect.Create(78, 76, 24, 94), 0, SKColors.White, light);
    }

    /// <summary>With a bow of two note heads.</summary>
    private static void DrawLid(Brush brush, SKColor light, SKColor full)
    {
        // Drawn after the body: the lid reaches down to 92 and hides the top of the body, which
        // begins at 76. It juts out by 10 on each side.
        brush.Box(SKRect.Create(10, 54, 160, 38), 14, light, Palette.Mix(light, full, 0.6f));
        brush.Box(SKRect.Create(78, 54, 24, 38), 0, SKColors.White, Palette.Mist);
        // The loops stand 23 units either side of the middle at 90, and the knot comes last to
        // cover where they meet.
        brush.Note(67, 40, 40, SKColors.White, Palette.Mist);
        brush.Note(113, 40, 40, SKColors.White, Palette.Mist);
        brush.Note(67, 40, 18, full, full);
        brush.Note(113, 40, 18, full, full);
        brush.Disc(90, 46, 10, SKColors.White, Palette.Edge);
    }

    private static SKColor Shade(SKColor color, float share) => Palette.Mix(color, Palette.Ink, share);
}
