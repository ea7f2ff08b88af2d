/*
 * Makes two pictures for each honor in the table, both for the same bundle: a wide one with the
 * name on one line and a narrow one with the name halved by WordLines. All joins the honors with
 * their signs and yields pictures whose drawing runs only when they are rendered. Each drawing
 * lays the ground first, then measures the name to centre icon and letters together as one block.
 */
using SkiaSharp;
using Velmo.Content.Interface;

namespace Velmo.Content.Icons;

/// <summary>The picture of a title, twice: for the wide place on a profile and for a narrow one. Its colour tells the rarity, its sign what it is about.</summary>
internal static class TitlePainter
{
    private const float Height = HonorFrames.Height, LargestLetters = 34;

    public static IEnumerable<(string Bundle, AtlasPicture Picture)> All()
    {
        // A title listed twice throws here, and an honor without a sign throws at the lookup
        // below, so both tables must be kept in step.
        Dictionary<string, string> signs = TableReader.ReadHelper<Sign>("titleSigns", EmbeddedText.Read("tables/titleSigns.txt")).ToDictionary(sign => sign.title, sign => sign.icon);
        foreach (MasterHonor honor in TableReader.ReadHelper<MasterHonor>("honors", EmbeddedText.Read("tables/honors.txt")))
        {
            string bundle = $"honor/{honor.assetbundleName}", icon = signs[honor.assetbundleName!];
            yield return (bundle, new AtlasPicture("degree_main", HonorFrames.Width, Height, brush =>
            {
                DrawGround(brush, HonorFrames.Width, honor.Rarity);
                // Icon and gap take 46 units before the name. A name 200 wide gives left = 67, the
                // icon's middle at 83 and the name from 113 to 313, which leaves 67 on the right
                // as well.
                float size = Fit([honor.name!], HonorFrames.Width - 140), width = Brush.WidthOf(honor.name!, size), left = (HonorFrames.Width - width - 46) / 2;
                DrawIcon(brush, icon, left + 16, Height / 2, 36);
                Write(brush, honor.name!, left + 46 + (width / 2), Height / 2, size, honor.Rarity);
            }));
            yield return (bundle, new AtlasPicture("degree_sub", HonorFrames.NarrowWidth, Height, brush =>
            {
                DrawGround(brush, HonorFrames.NarrowWidth, honor.Rarity);
                string[] lines = WordLines.Halve(honor.name!);
                float size = Math.Min(Fit(lines, HonorFrames.NarrowWidth - 88), 25), width = lines.Max(line => Brush.WidthOf(line, size)), left = (HonorFrames.NarrowWidth - width - 34) / 2;
                DrawIcon(brush, icon, left + 12, Height / 2, 27);
                // Lines are spread evenly about the middle: two at size 25 stand at 26.5 and 53.5,
                // a single one at 40.
                for (int i = 0; i < lines.Length; i++)
                    Write(brush, lines[i], left + 34 + (width / 2), (Height / 2) + ((i - ((lines.Length - 1) / 2f)) * size * 1.08f), size, honor.Rarity);
            }));
        }
    }

    private static float Fit(string[] lines, float room) => Math.Min(LargestLetters, LargestLetters * room / lines.Max(line => Brush.WidthOf(line, LargestLetters)));

    /// <summary>Five strings run through it, as through everything that sounds.</summary>
    private static void DrawGround(Brush brush, float width, HonorRarity rarity)
    {
        (SKColor light, SKColor full) = HonorFrames.Colors[(int)rarity];
        // The rarity's value is the index into Colors here, from 0 to 3, while the frames count
        // theirs from 1 to 4.
        var area = SKRect.Create(1, 1, width - 2, Height - 2);
        brush.Box(area, Height / 2, light, full);
        brush.Canvas.Save();
        // The strings run from edge to edge and the lowest starts at 86, below the picture's 80
        // units, so the clip keeps them inside the rounded ground.
        brush.Canvas.ClipRoundRect(new SKRoundRect(area, Height / 2), antialias: true);
        using var paint = new SKPaint { Color = SKColors.White.WithAlpha(46), IsAntialias = true, IsStroke = true, StrokeWidth = 2 };
        for (int i = 0; i < 5; i++)
        {
            using var line = new SKPathBuilder();
            line.MoveTo(0, 50 + (i * 9));
            line.CubicTo(width * 0.3f, 10 + (i * 9), width * 0.6f, 74 + (i * 7), width, 6 + (i * 8));
            using SKPath wave = line.Detach();
            brush.Canvas.DrawPath(wave, paint);
        }

        brush.Canvas.Restore();
    }

    private static void DrawIcon(Brush brush, string icon, float x, float y, float size) => brush.Icon(icon, x, y, size, SKColors.White);

    private static void Write(Brush brush, string text, float x, float y, float size, HonorRarity rarity)
    {
        SKColor shade = Palette.Mix(HonorFrames.Colors[(int)rarity].Full, Palette.Ink, 0.5f);
        // The shade is drawn first, one unit lower and grown by 0.08 of the size, so it shows
        // around the white letters.
        brush.Text(text, x, y + 1, size, shade.WithAlpha(150), outline: size * 0.16f);
        brush.Text(text, x, y, size, SKColors.White);
    }

    private sealed class Sign
    {
        public string title = "";
        public string icon = "";
    }
}
