using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>What stands in many streets: lamps, benches, tables, flowers, and the cabins over them.</summary>
internal static class TownThings
{
    private static readonly Tint Iron = Tint.Of("#4c4a7a"), Wood = Tint.Of("#d9a070");

    public static void Paint(AreaBook book)
    {
        book.Thing("lamp", 60, 440, 76, 12, Lamp);
        book.Thing("bench", 95, 90, 95, 10, (scene, _) => Bench(scene));
        book.Thing("crates", 110, 190, 130, 12, (scene, _) => Crates(scene));
        book.Thing("barrel", 56, 120, 56, 10, (scene, _) => Barrel(scene));
        book.Thing("table", 90, 264, 90, 8, (scene, _) => Table(scene));
        book.Thing("planter", 150, 180, 150, 10, (scene, _) => Planter(scene));
        book.Thing("cabin", 70, 20, 70, 150, Cabin);
        string[] wash = ["#ff8fa8", "#fffaf2", "#6fd0c6", "#ffd36a", "#9fb0ff", "#fffaf2"];
        for (int i = 0; i < wash.Length; i++)
        {
            int kind = i;
            book.Thing($"wash{i}", 32, 4, 32, 78, (scene, _) => Washing(scene, Tint.Of(wash[kind]), kind));
        }
    }

    public static void Lamp(Scenery scene, LightBook lights)
    {
        scene.Box(-6, -350, 12, 350, Iron);
        scene.Box(2, -350, 2.6f, 330, Iron.Light.Fade(0.6f));
        foreach (float y in (float[])[-128f, -292]) scene.Box(-11, y, 22, 8, Iron, 4);
        scene.Fill(Shape.Polygon(new(-19, 4), new(-13, -36), new(13, -36), new(19, 4)), Iron);
        // A basket of flowers hangs on each.
        scene.Line(Iron, 5, new(0, -258), new(24, -268), new(38, -250));
        for (int i = 0; i < 11; i++) scene.Fill(Shape.Oval(38 + scene.Next(-19, 19), -226 + scene.Next(-12, 12), 9, 9), Tint.Of(i % 2 == 0 ? "#5fae76" : "#83c88c"));
        for (int i = 0; i < 8; i++) scene.Fill(Shape.Oval(38 + scene.Next(-18, 18), -230 + scene.Next(-10, 12), 5.5f, 5.5f), Tint.Of(i % 2 == 0 ? "#ff7f9f" : "#ffd166"));
        SKPath pane = Shape.Polygon(new(-19, -348), new(-28, -414), new(28, -414), new(19, -348));
        scene.Fill(pane, Tint.Of("#fff4d4"));
        lights.Add(pane, Tint.Of("#ffd58a"), 0.2f, 16, 1);
        foreach (float x in (float[])[-24f, 0, 24]) scene.Line(Iron, 3.4f, new(x * 0.76f, -348), new(x, -414));
        scene.Fill(Shape.Pieces([new(-34, -412), new(-22, -428), new(0, -438), new(22, -428), new(34, -412)], [new(34, -412), new(-34, -412)]), Iron);
        scene.Box(-24, -352, 48, 9, Iron, 3);
    }

    private static void Bench(Scenery scene)
    {
        foreach (float x in (float[])[-70f, 60]) scene.Box(x, -42, 10, 44, Iron, 3);
        foreach (float y in (float[])[-86f, -68]) scene.Pencil.Tone(Shape.Box(-84, y, 168, 13, 5), Tint.Of("#3fb0a4"), 4);
        foreach (float x in (float[])[-70f, 60]) scene.Box(x + 1, -88, 8, 50, Iron, 3);
        scene.Pencil.Tone(Shape.Box(-88, -47, 176, 15, 5), Tint.Of("#4fc4b6"), 4);
    }

    private static void Crate(Scenery scene, float x, float y, float size, Tint wood)
    {
        scene.Pencil.Part(Shape.Box(x, y, size, size, 4), wood, 9);
        for (int i = 1; i < 4; i++) scene.Box(x + 5, y + size * i / 4, size - 10, 3, wood.Line.Fade(0.4f));
        scene.Line(wood.Light.Mix(wood, 0.5f), 9, new(x + 9, y + 9), new(x + size - 9, y + size - 9));
        foreach (float side in (float[])[0, size - 12]) scene.Box(x + side, y, 12, size, wood.Light.Mix(wood, 0.6f), 3);
    }

    private static void Crates(Scenery scene)
    {
        Crate(scene, -96, -92, 92, Wood);
        Crate(scene, 4, -84, 84, Wood.Shade.Mix(Wood, 0.5f));
        Crate(scene, -52, -168, 76, Wood.Light.Mix(Wood, 0.5f));
        // Oranges in the open one.
        for (int i = 0; i < 6; i++) scene.Fill(Shape.Oval(18 + i * 11, -88 - i % 2 * 6, 9, 9), Tint.Of("#ff9f4a"));
    }

    private static void Barrel(Scenery scene)
    {
        Tint barrel = Tint.Of("#4fa3a8");
        scene.Pencil.Part(
            Shape.Pieces([new(-34, -106), new(34, -106)], [new(34, -106), new(46, -54), new(34, 0)], [new(34, 0), new(-34, 0)], [new(-34, 0), new(-46, -54), new(-34, -106)]), barrel, 11);
        foreach (float y in (float[])[-86f, -28]) scene.Box(-41, y, 82, 7, barrel.Light.Mix(barrel, 0.5f), 3);
    }

    private static void Table(Scenery scene)
    {
        // A parasol, a round table, two chairs.
        scene.Box(-3, -210, 6, 150, Tint.Of("#fff0dc"));
        foreach (int side in (int[])[-1, 1])
        {
            scene.Line(Iron, 4, new(side * 56, 0), new(side * 60, -44));
            scene.Line(Iron, 4, new(side * 76, 0), new(side * 72, -44));
            scene.Box(side * 66 - 17, -48, 34, 7, Tint.Of("#ff9a5a"), 3);
            scene.Line(Iron, 4, new(side * 81, -46), new(side * 85, -92));
            scene.Box(side * 83 - 4, -94, 8, 34, Tint.Of("#ff9a5a"), 3);
        }
        scene.Box(-4, -62, 8, 62, Iron);
        scene.Box(-20, -4, 40, 7, Iron, 3);
        scene.Pencil.Tone(Shape.Oval(0, -66, 44, 9), Tint.White, 4);
        scene.Box(-25, -82, 13, 13, Tint.Of("#ff8fa8"), 3);
        scene.Box(10, -80, 13, 11, Tint.Of("#5fd0c0"), 3);
        for (int i = 0; i < 8; i++)
        {
            float a = -88 + i * 22, b = a + 22;
            scene.Fill(Shape.Polygon(new(0, -256), new(a, -194), new(b, -194)), i % 2 == 0 ? Tint.Of("#ff9a5a") : Tint.White);
            scene.Fill(Shape.Oval((a + b) / 2, -194, 11, 8), (i % 2 == 0 ? Tint.Of("#ff9a5a") : Tint.White).Shade.Mix(Tint.White, 0.3f));
        }
        scene.Fill(Shape.Polygon(new(0, -256), new(44, -194), new(88, -194)), Tint.Of("#6a4f9a").Fade(0.2f));
        scene.Fill(Shape.Oval(0, -256, 5, 6), Tint.Of("#fff0dc"));
    }

    private static void Planter(Scenery scene)
    {
        Plants.DrawBed(scene, Tint.Of("#5fb882"), (new Vector2(-46, -36), 78), (new Vector2(0, -36), 94), (new Vector2(46, -36), 76));
        scene.Pencil.Part(Shape.Box(-88, -46, 176, 46, 6), Tint.Of("#fff0e2"), 8);
        for (int i = 0; i < 5; i++) scene.Box(-80 + i * 34, -14 - i, 24, 3, Tint.Of("#d9b8c0").Fade(0.7f));
        scene.Fill(Motifs.NoteHead(new Vector2(0, -23), 11), Tint.Of("#ff8fb0"));
    }

    private static void Washing(Scenery scene, Tint cloth, int kind)
    {
        SKPath shape = (kind % 3) switch
        {
            // A shirt, a towel, a pair of trousers.
            0 => Shape.Polygon(new(-17, 0), new(17, 0), new(30, 20), new(21, 28), new(17, 22), new(17, 62), new(-17, 62), new(-17, 22), new(-21, 28), new(-30, 20)),
            1 => Shape.Box(-25, 0, 50, 66, 3),
            _ => Shape.Polygon(new(-17, 0), new(17, 0), new(21, 70), new(5, 70), new(0, 26), new(-5, 70), new(-21, 70)),
        };
        scene.Fill(shape, cloth);
        scene.Pencil.Within(shape, () =>
        {
            scene.Fill(Shape.Polygon(new(8, -5), new(40, -5), new(40, 90), new(14, 90)), cloth.Shade.Fade(0.7f));
            float[] stripes = kind == 0 ? [12, 25, 38, 51] : kind % 3 == 1 ? [46, 54] : [];
            foreach (float y in stripes) scene.Box(-40, y, 80, 4.5f, kind == 0 ? Tint.White.Fade(0.6f) : Tint.Of("#ff8fa8"));
        });
        foreach (float x in (float[])[-14f, 12]) scene.Box(x, -4, 4, 10, Tint.Of("#c98f6a"), 1.5f);
    }

    public static void Cabin(Scenery scene, LightBook lights)
    {
        Tint colour = Tint.Of("#ff7f9f");
        scene.Box(-3, 0, 6, 46, Iron);
        scene.Box(-17, -6, 34, 11, Iron, 4);
        SKPath body = Shape.Box(-60, 42, 120, 94, 24);
        scene.Fill(body, colour);
        scene.Pencil.Within(body, () =>
        {
            scene.Box(-90, 108, 180, 40, colour.Shade);
            scene.Box(-90, 102, 180, 7, Tint.White);
            scene.Box(-60, 42, 120, 7, colour.Light);
        });
        for (int i = 0; i < 3; i++)
        {
            SKPath pane = Shape.Box(-50 + i * 35, 56, 30, 38, 7);
            scene.Gradient(pane, 56, 94, Tint.Of("#8fb4dc"), Tint.Of("#dff2fb"));
            lights.Add(pane, Tint.Of("#ffd28a"), 0.16f, 14);
        }
    }
}
