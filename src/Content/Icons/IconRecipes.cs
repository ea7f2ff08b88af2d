/*
 * Makes the PNG files of things, stamps and titles, and sheets that show many pictures at once.
 * Things and Stamps pair each row of an embedded table with a picture and its bundle; Create wraps
 * such a source in a recipe that writes every pair. The sources are passed as functions, so the
 * tables are read only when a recipe or a sheet runs.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Interface;

namespace Velmo.Content.Icons;

/// <summary>Pictures of the things that players own, buy and win.</summary>
internal static class IconRecipes
{
    public static IEnumerable<Recipe> All() =>
    [
        Create("icons of things", Things),
        Create("stamps", Stamps),
        Create("titles", TitlePainter.All),
    ];

    public static Exhibit Sheet => SheetOf("icons", static () => Things().Concat(Stamps()).Select(icon => icon.Picture));

    /// <summary>Pictures of one size beside each other.</summary>
    public static Exhibit SheetOf(string name, Func<IEnumerable<AtlasPicture>> draw) => Exhibit.Of(name, () =>
    {
        const int columns = 16, gap = 12;
        AtlasPicture[] pictures = [.. draw()];
        // The first picture sets the cell for all, so a larger one would be cut, and an empty list
        // throws here.
        int size = pictures[0].PixelWidth + gap;
        using SKSurface surface = SKSurface.Create(new SKImageInfo(columns * size, (pictures.Length + columns - 1) / columns * size));
        surface.Canvas.Clear(SKColors.White);
        for (int i = 0; i < pictures.Length; i++)
        {
            // Cells fill row by row: with 17 pictures the height rounds up to (17 + 15) / 16 = 2
            // rows, and index 17 - 1 = 16 starts the second.
            int x = i % columns * size, y = i / columns * size;
            // Filters work on all that is not clipped away: without this, each stamp costs as much as the sheet.
            surface.Canvas.Save();
            surface.Canvas.ClipRect(SKRect.Create(x, y, size, size));
            pictures[i].DrawAt(surface.Canvas, x, y);
            surface.Canvas.Restore();
        }

        return surface.Snapshot();
    });

    private static Recipe Create(string name, Func<IEnumerable<(string Bundle, AtlasPicture Picture)>> draw) => new()
    {
        Name = name,
        Make = output =>
        {
            // The picture's name becomes the file's name, so it has to be unique within its
            // bundle.
            foreach ((string bundle, AtlasPicture picture) in draw()) output.Add(bundle, $"{picture.Name}.png", picture.ToPng());
        },
    };

    private static IEnumerable<(string Bundle, AtlasPicture Picture)> Things() =>
        TableReader.ReadHelper<Thing>("things", EmbeddedText.Read("tables/things.txt"))
            .Select(thing => Thumbnails.Framed(thing.bundle, thing.file, thing.rarity, brush =>
            {
                brush.Box(SKRect.Create(8, 8, 144, 144), 32, Palette.Mix(thing.Color, SKColors.White, 0.82f), Palette.Mix(thing.Color, SKColors.White, 0.5f));
                // The clip repeats the tile's outline, so a thing cannot spill over the round
                // corners. It comes before the shift, because its measures still count from the
                // picture's own corner.
                brush.Canvas.ClipRoundRect(new SKRoundRect(SKRect.Create(8, 8, 144, 144), 32), antialias: true);
                brush.Canvas.Translate(8, 8);
                ThingPainter.Draw(brush.Canvas, thing.thing, 144);
            }));

    private static IEnumerable<(string Bundle, AtlasPicture Picture)> Stamps()
    {
        // Acts are looked up by the stamp's bundle name. A name that occurs twice in the table
        // throws here; a stamp without an act throws when its turn comes. A new stamp therefore
        // needs a row in both tables.
        Dictionary<string, StampAct> acts = TableReader.ReadHelper<StampAct>("stampActs", EmbeddedText.Read("tables/stampActs.txt")).ToDictionary(act => act.stamp);
        return TableReader.ReadHelper<MasterStamp>("stamps", EmbeddedText.Read("tables/stamps.txt"))
            .Select(stamp => ($"stamp/{stamp.assetbundleName}", StampPainter.Paint(stamp, acts[stamp.assetbundleName!])));
    }
}
