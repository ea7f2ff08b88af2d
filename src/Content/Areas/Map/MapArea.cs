/*
 * Puts the map together as an area and paints its two backgrounds. Paint fills the book with the
 * island, the sea, the lamps, the shared things and the places. PaintSea and PaintVelmo paint in
 * map units and have the form that Draw takes, which turns such a painter into an image of any
 * scale. PaintVelmo ends with PaintAsleep, which runs PaintIsland and the places once more through
 * a colour filter, so a change to the island shows in the night picture too.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Map;

/// <summary>The whole town from above. It is an area like others, so that the hour lights it too; its places stand on it as signs of themselves.</summary>
internal static partial class MapArea
{
    /// <summary>
    /// The units of all positions on the map. Images are made larger or smaller by scaling the
    /// canvas, never by changing positions.
    /// </summary>
    public static readonly SKRect Bounds = new(0, 0, 2538, 1640);

    private static readonly Tint Shadow = Tint.Of("#4a4f8a"), Glass = Tint.Of("#7f93c4"), Warm = Tint.Of("#ffb765");

    private static readonly LampPool[] Lamps =
    [
        new(new(850, 1040), 300, 170, Warm, 0.12f), new(new(1180, 930), 300, 170, Warm, 0.16f), new(new(1400, 760), 280, 160, Warm, 0.2f), new(new(1570, 640), 230, 130, Warm, 0.24f),
        new(new(940, 470), 200, 120, Warm, 0.18f), new(new(1010, 700), 260, 150, Warm, 0.28f), new(new(720, 760), 240, 140, Warm, 0.32f), new(new(1900, 820), 260, 150, Warm, 0.14f),
        new(new(1700, 1140), 250, 130, Warm, 0.13f), new(new(1600, 1270), 240, 120, Warm, 0.2f),
    ];

    public static AreaBook Paint(string name)
    {
        var book = new AreaBook(name)
        {
            Middle = Bounds.MidX, Bounds = Bounds, Horizon = 0, Shore = 0, HasSky = false, Classes = "WorldMapAreaDataContoller",
        };
        // The rectangle gives left, top, right and bottom. It has to hold the highest hill, whose
        // outline begins near 388 and is lifted by 36, as well as the side of the coast, which
        // hangs 40 below it.
        book.Layer(new AreaLayer("island", 1, 0, 10, new SKRect(340, 300, 2200, 1240), 1), PaintIsland);
        // The sea enters the book as a painter with a name and the size of the map, not as a
        // painted layer.
        book.Add(AreaElement.Painter("WorldMapSea", 0, 0, 5, null, ("mapSize", AreaElement.Numbers(Bounds.Width, Bounds.Height))));
        book.Lamps(Lamps);
        SharedThings.Paint(book);
        MapThings.Paint(book);
        foreach (MapPlace place in MapPlace.All) place.Paint(book);
        return book;
    }

    /// <summary>
    /// The size in pixels is cut to whole numbers: a scale of 0.3 gives 761 by 492. The canvas is
    /// scaled before the painter runs, so it needs to know nothing of this.
    /// </summary>
    public static SKImage Draw(float scale, Action<Scenery> paint) => Picture.Draw((int)(Bounds.Width * scale), (int)(Bounds.Height * scale), canvas =>
    {
        canvas.Scale(scale);
        paint(new Scenery(canvas, AreaBook.Plain, "map"));
    });

    /// <summary>What lies behind the worlds under glass: the light of songs on their way through the night, and the town asleep in their middle.</summary>
    public static void PaintVelmo(Scenery scene)
    {
        var middle = new Vector2(Bounds.MidX, Bounds.MidY - 60);
        scene.Gradient(Shape.Box(0, 0, Bounds.Width, Bounds.Height), 0, Bounds.Height, Tint.Of("#1c1850"), Tint.Of("#43318c"), Tint.Of("#a0569e"), Tint.Of("#3a2a78"));
        Tint[] lights = [Tint.Of("#ff6fae"), Tint.Of("#5fe6d8"), Tint.Of("#8aa4ff"), Tint.Of("#ffd76a")];
        // The glows stand 40 degrees apart round the middle. Width and height of the ring are
        // drawn separately, so they lie scattered on flat ellipses rather than on one circle.
        for (int i = 0; i < 9; i++) scene.Glow(middle + Motifs.Way(i * 40) * new Vector2(scene.Next(500, 1100), scene.Next(200, 560)), scene.Next(300, 560), lights[i % lights.Length], 0.28f);
        scene.Glow(middle, 900, Tint.Of("#ffc4e6"), 0.55f);
        for (int i = 0; i < 210; i++)
        {
            var at = new Vector2(scene.Next(0, Bounds.Width), scene.Next(0, Bounds.Height));
            scene.Pencil.Dot(at, scene.Next(1, 3.6f), Tint.White.Fade(scene.Next(0.2f, 0.8f)));
        }

        PaintAsleep(scene, middle, 0.52f);
    }

    /// <summary>The island in the colours of the night, with its windows lit.</summary>
    private static void PaintAsleep(Scenery scene, Vector2 middle, float size)
    {
        // A light book of its own collects the windows, so that they can be laid over the darkened
        // town below and do not enter the book of the real map.
        var lights = new LightBook("velmo");
        using SKColorFilter night = SKColorFilter.CreateColorMatrix(
        [
            0.50f, 0.08f, 0.04f, 0, 0.05f,
            0.04f, 0.42f, 0.06f, 0, 0.01f,
            0.08f, 0.12f, 0.62f, 0, 0.16f,
            0, 0, 0, 1, 0,
        ]);
        using SKColorFilter warm = SKColorFilter.CreateColorMatrix(
        [
            0, 0, 0, 0, 1.00f,
            0, 0, 0, 0, 0.80f,
            0, 0, 0, 0, 0.46f,
            1, 0, 0, 0, 0,
        ]);
        using SKPaint paint = new() { ColorFilter = night }, shine = new() { ColorFilter = warm };
        scene.Pencil.Haze(middle, 640, 300, Tint.Of("#ffb8e4").Fade(0.8f));
        scene.Canvas.Save();
        // Moves the middle of the coast, once scaled, onto the given middle. Translation has to
        // precede the scale here, since its numbers are already in units of the outer picture.
        scene.Canvas.Translate(middle.X - Coast.Bounds.MidX * size, middle.Y - Coast.Bounds.MidY * size);
        scene.Canvas.Scale(size);
        // Drawn before the layer opens, so this pale seam round the coast stays white and is not
        // tinted by the night.
        for (int i = 1; i <= 3; i++) scene.Pencil.Stroke(Coast.Moved(0, 46), Tint.White.Fade(0.22f), i * 34);
        // Everything up to the next Restore is gathered in a layer and passes the night filter as
        // a whole. Each row of its matrix mixes one channel and adds its last number: white
        // becomes 0.67 red, 0.53 green and 0.98 blue, while alpha stays as it is.
        scene.Canvas.SaveLayer(paint);
        PaintIsland(scene, lights);
        // Places whose foot is not on land are left out, because no sea is painted here. The
        // others go from back to front like the houses.
        foreach (MapPlace place in MapPlace.All.Where(static it => Coast.Contains(it.At.X, it.At.Y)).OrderBy(static it => it.At.Y)) lights.Within(scene.Canvas, place.At, 1, () => place.Draw(scene, lights));
        // Closes only the layer. The move and the scale stay until the second Restore, so the
        // lights fall on their windows without being darkened by the filter.
        scene.Canvas.Restore();
        using SKImage lit = lights.PaintLight(Bounds, 1);
        // The warm filter ignores the colours of the light picture: it sets one fixed orange and
        // takes alpha from red, so a red of 0.5 gives an orange half as strong.
        scene.Canvas.DrawImage(lit, 0, 0, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear), shine);
        scene.Canvas.Restore();
    }

    /// <summary>Water from above: bright over sand, dark over the deep.</summary>
    public static void PaintSea(Scenery scene)
    {
        scene.Gradient(Shape.Box(0, 0, Bounds.Width, Bounds.Height), 0, Bounds.Height, Tint.Of("#8fd6e8"), Tint.Of("#62bcd6"), Tint.Of("#3f9cc2"));
        (Tint shallow, Tint foam) = (Tint.Of("#b9f2ea"), Tint.Of("#f2fffb"));
        Picture.Soften(scene.Canvas, 14, () =>
        {
            // From wide and faint to narrow and stronger: width 264 at 0.05, down to width 44 at
            // 0.225. The strokes overlap, so the water brightens step by step towards the land.
            // The outline is moved down by 40, the height of the coast, to start at its foot.
            for (int i = 6; i > 0; i--) scene.Pencil.Stroke(Coast.Moved(0, 40), shallow.Fade(0.05f + 0.035f * (6 - i)), i * 44);
        });
        foreach ((Vector2 at, float size) in Shoals)
            scene.Pencil.Haze(at, size * 1.5f, size * 0.7f, shallow.Fade(0.5f));

        // Six units lower than the foot of the coast, so that more of the foam shows in front of
        // the island. The wide faint band comes first and the narrow bright one on top.
        scene.Pencil.Stroke(Coast.Moved(0, 46), foam.Fade(0.4f), 46);
        scene.Pencil.Stroke(Coast.Moved(0, 46), foam.Fade(0.85f), 18);
    }
}
