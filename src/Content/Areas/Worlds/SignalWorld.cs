/*
 * Builds the picture book of a shore with a sending tower and a row of house-high radios and
 * speakers. Paint opens the AreaBook, adds seven layers, the shared things, four of its own and
 * six lamp pools, and returns it. The painters draw on a Scenery and enter what glows in a
 * LightBook; those for single things draw around the origin, those for layers in the coordinates
 * of the area. PaintSets lines up the sets through a painter for each kind, and PaintSpeaker also
 * serves as a single thing.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Worlds;

/// <summary>Inside a song on its way over the sea: the tower sends it, old radios as high as houses play it.</summary>
internal static class SignalWorld
{
    private const float Horizon = 540;

    private static readonly Tint Violet = Tint.Of("#8a78d8"), Steel = Tint.Of("#d9546f"), Cream = Tint.Of("#fff0e0");

    public static AreaBook Paint(string name)
    {
        AreaBook book = WorldKit.Open(name, 19.7f, 21.6f, Horizon);
        book.Layer(new AreaLayer("rings", 0.08f, 0.1f, 8, book.Across(0.08f, -330, 640), 0.5f), PaintRings);
        book.Layer(new AreaLayer("shore", 0.24f, 0.4f, 20, book.Across(0.24f, 400, 640), 0.8f), PaintShore);
        // The rectangle is fitted to the shapes in PaintTower: the mound at the foot spans 1520 to
        // 2120 and the lamp on the mast reaches up to -308. A taller mast or wider mound needs a
        // larger one.
        book.Layer(new AreaLayer("tower", 0.5f, 0.12f, 60, new SKRect(1500, -330, 2140, 800), 0.9f), PaintTower);
        book.Layer(new AreaLayer("ground", 1, 0, 790, new SKRect(0, WorldKit.Front - 10, WorldKit.Width, WorldKit.Low), 0.5f), PaintGround);
        book.Layer(new AreaLayer("sets", 1, 0, 800, new SKRect(0, 60, WorldKit.Width, WorldKit.Front + 30), 1), PaintSets);
        book.Layer(new AreaLayer("cables", 1.4f, 0, 100, book.Across(1.4f, -80, 230), 0.4f) { Blur = 5, Edge = AreaEdge.Top }, PaintCables);
        book.Layer(new AreaLayer("faders", 1.5f, 0, 110, book.Across(1.5f, 930, 1190), 0.4f) { Blur = 6, Edge = AreaEdge.Bottom }, PaintFaders);
        SharedThings.Paint(book);
        TownThings.Paint(book);
        book.Thing("note", 40, 40, 40, 40, static (scene, lights) => WorldKit.Shine(scene, lights, Motifs.NoteHead(Vector2.Zero, 24), WorldKit.Bright[2], 9));
        book.Thing("reel", 90, 90, 90, 90, static (scene, _) => PaintReel(scene));
        book.Thing("microphone", 60, 250, 60, 12, static (scene, lights) => PaintMicrophone(scene, lights));
        // Uses the painter of the big speakers with its foot at the origin. At 150 by 216 the
        // ratio rounds to 1, so it has a single cone.
        book.Thing("speaker", 90, 230, 90, 12, static (scene, lights) => PaintSpeaker(scene, lights, Vector2.Zero, 150, 216, Violet));
        // The pools are placed by hand and not worked out from PaintSets, so a set that moves does
        // not take its light along.
        book.Lamps(
            [.. from place in ((float X, int Colour)[])[(330, 0), (880, 2), (1360, 3), (2420, 1), (2960, 5), (3400, 0)] select new LampPool(new(place.X, 780), 330, 170, WorldKit.Bright[place.Colour], 0.06f)]);
        return book;
    }

    /// <summary>The song goes out in rings.</summary>
    private static void PaintRings(Scenery scene, LightBook lights)
    {
        var source = new Vector2(1800, 20);
        for (int i = 1; i <= 9; i++)
        {
            // The square term widens the gaps by 12 from ring to ring: the radii begin 156, 324,
            // 504 and end at 1836. Light fades from 0.69 to 0.21 on the way, and a thirteenth ring
            // would bring it below zero.
            float radius = i * 150 + i * i * 6;
            Tint colour = WorldKit.Bright[(i + 2) % 6];
            SKPath ring = WorldKit.Ring(source, radius, 9 - i * 0.5f);
            scene.Fill(ring, colour.Fade(0.28f));
            lights.Add(ring, colour, 0.05f, 7, 0.75f - i * 0.06f);
        }
    }

    /// <summary>The town lies far away and listens.</summary>
    private static void PaintShore(Scenery scene, LightBook lights)
    {
        SKRect room = scene.Canvas.LocalClipBounds;
        scene.Gradient(
            Shape.Pieces([new(room.Left, 500), new(900, 470), new(1400, 520)], [new(1400, 552), new(room.Left, 552)]), 470, 552, Tint.Of("#8f9ad0"), Tint.Of("#b9c4e8"));
        scene.Gradient(
            Shape.Pieces([new(2200, 524), new(2700, 462), new(room.Right, 490)], [new(room.Right, 552), new(2200, 552)]), 470, 552, Tint.Of("#8f9ad0"), Tint.Of("#b9c4e8"));
        for (float x = room.Left + 10; x < room.Right; x += scene.Next(34, 52))
        {
            // Leaves the water between the two strips of land free of houses, with 60 and 40 to
            // spare at the banks. The loop still takes its random step after continue, so it
            // cannot stall here.
            if (x is > 1340 and < 2240) continue;
            FarHouse.Draw(scene, lights, x, 546 + scene.Next(-4, 4), scene.Next(32, 48), scene.Next(34, 66), Tint.Of("#ffd9b3"), Tint.Of("#a97ac0"));
        }
    }

    private static void PaintTower(Scenery scene, LightBook lights)
    {
        const float Foot = 790, Top = -130, Middle = 1820;
        // Half the width of the tower at height y: 16 at Top, 210 at Foot, and about 85 halfway,
        // since the power of 1.5 lets it flare towards the ground. Above Top the base turns
        // negative and the power gives NaN, so y must not be less than Top.
        float Half(float y) => float.Lerp(16, 210, MathF.Pow((y - Top) / (Foot - Top), 1.5f));
        Tint white = Cream;
        for (int i = 0; i < 12; i++)
        {
            float y = float.Lerp(Top, Foot, i / 12f), next = float.Lerp(Top, Foot, (i + 1) / 12f);
            Tint steel = i % 2 == 0 ? Steel : white;
            float wide = 5 + i * 0.7f;
            foreach (int side in (int[])[-1, 1])
            {
                scene.Line(steel, wide * 1.7f, new(Middle + side * Half(y), y), new(Middle + side * Half(next), next));
                // Starts on one side and ends on the other, so the two passes of the loop cross
                // and make an X between the legs.
                scene.Line(steel.Shade, wide, new(Middle + side * Half(y), y), new(Middle - side * Half(next), next));
            }

            scene.Line(steel, wide, new(Middle - Half(next), next), new(Middle + Half(next), next));
        }

        // The decks come after the lattice so that they cover it. Their width follows the tower:
        // at y = 150 half of it is about 49, and with 44 more on either side the deck is about 185
        // wide.
        foreach ((float y, float more) in ((float, float)[])[(150, 44), (440, 60)])
        {
            scene.Pencil.Tone(Shape.Box(Middle - Half(y) - more, y - 54, 2 * (Half(y) + more), 62, 16), white, 9);
            for (float x = Middle - Half(y) - more + 22; x < Middle + Half(y) + more - 30; x += 40) WorldKit.Shine(scene, lights, Shape.Box(x, y - 42, 26, 28, 6), WorldKit.Warm, 16);
            scene.Box(Middle - Half(y) - more - 12, y + 2, 2 * (Half(y) + more) + 24, 12, Steel, 5);
        }

        scene.Line(white, 9, new(Middle, Top), new(Middle, Top - 150));
        WorldKit.Shine(scene, lights, Shape.Oval(Middle, Top - 156, 22, 22), WorldKit.Bright[0], 60, 1);
        // Painted last, so that the mound hides the ends of the legs, which stop at Foot, 46 below
        // its top edge.
        scene.Gradient(Shape.Oval(Middle, Foot + 6, 300, 46), Foot - 40, Foot + 50, Tint.Of("#b9a9d8"), Tint.Of("#7a6cae"));
    }

    /// <summary>A desk as wide as a quay: slots of faders run towards the viewer, and lit keys lie between them.</summary>
    private static void PaintGround(Scenery scene, LightBook lights)
    {
        WorldKit.Boards(scene, Tint.Of("#8d7fc4"), Tint.Of("#b6a6dc"), 1800, 300, 128);
        for (int line = 0; line < 5; line++)
        {
            // The five lines start 0, 19, 42, 69 and 100 below 900, wider apart and thicker
            // towards the viewer.
            float y = 900 + line * (17 + line * 2);
            scene.Line(Tint.White.Fade(0.55f), 4 + line * 0.6f, [.. Enumerable.Range(0, 46).Select(i => new Vector2(-40 + i * 82, y + 14 * MathF.Sin(i * 0.36f)))]);
        }

        for (int i = 0; i < 26; i++)
        {
            // The middle term gives 0, 63, 21, 84, 42 and then repeats, which scatters the ovals
            // over the five lines. The wave uses the same 14, 82 and 0.36 as the lines, so a
            // change there has to be made here too.
            float x = 80 + i * 138, y = 900 + i * 3 % 5 * 21 + 14 * MathF.Sin(x / 82 * 0.36f);
            WorldKit.Shine(scene, lights, Shape.Oval(x, y, 24, 10).Turned(SKMatrix.CreateRotationDegrees(-9, x, y)), WorldKit.Bright[i % 6], 18, 0.85f);
        }

        WorldKit.Shade(scene, 0, 1180);
        WorldKit.Shade(scene, 2300, WorldKit.Width);
    }

    /// <summary>Radios, loudspeakers and a tape machine, shoulder to shoulder like houses.</summary>
    private static void PaintSets(Scenery scene, LightBook lights)
    {
        const float Foot = WorldKit.Front + 4;
        PaintRadio(scene, lights, -30, 460, 420, Tint.Of("#f4b79c"), 0);
        PaintSpeaker(scene, lights, new(540, Foot), 190, 520, Violet);
        PaintRadio(scene, lights, 650, 440, 360, Tint.Of("#bfe0d8"), 2);
        PaintSpeaker(scene, lights, new(1170, Foot), 140, 400, Tint.Of("#e08aa4"));
        PaintMachine(scene, lights, 2300, 470, 560);
        PaintRadio(scene, lights, 2790, 400, 330, Tint.Of("#ffd99a"), 5);
        PaintSpeaker(scene, lights, new(3300, Foot), 170, 480, Tint.Of("#6f9ad0"));
        PaintRadio(scene, lights, 3400, 330, 400, Tint.Of("#f4c0d0"), 3);
        // A rail where the desk ends over the sea.
        for (float x = 1280; x < 2280; x += 74) scene.Box(x, Foot - 84, 9, 84, Cream, 3);
        // The upper bar lies from 88 to 79 above Foot and covers the heads of the posts, which
        // begin at 84. The rail fills the gap between the speaker ending at 1240 and the machine
        // starting at 2300.
        foreach (float y in (float[])[-88, -50]) scene.Box(1270, Foot + y, 1020, 9, Cream, 4);
    }

    private static void PaintRadio(Scenery scene, LightBook lights, float x, float wide, float high, Tint body, int light)
    {
        const float Foot = WorldKit.Front + 2;
        float top = Foot - high;
        // The aerial is drawn before the case, which then hides its lowest 10.
        scene.Line(Tint.Of("#d9d2ee"), 8, new(x + wide * 0.8f, top + 10), new(x + wide * 0.95f, top - 150));
        WorldKit.Shine(scene, lights, Shape.Oval(x + wide * 0.95f, top - 154, 10, 10), WorldKit.Bright[light], 30, 1);
        scene.Pencil.Part(Shape.Box(x, top, wide, high, 54), body, 18);
        scene.Pencil.Tone(Shape.Box(x + 26, top + 26, wide - 52, high * 0.3f, 24), Cream, 8);
        // The scale glows; its needle stands on the song.
        SKPath scale = Shape.Box(x + 40, top + 40, wide - 80, high * 0.3f - 28, 16);
        WorldKit.Shine(scene, lights, scale, WorldKit.Warm, 26, 0.75f);
        // Fifteen marks need fourteen steps, so the last one stands at x + wide - 60. Marks 0, 5
        // and 10 are the long ones.
        for (int i = 0; i < 15; i++) scene.Box(x + 56 + i * (wide - 116) / 14, top + 52, 3, i % 5 == 0 ? 34 : 20, WorldKit.Dark);
        scene.Box(x + wide * 0.62f, top + 44, 6, high * 0.3f - 36, WorldKit.Bright[0], 3);
        // Cloth before the loudspeaker, a door in it, and two knobs.
        SKPath cloth = Shape.Box(x + 34, top + high * 0.42f, wide - 68, high * 0.34f, 20);
        scene.Fill(cloth, body.Shade.Shade);
        // The stripes run the full width of the radio and past the lower edge of the cloth; Within
        // trims them to its rounded shape.
        scene.Pencil.Within(cloth, () =>
        {
            for (float y = top + high * 0.44f; y < top + high * 0.78f; y += 15) scene.Box(x, y, wide, 6, body.Light.Fade(0.55f), 3);
        });
        // Has to come after the cloth, because it reaches 132 above Foot and overlaps it: on a
        // radio 420 high the cloth ends about 101 above Foot.
        SKPath door = Shape.Box(x + wide / 2 - 42, Foot - 132, 84, 134, 40);
        scene.Pencil.Part(door, body.Shade, 8);
        WorldKit.Shine(scene, lights, Shape.Oval(x + wide / 2, Foot - 92, 20, 20), WorldKit.Warm, 20);
        foreach (float at in (float[])[0.2f, 0.8f])
        {
            scene.Pencil.Part(Shape.Oval(x + wide * at, Foot - 58, 36, 36), Cream, 9);
            scene.Line(WorldKit.Dark, 6, new(x + wide * at, Foot - 58), new(x + wide * at + 16, Foot - 80));
        }
    }

    private static void PaintSpeaker(Scenery scene, LightBook lights, Vector2 foot, float wide, float high, Tint body)
    {
        SKPath box = Shape.Box(foot.X - wide / 2, foot.Y - high, wide, high, 18);
        scene.Pencil.Part(box, body, 14);
        // As many cones as the width fits into the height, but at least one: 520 by 190 is 2.74
        // and gives 3. MathF.Round takes a half to the even number, so a ratio of 2.5 would give
        // 2.
        int count = (int)MathF.Max(1, MathF.Round(high / wide));
        for (int i = 0; i < count; i++)
        {
            // With several cones the top one is smaller: at a width of 190 its radius is 45.6,
            // against 68.4 for those below.
            float size = wide * (i == 0 && count > 1 ? 0.24f : 0.36f);
            var at = new Vector2(foot.X, foot.Y - high + high * (i + 0.5f) / count);
            scene.Pencil.Part(Shape.Oval(at.X, at.Y, size, size), body.Light, 7);
            scene.Fill(Shape.Oval(at.X, at.Y, size * 0.82f, size * 0.82f), WorldKit.Dark);
            SKPath ring = WorldKit.Ring(at, size * 0.66f, 7);
            WorldKit.Shine(scene, lights, ring, WorldKit.Bright[(i + (int)wide) % 6], 16, 0.8f);
            scene.Pencil.Tone(Shape.Oval(at.X, at.Y, size * 0.3f, size * 0.3f), body.Light, 5);
        }
    }

    /// <summary>Its reels are turned by the game.</summary>
    private static void PaintMachine(Scenery scene, LightBook lights, float x, float wide, float high)
    {
        const float Foot = WorldKit.Front + 2;
        float top = Foot - high;
        Tint body = Tint.Of("#d8cdea");
        scene.Pencil.Part(Shape.Box(x, top, wide, high, 34), body, 16);
        scene.Fill(Shape.Box(x + 22, top + 22, wide - 44, 236, 22), Tint.Of("#5a4f94"));
        // The tape sags by 20 between two points 130 from the sides. No reels are drawn here;
        // PaintReel paints one as a thing of its own, which can then turn.
        scene.Line(Tint.Of("#b0765c"), 7, new(x + 130, top + 226), new(x + wide / 2, top + 246), new(x + wide - 130, top + 226));
        for (int i = 0; i < 2; i++)
        {
            SKPath meter = Shape.Box(x + 34 + i * (wide / 2 - 20), top + 282, wide / 2 - 54, 84, 14);
            WorldKit.Shine(scene, lights, meter, WorldKit.Bright[1 + i], 22, 0.8f);
            scene.Line(WorldKit.Dark, 5, new(x + 34 + (i + 0.5f) * (wide / 2 - 40), top + 360), new(x + 40 + (i + 0.72f) * (wide / 2 - 40), top + 300));
        }

        for (int i = 0; i < 5; i++) scene.Pencil.Part(Shape.Box(x + 40 + i * (wide - 80) / 5, top + 392, (wide - 80) / 5 - 14, 40, 8), WorldKit.Bright[i], 5);
        scene.Pencil.Part(Shape.Box(x + wide / 2 - 44, Foot - 116, 88, 118, 14), Tint.Of("#7a6cae"), 8);
    }

    private static void PaintReel(Scenery scene)
    {
        scene.Fill(Shape.Oval(0, 0, 82, 82), Tint.Of("#c98a6a"));
        scene.Pencil.Part(Shape.Oval(0, 0, 66, 66), Cream, 6);
        // Three holes, 120 degrees apart and 37 from the middle, leave the hub free and stay
        // inside the cream disc. They make the turning visible, as the rest of the reel is round.
        for (int i = 0; i < 3; i++)
        {
            Vector2 at = Motifs.Way(i * 120) * 37;
            scene.Fill(Shape.Oval(at.X, at.Y, 19, 19), Tint.Of("#5a4f94"));
        }

        scene.Fill(Shape.Oval(0, 0, 13, 13), Steel);
    }

    private static void PaintMicrophone(Scenery scene, LightBook lights)
    {
        scene.Fill(Shape.Oval(0, -2, 46, 11), WorldKit.Dark);
        scene.Box(-4, -190, 8, 190, Tint.Of("#d4d2ee"));
        scene.Pencil.Part(Shape.Box(-30, -240, 60, 78, 28), Tint.Of("#d4d2ee"), 9);
        for (int i = 0; i < 4; i++) scene.Box(-26, -226 + i * 13, 52, 4, WorldKit.Dark.Fade(0.5f));
        WorldKit.Shine(scene, lights, Shape.Box(-30, -176, 60, 8, 3), WorldKit.Bright[0], 12);
    }

    private static void PaintCables(Scenery scene, LightBook lights) => WorldKit.Garland(scene, 900, 120, 3, (at, i) =>
    {
        scene.Box(at.X - 12, at.Y, 24, 70, WorldKit.Bright[i % 6], 10);
        // Begins 2 above the lower end of the plug, so no slit shows between the two.
        scene.Box(at.X - 5, at.Y + 68, 10, 46, Tint.Of("#e8e2f6"), 5);
        lights.Add(Shape.Box(at.X - 12, at.Y, 24, 70, 10), WorldKit.Bright[i % 6], 0.06f, 40, 0.6f);
    });

    private static void PaintFaders(Scenery scene, LightBook lights)
    {
        foreach (float left in (float[])[-520, 900, 2500, 3900])
        {
            for (int i = 0; i < 5; i++)
            {
                // The product is taken modulo 3 before the 34 is applied, so the caps stand at
                // 1030, 1098, 1064, 1030 and 1098 and look as if set by hand.
                float x = left + i * 118, y = 1030 + i * 2 % 3 * 34;
                // The slot ends at 1210, past the 1190 given for the layer, so it runs off the
                // lower edge, while the lowest cap ends at 1150 and stays in view.
                scene.Box(x - 6, 950, 12, 260, WorldKit.Dark, 6);
                scene.Pencil.Part(Shape.Box(x - 40, y, 80, 52, 14), Cream, 10);
                SKPath line = Shape.Box(x - 34, y + 21, 68, 9, 4);
                WorldKit.Shine(scene, lights, line, WorldKit.Bright[i], 22);
            }
        }
    }
}
