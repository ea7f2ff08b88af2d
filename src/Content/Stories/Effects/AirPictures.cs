/*
 * Draws the small flying things of stories in code and packs each set as the "air.png" of its
 * effect. The table lists the sets; AirPicture.Draw calls every kind with a pencil whose origin is
 * the middle of its own cell, then lays the results out in columns, sharp above and blurred below.
 * Recipes gives each set to the build, and the exhibit shows them together on one picture. The
 * drawing methods keep no state, but their coordinates depend on the cell sizes in the table.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stories;

/// <summary>All that flies through stories. Each effect has its picture, "air", beside its template.</summary>
internal static class AirPictures
{
    /// <summary>
    /// A kind must fit in half its cell on each side, since the rest is cut off: an envelope
    /// reaches 88 of 112. The order of the kinds is the order of the columns, so four leaves of 160
    /// make a picture of 640 × 320.
    /// </summary>
    private static readonly AirPicture[] All =
    [
        new("leaves", 160, 160, 7, pen => Leaf(pen, "#e8875a"), pen => Leaf(pen, "#f2c35a"), pen => Leaf(pen, "#d6604f"), pen => Leaf(pen, "#c9a04e")),
        new("petals", 96, 96, 5, pen => Petal(pen, "#ffc4d6", 1), pen => Petal(pen, "#ffe3ec", 0.86f), pen => Petal(pen, "#ffaecb", 0.94f)),
        new("letters", 224, 224, 8, Envelope, Sheet, SealedEnvelope),
        new("seeds", 144, 144, 5, Seed),
        new("notes", 96, 96, 6, Note),
        new("snow", 64, 64, 6, static pen => pen.Haze(Vector2.Zero, 26, 26, Tint.White)),
        new("rain", 16, 256, 2, Drop),
        new("glitter", 96, 96, 4, Star),
        new("sparks", 48, 48, 2, static pen => pen.Haze(Vector2.Zero, 22, 22, Tint.White)),
        new("hologram", 48, 48, 2, static pen => pen.Haze(Vector2.Zero, 22, 22, Tint.White)),
        new("moth", 128, 128, 1, Wing, Body),
    ];

    public static IEnumerable<Recipe> Recipes() => All.Select(static picture => new Recipe
    {
        Name = $"story effect {picture.Name}",
        Effort = 0.2,
        Make = output =>
        {
            using SKImage drawn = picture.Draw();
            // The name in the table also picks the bundle, while the file inside has the same name
            // for each effect. The image must live until it is encoded, and is let go right after.
            output.Add(AssetBundleNames.GetScenarioEffectName(picture.Name), "air.png", Picture.Png(drawn));
        },
    });

    /// <summary>All of them on the blue of an evening.</summary>
    public static Exhibit Sheet() => Exhibit.Of("stories/effects", static () => Picture.Draw(1000, All.Sum(static it => it.Height * 2 + 20), static canvas =>
    {
        canvas.Clear(Tint.Of("#4a5590"));
        foreach (AirPicture picture in All)
        {
            using SKImage drawn = picture.Draw();
            canvas.DrawImage(drawn, 20, 10, default(SKSamplingOptions));
            // This step has to equal what the height above adds up for each picture, or the last
            // ones would run off the exhibit. The 20 leave a gap of 10 above and below.
            canvas.Translate(0, picture.Height * 2 + 20);
        }
    }));

    private static void Leaf(Pencil pen, string colour)
    {
        Tint tint = Tint.Of(colour);
        // Three points on each side, as leaves have that turn red.
        SKPath leaf = Shape.Pieces(
            [new(0, -64), new(12, -40), new(34, -44)], [new(34, -44), new(30, -20), new(58, -12)], [new(58, -12), new(34, 12), new(26, 34), new(0, 40)],
            [new(0, 40), new(-26, 34), new(-34, 12), new(-58, -12)], [new(-58, -12), new(-30, -20), new(-34, -44)], [new(-34, -44), new(-12, -40), new(0, -64)]);
        // The stem comes before the leaf, which covers its upper end: it starts at 36, and the
        // leaf's foot is at 40.
        pen.Brush(tint.Line, 7, Taper.End, new(0, 36), new(3, 54), new(12, 70));
        pen.Part(leaf, tint, 7);
        Tint vein = tint.Light;
        pen.Brush(vein, 5, Taper.End, new(0, 38), new(1, 0), new(0, -52));
        // The veins are mirrored by the sign of side and end short of the points, for example at
        // 46 where the point is at 58.
        foreach (int side in (int[])[-1, 1])
        {
            pen.Brush(vein, 3.6f, Taper.End, new(0, 18), new(side * 22, 2), new(side * 46, -9));
            pen.Brush(vein, 3.2f, Taper.End, new(0, -4), new(side * 14, -22), new(side * 29, -36));
        }
    }

    private static void Petal(Pencil pen, string colour, float size)
    {
        Tint tint = Tint.Of(colour);
        // Each piece begins where the one before it ended, and the last returns to the start, so
        // the outline closes. The middle piece dips to -26 between two tips at -36, which makes
        // the notch.
        SKPath petal = Shape.Pieces(
            [new(0, 38), new(-26, 14), new(-29, -14), new(-10, -36)], [new(-10, -36), new(0, -26), new(10, -36)], [new(10, -36), new(29, -14), new(26, 14), new(0, 38)])
            .Turned(SKMatrix.CreateScale(size, size));
        pen.Tone(petal, tint, 9);
        // The haze is centred just below the petal's foot, so only its upper part shows within the
        // shape. Its place follows size, but its radii don't.
        pen.Within(petal, () => pen.Haze(new Vector2(0, 40) * size, 20, 44, Tint.Of("#f07fa6").Fade(0.5f)));
    }

    private static void Paper(Pencil pen, SKPath shape)
    {
        // The outline goes first, so the paper's own tone is painted over its inner part.
        pen.Outline(Tint.Of("#b59a86"), shape);
        pen.Tone(shape, Tint.Of("#fff8ec"), 8);
    }

    private static void Envelope(Pencil pen)
    {
        Paper(pen, Shape.Box(-88, -56, 176, 112, 6));
        pen.Fill(Shape.Box(46, -44, 30, 36, 2), Tint.Of("#ff7cb0"));
        // The note is in the middle of the stamp: 46 + 30 / 2 = 61 and -44 + 36 / 2 = -26.
        pen.Fill(Motifs.NoteHead(new Vector2(61, -26), 9), Tint.White);
        foreach ((float y, float length) in ((float, float)[])[(4, 84), (20, 70), (36, 46)]) pen.Stroke(Shape.Curve(new(-60, y), new(-60 + length / 2, y + 1.5f), new(-60 + length, y)), Tint.Of("#8f86a8"), 4.5f);
    }

    /// <summary>
    /// It shares its name with the exhibit above; the table gets this one because a kind has to
    /// take a Pencil.
    /// </summary>
    private static void Sheet(Pencil pen)
    {
        Paper(pen, Shape.Pieces([new(-56, -78), new(0, -70), new(60, -76)], [new(60, -76), new(54, 0), new(62, 78)], [new(62, 78), new(0, 70), new(-58, 78)], [new(-58, 78), new(-52, 0), new(-56, -78)]));
        // Seven lines from -50 down to 46, and the last stops at 2 as the end of a paragraph does.
        for (int i = 0; i < 7; i++) pen.Stroke(Shape.Curve(new(-38, -50 + i * 16), new(0, -47 + i * 16), new(i == 6 ? 2 : 40, -50 + i * 16)), Tint.Of("#9a90b4"), 4);
    }

    private static void SealedEnvelope(Pencil pen)
    {
        SKPath back = Shape.Box(-88, -56, 176, 112, 6);
        Paper(pen, back);
        // Folds and flap reach a little beyond the envelope, and Within cuts them off at its edge.
        pen.Within(back, () =>
        {
            pen.Stroke(Shape.Polygon(new(-88, 60), new(-6, -4), new(6, -4), new(88, 60)), Tint.Of("#dcc9b4"), 4);
            pen.Part(Shape.Polygon(new(-92, -62), new(0, 18), new(92, -62)), Tint.Of("#fffaf2"), 6);
        });
        // The seal is drawn after the flap and outside the clipping, so it lies over the flap's
        // tip at 18.
        pen.Part(Shape.Scallops(0, 10, 17, 17, 9, 0.12f), Tint.Of("#e0456f"), 5);
        pen.Fill(Motifs.NoteHead(new Vector2(0, 10), 7), Tint.Of("#ffb0c8"));
    }

    private static void Seed(Pencil pen)
    {
        SKColor hair = Tint.White.Fade(0.9f);
        pen.Haze(new Vector2(0, -26), 50, 40, Tint.White.Fade(0.28f));
        pen.Brush(hair, 3, Taper.None, new(0, 44), new(2, 14), new(0, -12));
        for (int i = 0; i < 13; i++)
        {
            // Thirteen hairs spread 81 degrees to either side of straight up, long and short by
            // turns. Heights are then pressed to 0.8, so the middle one ends at -12 - 54 × 0.8 =
            // -55.2. The dot below repeats the same end point.
            Vector2 way = Motifs.Way(-90 + (i - 6) * 13.5f) * (i % 2 == 0 ? 54 : 46);
            pen.Brush(hair, 2.2f, Taper.End, new(0, -12), new Vector2(way.X * 0.5f, -12 + way.Y * 0.62f), new Vector2(way.X, -12 + way.Y * 0.8f));
            pen.Dot(new Vector2(way.X, -12 + way.Y * 0.8f), 2.4f, Tint.White);
        }
        pen.Part(Shape.Oval(0, 50, 4.5f, 11), Tint.Of("#a88463"), 2);
    }

    private static void Note(Pencil pen)
    {
        pen.Haze(Vector2.Zero, 46, 46, Tint.White.Fade(0.35f));
        pen.Fill(Motifs.NoteHead(Vector2.Zero, 26), Tint.White);
    }

    private static void Drop(Pencil pen)
    {
        using SKShader fade = SKShader.CreateLinearGradient(new SKPoint(0, -124), new SKPoint(0, 124), [Tint.White.Fade(0), Tint.White.Fade(0.75f), Tint.White], [0, 0.8f, 1], SKShaderTileMode.Clamp);
        // The drop widens downwards, and the shader goes from clear at the top to 0.75 at y = 74
        // and full white at the bottom.
        pen.Fill(Shape.Tube(new(0, -120), new(0, 118), 0.8f, 5f), fade);
    }

    private static void Star(Pencil pen)
    {
        pen.Haze(Vector2.Zero, 22, 22, Tint.White);
        // The middle point lies on the way to the end, so the rays stay straight; they end at 44,
        // inside the cell's 48.
        for (int i = 0; i < 4; i++) pen.Brush(Tint.White, 6, Taper.End, Vector2.Zero, Motifs.Way(i * 90) * 22, Motifs.Way(i * 90) * 44);
    }

    /// <summary>The right one. Its joint is at the left edge.</summary>
    private static void Wing(Pencil pen)
    {
        Tint upper = Tint.Of("#ffe9c4"), lower = Tint.Of("#f6d3a4");
        // The lower wing comes first, so the upper one overlaps it. Both begin at x = -62, and
        // that shared joint has to stay near the edge at -64.
        pen.Part(Shape.Blob(new(-62, 2), new(0, -4), new(30, 22), new(16, 56), new(-22, 50), new(-52, 22)), lower, 6);
        pen.Part(Shape.Blob(new(-62, 0), new(-30, -42), new(24, -58), new(56, -44), new(44, -14), new(0, 4), new(-40, 8)), upper, 6);
        pen.Dot(new Vector2(16, -30), 9, Tint.Of("#c98f63"));
        pen.Dot(new Vector2(16, -30), 4.5f, Tint.Of("#7a4d46"));
        pen.Brush(Tint.Of("#dcb184"), 4, Taper.Both, new(34, -50), new(38, -32), new(26, -12));
    }

    private static void Body(Pencil pen)
    {
        // The feelers start at -34, inside the head, which is drawn last and hides their roots as
        // well as the top of the body.
        foreach (int side in (int[])[-1, 1]) pen.Brush(Tint.Of("#9a6f55"), 4, Taper.None, new(side * 3, -34), new(side * 12, -50), new(side * 24, -56));
        pen.Part(Shape.Oval(0, 8, 9, 36), Tint.Of("#d9a87c"), 4);
        pen.Part(Shape.Oval(0, -28, 12, 11), Tint.Of("#fff0d4"), 4);
    }
}
