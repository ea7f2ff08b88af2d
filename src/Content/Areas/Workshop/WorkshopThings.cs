/*
 * Draws the single things of the house, each around its own origin, so that they can be placed
 * apart from the layers. Paint registers a name, four extents and a painter for each, borrows some
 * painters from other classes and ends with the shared things. Furniture is built from Iso blocks
 * around cell (0, 0), where later blocks cover earlier ones. A glowing part drawn here is filled
 * and then given to the light book as the same path, so that light and picture fit.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Workshop;

/// <summary>What stands, swings and runs in the clockmaker's house.</summary>
internal static class WorkshopThings
{
    /// <summary>
    /// Iron, Brass, Wood and Cream repeat the private tints of WorkshopArea, so a change of colour
    /// has to be made in both.
    /// </summary>
    private static readonly Tint Iron = Tint.Of("#4c4a7a"), Brass = Tint.Of("#f0b95a"), Wood = Tint.Of("#c98f6a"), Cream = Tint.Of("#fff6e6"), Shadow = Tint.Of("#5a4f8a");

    public static void Paint(AreaBook book)
    {
        // The four numbers are the room left of, above, right of and below the origin. The
        // pendulum has 4 above and 70 below, as its bob ends at 65.
        book.Thing("lamp", 60, 440, 76, 12, TownThings.Lamp);
        book.Thing("tree", 190, 430, 190, 40, (scene, _) => TownTree.Draw(scene, TownTree.Summer));
        book.Thing("worktable", 160, 230, 150, 92, Worktable);
        book.Thing("carillon", 150, 290, 150, 90, (scene, _) => Carillon(scene));
        book.Thing("stove", 100, 240, 100, 60, Stove);
        book.Thing("armchair", 84, 132, 86, 50, (scene, _) => Armchair(scene));
        book.Thing("globe", 60, 150, 60, 30, (scene, _) => Globe(scene));
        book.Thing("crate", 80, 120, 80, 50, (scene, _) => Crate(scene));
        book.Thing("bench", 90, 132, 92, 42, (scene, _) => Garden.GardenThings.Bench(scene));
        book.Thing("pots", 120, 150, 120, 50, (scene, _) => Garden.GardenThings.Pots(scene));
        book.Thing("engine", 44, 66, 44, 26, Engine);
        book.Thing("wagon_rose", 40, 46, 40, 26, (scene, _) => Wagon(scene, "#ff7f9f"));
        book.Thing("wagon_teal", 40, 46, 40, 26, (scene, _) => Wagon(scene, "#3fb8ae"));
        book.Thing("wagon_sun", 40, 46, 40, 26, (scene, _) => Wagon(scene, "#ffc85a"));
        // It hangs down from the origin, so turning it about that point makes it swing.
        book.Thing("pendulum", 14, 4, 14, 70, (scene, _) =>
        {
            scene.Line(Brass, 3.4f, new(0, 0), new(0, 50));
            scene.Pencil.Tone(Shape.Oval(0, 55, 10, 10), Brass, 3);
        });
        book.Thing("cabin", 70, 20, 70, 150, TownThings.Cabin);
        SharedThings.Paint(book);
    }

    /// <summary>A clock lies open under the lamp.</summary>
    private static void Worktable(Scenery scene, LightBook lights)
    {
        var iso = new Iso(scene, default);
        scene.Fill(iso.Floor(-0.9f, -0.3f, 1.05f, 0.6f), Shadow.Fade(0.22f));
        foreach ((float x, float y) in ((float, float)[])[(-0.8f, -0.36f), (0.7f, -0.36f), (-0.8f, 0.3f), (0.7f, 0.3f)]) iso.Block(x, y, x + 0.1f, y + 0.1f, 0, 58, Wood.Shade);
        iso.Block(-0.9f, -0.45f, 0.9f, 0.45f, 58, 68, Wood);
        // Drawn flat at 69, just above the table top at 68. At 100 units to a cell the top spans
        // 90 either way in x and 45 in y, and the clock and gears stay within that.
        iso.OnFloor(
            () =>
            {
                scene.Fill(Shape.Oval(0, 6, 30, 30), Cream);
                scene.Pencil.Stroke(Shape.Oval(0, 6, 30, 30), Brass, 6);
                foreach ((float x, float y, float size) in ((float, float, float)[])[(-62, -18, 16), (-58, 20, 11), (52, 24, 18), (66, -14, 10), (-8, -2, 15), (9, 14, 11)]) scene.Fill(Motifs.Gear(new Vector2(x, y), size, 10), x > 40 ? Tint.Of("#e8935a") : Brass);
                for (int i = 0; i < 3; i++) scene.Line(Tint.Of("#a9b4dc"), 5, new(28 + i * 10, -34), new(30 + i * 12, -8));
            }, 69);
        // The lamp stands towards the back corner of the table top; its other points are screen
        // offsets from this foot.
        Vector2 foot = iso.At(-0.7f, -0.3f, 68);
        scene.Line(Iron, 6, foot, foot + new Vector2(0, -46), foot + new Vector2(26, -86), foot + new Vector2(58, -76));
        scene.Fill(Shape.Polygon(foot + new Vector2(48, -92), foot + new Vector2(72, -86), foot + new Vector2(88, -56), foot + new Vector2(36, -62)), Tint.Of("#2fa8a0"));
        // Centred under the shade, whose lower edge runs from 36 to 88, and painted after it so
        // that the bulb shows at the rim.
        SKPath bulb = Shape.Oval(foot.X + 62, foot.Y - 57, 22, 8);
        scene.Fill(bulb, Tint.Of("#fff2c8"));
        lights.Add(bulb, Tint.Of("#ffd88a"), 0.1f, 30, 1);
    }

    /// <summary>Eight bells on a frame, as in the tower.</summary>
    private static void Carillon(Scenery scene)
    {
        var iso = new Iso(scene, default);
        scene.Fill(iso.Floor(-0.9f, -0.3f, 1.05f, 0.45f), Shadow.Fade(0.22f));
        foreach (float x in (float[])[-0.85f, 0.75f]) iso.Block(x, -0.08f, x + 0.1f, 0.08f, 0, 216, Wood);
        foreach (float z in (float[])[206, 122]) iso.Block(-0.95f, -0.06f, 0.95f, 0.06f, z, z + 12, Wood.Light);
        for (int i = 0; i < 8; i++)
        {
            // Two rows of four: the bells hang at 200 and 116, each 6 below the underside of its
            // beam.
            Vector2 at = iso.At(-0.6f + i % 4 * 0.4f, 0, i < 4 ? 200 : 116);
            // The remainders run 1, 4, 7, 2, 5, 0, 3, 6, so no two bells share a size; they range
            // from 0.62 to 1.04.
            float size = 0.62f + (i * 3 + 1) % 8 * 0.06f;
            // Each piece begins where the one before ended, and the last returns to the first
            // point, so the outline closes.
            SKPath bell = Shape.Pieces(
                [at + new Vector2(-8, 0) * size, at + new Vector2(-12, 28) * size, at + new Vector2(-24, 50) * size], [at + new Vector2(-24, 50) * size, at + new Vector2(24, 50) * size],
                [at + new Vector2(24, 50) * size, at + new Vector2(12, 28) * size, at + new Vector2(8, 0) * size], [at + new Vector2(8, 0) * size, at + new Vector2(-8, 0) * size]);
            scene.Pencil.Tone(bell, i % 3 == 0 ? Tint.Of("#ffd37a") : Brass, 5);
            scene.Pencil.Dot(at + new Vector2(0, 54) * size, 5 * size, Iron);
        }
    }

    private static void Stove(Scenery scene, LightBook lights)
    {
        var iso = new Iso(scene, default);
        Tint iron = Tint.Of("#5f9fb8");
        scene.Fill(iso.Floor(-0.4f, -0.3f, 0.55f, 0.45f), Shadow.Fade(0.22f));
        iso.Block(-0.4f, -0.34f, 0.4f, 0.34f, 8, 74, iron);
        iso.Block(-0.44f, -0.38f, 0.44f, 0.38f, 74, 82, Cream);
        SKPath fire = iso.WallX(0.34f, -0.26f, 0.14f, 22, 54);
        scene.Fill(fire, Tint.Of("#ff9a4a"));
        lights.Add(fire, Tint.Of("#ffa04a"), 0.1f, 28, 1);
        Vector2 kettle = iso.At(0, 0.05f, 96);
        scene.Pencil.Tone(Shape.Oval(kettle.X, kettle.Y, 24, 18), Tint.Of("#ff7f9f"), 5);
        scene.Line(Tint.Of("#ff7f9f"), 6, kettle + new Vector2(18, 2), kettle + new Vector2(36, -13));
        // From 190 the arc sweeps 160 degrees over the top at 270, which makes it the kettle's
        // handle.
        scene.Pencil.Stroke(Shape.Arc(kettle - new Vector2(0, 10), 18, 190, 160), Iron, 4);
        Vector2 pipe = iso.At(-0.24f, -0.24f, 82);
        scene.Pencil.Tone(Shape.Box(pipe.X - 9, pipe.Y - 128, 18, 130, 4), Tint.Of("#8f94c0"), 5);
    }

    private static void Armchair(Scenery scene)
    {
        var iso = new Iso(scene, default);
        Tint cloth = Tint.Of("#e8788f");
        scene.Fill(iso.Floor(-0.34f, -0.3f, 0.5f, 0.45f), Shadow.Fade(0.22f));
        // Back, far arm, seat and near arm go in this order, so that nearer parts cover farther
        // ones. The small block painted last starts at 40, the height of the seat.
        iso.Block(-0.36f, -0.36f, -0.2f, 0.36f, 0, 92, cloth);
        iso.Block(-0.36f, -0.36f, 0.34f, -0.22f, 0, 56, cloth);
        iso.Block(-0.2f, -0.22f, 0.34f, 0.22f, 0, 40, cloth.Light);
        iso.Block(-0.36f, 0.22f, 0.34f, 0.36f, 0, 56, cloth);
        iso.Block(-0.1f, -0.1f, 0.12f, 0.06f, 40, 46, Tint.Of("#5a78a8"));
    }

    private static void Globe(Scenery scene)
    {
        scene.Fill(Shape.Oval(4, 4, 34, 13), Shadow.Fade(0.24f));
        foreach (float x in (float[])[-24, 0, 24]) scene.Line(Wood, 6, new(0, -58), new(x, 0));
        SKPath ball = Shape.Oval(0, -96, 40, 40);
        scene.Pencil.Tone(ball, Tint.Of("#6fb8dc"), 7);
        // Without the clip the land would spill over: the patch at (20, -120) lies 31 from the
        // centre and reaches at least 11 further, past the radius of 40.
        scene.Pencil.Within(ball, () =>
        {
            foreach ((float x, float y, float size) in ((float, float, float)[])[(-16, -110, 17), (10, -88, 15), (20, -120, 11), (-8, -70, 10)]) scene.Fill(Shape.Oval(x, y, size * 1.3f, size), Tint.Of("#9fd08a"));
        });
        scene.Pencil.Stroke(Shape.Arc(new Vector2(0, -96), 48, 100, 190), Brass, 6);
    }

    private static void Crate(Scenery scene)
    {
        var iso = new Iso(scene, default);
        scene.Fill(iso.Floor(-0.3f, -0.3f, 0.45f, 0.4f), Shadow.Fade(0.22f));
        iso.Block(-0.32f, -0.3f, 0.32f, 0.3f, 0, 54, Wood);
        for (int i = 0; i < 3; i++) scene.Fill(iso.WallX(0.3f, -0.32f, 0.32f, 12 + i * 17, 15 + i * 17), Wood.Shade);
        string[] rolls = ["#fffaf0", "#ffd0d8", "#cfe4f4", "#fff0b8"];
        for (int i = 0; i < rolls.Length; i++)
        {
            // Odd rolls stand 0.16 cells nearer and 8 lower than even ones.
            Vector2 at = iso.At(-0.16f + i * 0.1f, i % 2 * 0.16f - 0.1f, 54);
            scene.Pencil.Tone(Shape.Box(at.X - 7, at.Y - 46 + i % 2 * 8, 14, 48, 6), Tint.Of(rolls[i]), 4);
        }
    }

    /// <summary>It looks the same from both ends: it runs along x, and the game turns it over for the other way.</summary>
    private static void Engine(Scenery scene, LightBook lights)
    {
        var iso = new Iso(scene, default);
        Tint body = Tint.Of("#4a6fc0");
        // Chassis, body, cabin and roof are stacked: each starts at the height where the one below
        // ends.
        iso.Block(-0.24f, -0.08f, 0.24f, 0.08f, 4, 12, Iron);
        iso.Block(-0.24f, -0.07f, 0.24f, 0.07f, 12, 24, body);
        iso.Block(-0.1f, -0.08f, 0.1f, 0.08f, 24, 42, Tint.Of("#ff7f9f"));
        iso.Block(-0.12f, -0.1f, 0.12f, 0.1f, 42, 47, Cream);
        Vector2 lamp = iso.At(0.24f, 0, 20);
        SKPath light = Shape.Oval(lamp.X, lamp.Y, 5, 5.5f);
        scene.Fill(light, Tint.Of("#fff2c8"));
        lights.Add(light, Tint.Of("#ffe09a"), 0.1f, 20, 1);
    }

    /// <summary>
    /// The colour alone tells the three registered wagons apart. The notes lie at 27, just above
    /// the body's top at 24.
    /// </summary>
    private static void Wagon(Scenery scene, string colour)
    {
        var iso = new Iso(scene, default);
        iso.Block(-0.2f, -0.07f, 0.2f, 0.07f, 4, 10, Iron);
        iso.Block(-0.2f, -0.08f, 0.2f, 0.08f, 10, 24, Tint.Of(colour));
        for (int i = 0; i < 4; i++)
        {
            Vector2 at = iso.At(-0.13f + i * 0.09f, 0, 27);
            scene.Fill(Motifs.NoteHead(at, 7), Tint.Of(i % 2 == 0 ? "#fffaf0" : "#ffd98a"));
        }
    }
}
