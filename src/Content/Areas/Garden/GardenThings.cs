/*
 * Registers the garden's single pieces in an AreaBook, each under a name, with its extents and a
 * painter, and then lets TownBoats and SharedThings add theirs. The painters draw around the point
 * 0, 0 at the foot of the piece, with negative y upwards; those built from blocks use an Iso with
 * a default origin to share that point. Later shapes cover earlier ones, so the statements run
 * roughly from back to front and cannot be reordered freely. Counter is one body for three
 * counters, which differ in colour and in the method that sets out the goods.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Garden;

/// <summary>What stands in the garden so that people can walk around it.</summary>
internal static class GardenThings
{
    private static readonly Tint Iron = Tint.Of("#4c4a7a"), Shadow = Tint.Of("#5a4f8a"), Cream = Tint.Of("#fff4e6");

    public static void Paint(AreaBook book)
    {
        book.Thing("tree", 190, 430, 190, 40, (scene, _) => TownTree.Draw(scene, TownTree.Spring));
        book.Thing("green", 190, 430, 190, 40, (scene, _) => TownTree.Draw(scene, TownTree.Summer));
        // The four numbers fit the room taken to the left, above, to the right and below the foot:
        // the fountain's shadow ends at x = 10 + 160 = 170 and y = 16 + 74 = 90. A drawing that
        // grows needs larger numbers here.
        book.Thing("fountain", 170, 230, 170, 90, (scene, _) => Fountain(scene));
        book.Thing("bench", 90, 132, 92, 42, (scene, _) => Bench(scene));
        book.Thing("counter_letters", 130, 150, 130, 80, (scene, _) => Counter(scene, "#ffb08a", Letters));
        book.Thing("counter_cloth", 130, 150, 130, 80, (scene, _) => Counter(scene, "#9fc4f0", Cloth));
        book.Thing("counter_tea", 130, 150, 130, 80, (scene, _) => Counter(scene, "#7fd0c0", Tea));
        book.Thing("stall", 146, 292, 146, 86, (scene, _) => Stall(scene));
        book.Thing("pots", 120, 150, 120, 50, (scene, _) => Pots(scene));
        book.Thing("hedge", 130, 118, 126, 76, (scene, _) => Hedge(scene));
        book.Thing("doll", 40, 190, 40, 20, (scene, _) => Doll(scene));
        book.Thing("duck", 50, 50, 50, 20, (scene, _) => Duck(scene));
        book.Thing("lamp", 60, 440, 76, 12, TownThings.Lamp);
        TownBoats.Paint(book);
        SharedThings.Paint(book);
    }

    private static void Fountain(Scenery scene)
    {
        Tint stone = Tint.Of("#fff6ec"), shade = Tint.Of("#d9bcc8");
        scene.Fill(Shape.Oval(10, 16, 160, 74), Shadow.Fade(0.24f));
        // The same oval as the rim, 26 lower, serves as the basin's outer wall, so the rim has to
        // be painted over it.
        scene.Fill(Shape.Oval(0, 10, 150, 70), Tint.Of("#c9aabb"));
        scene.Fill(Shape.Oval(0, -16, 150, 70), stone);
        SKPath pool = Shape.Oval(0, -16, 128, 57);
        scene.Gradient(pool, -74, 42, Tint.Of("#4fb0cc"), Tint.Of("#9fe6ea"));
        scene.Pencil.Within(pool, () =>
        {
            // An oval of the pool's own size, moved up by 18 and kept within the pool, darkens the
            // water except for a crescent at the front.
            scene.Fill(Shape.Oval(0, -34, 128, 57), Tint.Of("#3f93b4").Fade(0.35f));
            for (int i = 0; i < 3; i++) scene.Pencil.Stroke(Shape.Oval(0, -14, 44 + i * 28, 18 + i * 13), Tint.White.Fade(0.55f - i * 0.13f), 3);
        });
        scene.GradientAcross(Shape.Polygon(new(-24, -14), new(-13, -92), new(13, -92), new(24, -14)), 0, 16, stone, shade);
        scene.Fill(Shape.Oval(0, -94, 66, 25), shade);
        scene.Fill(Shape.Oval(0, -102, 66, 25), stone);
        scene.Fill(Shape.Oval(0, -102, 54, 18), Tint.Of("#7fd0de"));
        // A golden note head on top.
        scene.Box(-5, -150, 10, 50, Tint.Of("#ffd98a"));
        // Painted after the post, so that the head covers its upper end.
        scene.Pencil.Tone(Motifs.NoteHead(new Vector2(0, -168), 34), Tint.Of("#ffc94a"), 8);
        scene.Fill(Motifs.NoteHead(new Vector2(-9, -177), 9), Tint.White.Fade(0.8f));
    }

    public static void Bench(Scenery scene)
    {
        var iso = new Iso(scene, default);
        foreach (float x in (float[])[-0.55f, 0.45f]) iso.Block(x, -0.2f, x + 0.08f, 0.18f, 0, 34, Iron);
        // The back comes before the seat, which is nearer and covers its lower edge. Heights
        // overlap a little so that no gap shows: the legs end at 34 in a seat from 32 to 41, and
        // the back starts at 40.
        iso.Block(-0.62f, -0.24f, 0.6f, -0.17f, 40, 84, Tint.Of("#3fb0a4"));
        iso.Block(-0.62f, -0.2f, 0.6f, 0.2f, 32, 41, Tint.Of("#5fd0c0"));
        scene.Pencil.Stroke(Shape.Polygon(iso.At(-0.62f, 0, 41), iso.At(0.6f, 0, 41)), Tint.Of("#2f9a90"), 3);
    }

    /// <summary>
    /// Paints the counter in the given colour and calls goods last, so that the wares stand over
    /// the finished top. That top is at height 71, and a goods method has to build up from there
    /// with the iso it receives.
    /// </summary>
    private static void Counter(Scenery scene, string code, Action<Scenery, Iso> goods)
    {
        var iso = new Iso(scene, default);
        Tint wood = Tint.Of(code);
        scene.Fill(iso.Floor(-0.7f, -0.2f, 0.85f, 0.42f), Shadow.Fade(0.2f));
        iso.Block(-0.7f, -0.24f, 0.7f, 0.24f, 0, 62, wood);
        iso.Block(-0.76f, -0.3f, 0.76f, 0.3f, 62, 71, Cream);
        // Four panels, each 0.24 wide and 0.33 after the last, end at 0.61, within a front that
        // ends at 0.7.
        for (int i = 0; i < 4; i++) scene.Fill(iso.WallX(0.24f, -0.62f + i * 0.33f, -0.38f + i * 0.33f, 12, 52), wood.Light.Fade(0.6f));
        goods(scene, iso);
    }

    private static void Letters(Scenery scene, Iso iso)
    {
        iso.Block(-0.5f, -0.14f, -0.16f, 0.1f, 71, 96, Tint.Of("#ff6f8f"));
        iso.Block(0.12f, -0.12f, 0.5f, 0.14f, 71, 75, Tint.White);
        iso.Block(0.2f, -0.06f, 0.32f, 0.06f, 75, 90, Tint.Of("#8fa6ff"));
    }

    /// <summary>Rolls of cloth and a sewing machine.</summary>
    private static void Cloth(Scenery scene, Iso iso)
    {
        string[] rolls = ["#ff8fa8", "#ffd166", "#5fd0c0"];
        for (int i = 0; i < rolls.Length; i++) iso.Block(-0.6f + i * 0.17f, -0.2f, -0.47f + i * 0.17f, 0.2f, 71, 84, Tint.Of(rolls[i]));
        iso.Block(0.16f, -0.1f, 0.62f, 0.08f, 71, 78, Iron);
        iso.Block(0.5f, -0.07f, 0.6f, 0.05f, 78, 106, Iron);
        // The arm begins at 104 and the post ends at 106, so the two join without a gap.
        iso.Block(0.18f, -0.07f, 0.6f, 0.05f, 104, 116, Iron);
    }

    /// <summary>A pot, three cups, and something sweet under glass.</summary>
    private static void Tea(Scenery scene, Iso iso)
    {
        // The centre at 88 less the radius of 17 sets the pot's bottom on the counter's top at 71.
        Vector2 pot = iso.At(-0.36f, 0, 88);
        scene.Pencil.Tone(Shape.Oval(pot.X, pot.Y, 21, 17), Tint.Of("#ff8fa8"), 4);
        scene.Line(Tint.Of("#ff8fa8"), 6, pot + new Vector2(17, 3), pot + new Vector2(32, -10));
        scene.Pencil.Dot(pot - new Vector2(0, 20), 5, Tint.White);
        for (int i = 0; i < 3; i++)
        {
            Vector2 cup = iso.At(0.02f + i * 0.17f, 0.12f, 77);
            scene.Box(cup.X - 8, cup.Y - 7, 16, 12, Tint.White, 4);
        }

        Vector2 cake = iso.At(0.5f, -0.1f, 80);
        scene.Fill(Shape.Oval(cake.X, cake.Y + 4, 26, 10), Tint.White);
        scene.Fill(Shape.Oval(cake.X, cake.Y - 4, 17, 12), Tint.Of("#ffb8cc"));
        // The glass is only an outline, painted last so that it passes in front of the cake.
        scene.Pencil.Stroke(Shape.Oval(cake.X, cake.Y - 6, 24, 22), Tint.White.Fade(0.8f), 3);
    }

    private static void Stall(Scenery scene)
    {
        var iso = new Iso(scene, default);
        scene.Fill(iso.Floor(-0.75f, -0.4f, 0.95f, 0.6f), Shadow.Fade(0.2f));
        // The rear posts come before the table, which hides their feet; the front pair waits until
        // the fruit is done, because it stands before the wares. The awning follows both.
        foreach (float x in (float[])[-0.66f, 0.6f]) iso.Block(x, -0.36f, x + 0.06f, -0.3f, 0, 190, Cream);
        iso.Block(-0.7f, -0.3f, 0.7f, 0.36f, 0, 56, Tint.Of("#ffcf8a"));
        iso.Block(-0.74f, -0.34f, 0.74f, 0.4f, 56, 64, Cream);
        string[] fruit = ["#ff9f4a", "#ff6f7f", "#ffe07a", "#9fd07a"];
        for (int i = 0; i < 36; i++)
        {
            // Whole-number division sorts 36 fruits into four heaps of three by three. For i = 23
            // the heap is 2, the column 2 and the row 1, which gives x = -0.6 + 0.68 + 0.2 = 0.28
            // and y = -0.01.
            Vector2 at = iso.At(-0.6f + i / 9 * 0.34f + i % 3 * 0.1f, -0.18f + i % 9 / 3 * 0.17f, 72);
            scene.Fill(Shape.Oval(at.X, at.Y, 9, 8.5f), Tint.Of(fruit[i / 9]));
            scene.Fill(Shape.Oval(at.X - 3, at.Y - 3, 3, 2.4f), Tint.White.Fade(0.6f));
        }

        foreach (float x in (float[])[-0.7f, 0.66f]) iso.Block(x, 0.34f, x + 0.06f, 0.4f, 0, 160, Cream);
        for (int i = 0; i < 8; i++)
        {
            // Eight stripes 0.2 wide run from -0.8 to 0.8, where the side strip joins them. Change
            // the count or width and that strip has to move as well.
            float a = -0.8f + i * 0.2f;
            Tint colour = i % 2 == 0 ? Tint.Of("#ff7f9f") : Tint.White;
            scene.Fill(Shape.Polygon(iso.At(a, -0.44f, 222), iso.At(a + 0.2f, -0.44f, 222), iso.At(a + 0.2f, 0.5f, 158), iso.At(a, 0.5f, 158)), colour);
            Vector2 low = iso.At(a + 0.1f, 0.5f, 154);
            scene.Fill(Shape.Oval(low.X, low.Y, 11, 9), colour.Shade.Mix(colour, 0.4f));
        }

        // The side strip follows the awning's slope at a constant depth of 12: 222 to 210 behind,
        // 158 to 146 in front.
        scene.Fill(Shape.Polygon(iso.At(0.8f, -0.44f, 222), iso.At(0.8f, 0.5f, 158), iso.At(0.8f, 0.5f, 146), iso.At(0.8f, -0.44f, 210)), Tint.Of("#c95f86"));
    }

    public static void Pots(Scenery scene)
    {
        // The list is also the painting order: the pot at y = 12 stands nearest and must stay
        // last.
        foreach ((float x, float y, float size, string leaf) in ((float, float, float, string)[])[(-40, -6, 0.72f, "#6fbf90"), (34, -10, 0.64f, "#8fd094"), (0, 12, 0.8f, "#62b48a")])
        {
            // The bush starts 34 * size above the pot's foot, but the pot is 38 * size tall, so
            // the pot hides its base. At size 0.8 that is 27.2 against 30.4, and the rim then
            // covers the join.
            Plants.DrawBush(scene, new Vector2(x, y - 34 * size), 78 * size, Tint.Of(leaf));
            for (int i = 0; i < 5; i++) Plants.DrawBlossom(scene, new Vector2(x + scene.Next(-24, 24), y - scene.Next(56, 90) * size), 8);
            scene.Pencil.Tone(Shape.Polygon(new(x - 21 * size, y - 38 * size), new(x + 21 * size, y - 38 * size), new(x + 15 * size, y), new(x - 15 * size, y)), Tint.Of("#e08a64"), 6);
            scene.Box(x - 24 * size, y - 44 * size, 48 * size, 10 * size, Tint.Of("#f0a988"), 4);
        }
    }

    private static void Hedge(Scenery scene)
    {
        var iso = new Iso(scene, default);
        scene.Fill(iso.Floor(-0.8f, -0.2f, 0.95f, 0.4f), Tint.Of("#3f5f7a").Fade(0.24f));
        iso.Block(-0.8f, -0.22f, 0.8f, 0.22f, 0, 56, Tint.Of("#5fae80"));
        for (int i = 0; i < 70; i++)
        {
            // Every third leaf hangs on the front face, 24 of the 70; the others lie at 57, just
            // above the block's top at 56.
            Vector2 at = i % 3 == 0 ? iso.At(scene.Next(-0.78f, 0.78f), 0.22f, scene.Next(6, 54)) : iso.At(scene.Next(-0.8f, 0.8f), scene.Next(-0.22f, 0.22f), 57);
            scene.Fill(Motifs.Leaf(at, 8, scene.Next(0, 360)), Tint.Of(i % 2 == 0 ? "#8fd094" : "#6fbf86"));
        }

        for (int i = 0; i < 12; i++) scene.Fill(Motifs.Flower(iso.At(scene.Next(-0.75f, 0.75f), scene.Next(-0.2f, 0.2f), 60), 7), Tint.Of(i % 2 == 0 ? "#ffffff" : "#ffb0c8"));
    }

    private static void Doll(Scenery scene)
    {
        // The pole reaches up to 60 and the hem hangs down to 46, so the dress, painted later,
        // hides the pole's end.
        scene.Box(-3, -60, 6, 60, Iron);
        scene.Fill(Shape.Oval(0, 0, 17, 6), Iron);
        // Each run starts at the point where the one before ended, and the last returns to the
        // first, which closes the outline. A corner shared by two runs has to be changed in both.
        SKPath dress = Shape.Pieces(
            [new(-20, -150), new(-24, -116), new(-14, -100), new(-34, -46)], [new(-34, -46), new(34, -46)], [new(34, -46), new(14, -100), new(24, -116), new(20, -150)], [new(20, -150), new(-20, -150)]);
        scene.Pencil.Part(dress, Tint.Of("#ff9fbc"), 8);
        scene.Box(-16, -106, 32, 8, Tint.White, 3);
        scene.Pencil.Tone(Shape.Box(-7, -168, 14, 20, 6), Tint.Of("#f0d0b0"), 3);
    }

    private static void Duck(Scenery scene)
    {
        scene.Pencil.Tone(Shape.Pieces([new(-34, -14), new(-42, -26), new(-10, -20), new(14, -22), new(30, -6)], [new(30, -6), new(10, 8), new(-22, 8), new(-34, -14)]), Tint.White, 6);
        scene.Fill(Shape.Oval(22, -26, 13, 12), Tint.Of("#4fa98a"));
        // The beak begins at 32, inside a head that reaches to 35, so no gap opens between them.
        scene.Fill(Shape.Polygon(new(32, -28), new(48, -22), new(32, -19)), Tint.Of("#ffb04a"));
        scene.Pencil.Dot(new Vector2(26, -29), 2.2f, Tint.Of("#2f2a55"));
        scene.Fill(Shape.Pieces([new(-24, -12), new(-4, -18), new(12, -8)], [new(12, -8), new(-6, 0), new(-24, -12)]), Tint.Of("#b9b4dc"));
    }
}
