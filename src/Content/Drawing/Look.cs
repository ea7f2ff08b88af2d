using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws sheets to judge pictures by eye.</summary>
internal static class Look
{
    public static void Run(string what, string folder)
    {
        Directory.CreateDirectory(folder);
        var line = new PageLine(what.Replace('=', ' ').Replace(',', ' '), default);
        using SKImage image = line.Has("all") ? All(line) : One(line);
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
            canvas.Translate(550 - scale * line.Number("x", 0), 550 - scale * line.Number("y", 50));
            canvas.Scale(scale);
            new FigurePainter(new Pencil(canvas, (int)line.Number("light", 1)), person, person.Outfits[line.Word("outfit") ?? "day"], Poses.Of(line.Word("pose") ?? person.Stance), Mood.Of(line.Word("mood") ?? person.Mood), Tint.Of("#ffd27a")).Draw();
        });
    }

    private static SKImage All(PageLine line)
    {
        int from = (int)line.Number("from", 1), to = (int)line.Number("to", 26), columns = (int)line.Number("columns", 7);
        float scale = line.Number("scale", 1), x = line.Number("width", 290) * scale, y = line.Number("height", 500) * scale, head = line.Number("head", 75);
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
                canvas.Clear(line.Has("black") ? SKColors.White : person.Colour.Light.Mix(Tint.White, 0.3f));
                canvas.Translate(x / 2, head * scale);
                canvas.Scale(scale);
                using var black = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColors.Black, SKBlendMode.SrcIn) };
                if (line.Has("black")) canvas.SaveLayer(black);
                new FigurePainter(new Pencil(canvas, 1), person, person.Outfits[line.Word("outfit") ?? "day"], Poses.Of(line.Word("pose") ?? person.Stance), Mood.Of(line.Word("mood") ?? person.Mood), Tint.Of("#ffd27a")).Draw();
                if (line.Has("black")) canvas.Restore();
                canvas.Restore();
            }
        });
    }
}
