/*
 * Turns a line of words into one PNG: a single figure, one card, or a sheet of places, cards or
 * figures. Run parses the line, picks the drawing by the words it finds and writes the file. Each
 * sheet method reads its own options from the same PageLine, with defaults for those left out, and
 * fills a grid row by row. Columns come from the line, and rows are rounded up so that a last,
 * partly filled row still fits.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws sheets to judge pictures by eye.</summary>
internal static class Look
{
    public static void Run(string what, string folder)
    {
        Directory.CreateDirectory(folder);
        // The first word is only the key, which names the file, and the searches skip it: "cast
        // all,from=3" draws figures from 3 on into cast.png, while "all" alone would draw a single
        // figure. The default tint is what "voice" would stand for; nothing here asks for a
        // colour.
        var line = new PageLine(what.Replace('=', ' ').Replace(',', ' '), default);
        using SKImage image = line.Has("cards") ? Cards(line) : line.Word("card") is not null ? CardPainter.Draw(CardReader.Of((int)line.Number("card", 1)), line.Has("after"), line.Number("size", 0.6f)) : line.Has("places") ? Places(line) : line.Has("all") ? All(line) : One(line);
        using FileStream file = File.Create(Path.Combine(folder, line.Key + ".png"));
        file.Write(Picture.Png(image));
    }

    private static SKImage One(PageLine line)
    {
        Traits person = TraitsReader.All[(int)line.Number("id", 1)];
        return Picture.Draw(1100, 1100, canvas =>
        {
            canvas.Clear(person.Colour.Light);
            float scale = line.Number("scale", 4.2f);
            // Puts the figure's point (x, y) in the middle of the canvas: scaled it lies at scale
            // * x, and the shift brings that to 550. With the defaults the figure's origin lands
            // at (550, 340).
            canvas.Translate(550 - scale * line.Number("x", 0), 550 - scale * line.Number("y", 50));
            canvas.Scale(scale);
            new FigurePainter(new Pencil(canvas, (int)line.Number("light", 1)), person, person.Outfits[line.Word("outfit") ?? "day"], Poses.Of(line.Word("pose") ?? person.Stance), Mood.Of(line.Word("mood") ?? person.Mood), Tint.Of("#ffd27a")).Draw();
        });
    }

    private static SKImage Places(PageLine line)
    {
        // Without an hour the places take turns through all of them, by index modulo their number.
        string[] names = [.. PlaceBook.Names], hours = line.Word("hour") is { } hour ? [hour] : [.. Hour.Names];
        float scale = line.Number("scale", 0.34f);
        int columns = (int)line.Number("columns", 4);
        // A cell is 10 units larger each way than the scene clipped into it, which leaves a gap.
        // Nine places in 4 columns give (9 + 3) / 4 = 3 rows.
        return Picture.Draw((int)(columns * 1610 * scale), (int)((names.Length + columns - 1) / columns * 996 * scale), canvas =>
        {
            canvas.Scale(scale);
            for (int i = 0; i < names.Length; i++)
            {
                canvas.Save();
                canvas.Translate(i % columns * 1610, i / columns * 996);
                canvas.ClipRect(new SKRect(0, 0, 1600, 986));
                var scene = new Scenery(canvas, Hour.Of(hours[i % hours.Length]), names[i]);
                PlaceBook.Of(names[i]).Behind(scene);
                PlaceBook.Of(names[i]).Before?.Invoke(scene);
                canvas.Restore();
            }
        });
    }

    private static SKImage Cards(PageLine line)
    {
        Card[] cards = [.. CardReader.All.Where(card => card.Id >= line.Number("from", 1) && card.Id <= line.Number("to", 99))];
        float size = line.Number("size", 0.28f);
        // The cards are drawn at their final size, so cells are in pixels, with 6 added as a gap.
        int columns = (int)line.Number("columns", 4), width = (int)(CardPainter.Width * size) + 6, height = (int)(CardPainter.Height * size) + 6;
        return Picture.Draw(columns * width, (cards.Length * 2 + columns - 1) / columns * height, canvas =>
        {
            // Each card fills two cells in a row, the second drawn with the flag that "after" sets
            // in Run. An even number of columns keeps both on one row.
            for (int i = 0; i < cards.Length * 2; i++)
            {
                using SKImage image = CardPainter.Draw(cards[i / 2], i % 2 == 1, size);
                canvas.DrawImage(image, i % columns * width, i / columns * height, SKSamplingOptions.Default);
            }
        });
    }

    private static SKImage All(PageLine line)
    {
        int from = (int)line.Number("from", 1), to = (int)line.Number("to", 26), columns = (int)line.Number("columns", 7);
        // Cells are measured in final pixels, so the shift to a cell must come before
        // canvas.Scale; head is the distance from a cell's top to the figure's origin, before
        // scaling.
        float scale = line.Number("scale", 1), x = line.Number("width", 290) * scale, y = line.Number("height", 500) * scale, head = line.Number("head", 75);
        // Both ends count: 1 to 26 in 7 columns gives (25 + 7) / 7 = 4 rows.
        int rows = (to - from + columns) / columns;
        return Picture.Draw((int)(columns * x), (int)(rows * y), canvas =>
        {
            canvas.Clear(SKColors.White);
            for (int id = from; id <= to; id++)
            {
                Traits person = TraitsReader.All[id];
                canvas.Save();
                canvas.Translate((id - from) % columns * x, (id - from) / columns * y);
                canvas.ClipRect(new SKRect(0, 0, x, y));
                // Clear fills only the clip, so the cell must be clipped first or this would wipe
                // the figures already drawn.
                canvas.Clear(line.Has("black") ? SKColors.White : person.Colour.Light.Mix(Tint.White, 0.3f));
                canvas.Translate(x / 2, head * scale);
                canvas.Scale(scale);
                // SrcIn keeps the alpha of what is drawn and makes its colour black, so the layer
                // becomes a silhouette. The background is painted before the layer opens and so
                // stays white.
                using var black = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColors.Black, SKBlendMode.SrcIn) };
                if (line.Has("black")) canvas.SaveLayer(black);
                new FigurePainter(new Pencil(canvas, 1), person, person.Outfits[line.Word("outfit") ?? "day"], Poses.Of(line.Word("pose") ?? person.Stance), Mood.Of(line.Word("mood") ?? person.Mood), Tint.Of("#ffd27a")).Draw();
                // Closes the layer, which lays the silhouette on the sheet; the next Restore then
                // undoes the cell's shift and clip.
                if (line.Has("black")) canvas.Restore();
                canvas.Restore();
            }
        });
    }
}
