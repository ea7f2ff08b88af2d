using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Workshop;

/// <content>The house's front towards the street, and the yard with its clock.</content>
internal static partial class WorkshopArea
{
    /// <summary>The middle of the clock in the floor, in cells. Its hands are drawn by the game.</summary>
    private static readonly Vector2 Clock = new(7.6f, 6.7f);

    private const float ClockRadius = 2.15f;

    /// <summary>The toy railway's rails run around the clock.</summary>
    private static readonly SKRect Rails = new(4.4f, 3.9f, 13.2f, 9.4f);

    private static void PaintFloor(Scenery scene, LightBook lights)
    {
        var iso = new Iso(scene, Origin);
        PaintFront(scene, lights, iso);
        Tint stone = Tint.Of("#f3dcc4");
        scene.Fill(iso.Floor(0, 0, Long, Deep), stone);
        const float Size = 0.5f;
        for (float x = 0; x < Long; x += Size)
        {
            for (float y = 0; y < Deep; y += Size)
            {
                Tint tone = scene.Chance(0.5f) ? Tint.White : scene.Chance(0.5f) ? Tint.Of("#e8a988") : Tint.Of("#b09ad0");
                scene.Fill(iso.Floor(x + 0.015f, y + 0.015f, x + Size - 0.015f, y + Size - 0.015f), tone.Fade(scene.Next(0.05f, 0.28f)));
            }
        }

        iso.OnFloor(() => PaintDial(scene, Clock * 100, ClockRadius * 100));
        Vector2 dial = iso.At(Clock.X, Clock.Y), reach = new Vector2(Iso.Wide, Iso.High) * ClockRadius * MathF.Sqrt(2);
        lights.Add(Shape.Oval(dial.X, dial.Y, reach.X, reach.Y), Tint.Of("#ffb868"), 0.13f, 40, 0.12f);
        PaintRails(scene, iso);
        PaintParapet(scene, iso);
    }

    private static void PaintDial(Scenery scene, Vector2 at, float radius)
    {
        scene.Fill(Shape.Oval(at.X, at.Y, radius + 34, radius + 34), Tint.Of("#b98f9c"));
        scene.Fill(Shape.Oval(at.X, at.Y, radius + 24, radius + 24), Brass);
        scene.Fill(Shape.Oval(at.X, at.Y, radius, radius), Cream);
        // Wheels show through the dial.
        foreach ((float x, float y, float size, int teeth) in ((float, float, float, int)[])[(-70, -50, 74, 14), (62, -20, 56, 11), (-10, 74, 66, 13)])
            scene.Fill(Motifs.Gear(at + new Vector2(x, y), size, teeth), Tint.Of("#e9c9a0").Fade(0.7f));
        for (int i = 0; i < 60; i++)
        {
            Vector2 way = Motifs.Way(i * 6 - 90);
            if (i % 5 > 0) scene.Line(Tint.Of("#b9a4b8"), 3, at + way * (radius - 12), at + way * (radius - 4));
            else if (i % 15 == 0) scene.Fill(Motifs.NoteHead(at + way * (radius - 30), 22), Tint.Of("#ff6f8f"));
            else scene.Fill(Motifs.NoteHead(at + way * (radius - 28), 14), Tint.Of("#5a5a9c"));
        }
    }

    private static void PaintRails(Scenery scene, Iso iso)
    {
        SKRect way = Rails;
        for (float x = way.Left; x <= way.Right; x += 0.2f)
            foreach (float y in (float[])[way.Top, way.Bottom]) scene.Fill(iso.Floor(x, y - 0.13f, x + 0.07f, y + 0.13f), Dark.Fade(0.75f));
        for (float y = way.Top; y <= way.Bottom; y += 0.2f)
            foreach (float x in (float[])[way.Left, way.Right]) scene.Fill(iso.Floor(x - 0.13f, y, x + 0.13f, y + 0.07f), Dark.Fade(0.75f));
        foreach (float rail in (float[])[-0.075f, 0.075f])
        {
            SKPath line = Shape.Polygon(
                iso.At(way.Left - rail, way.Top - rail), iso.At(way.Right + rail, way.Top - rail), iso.At(way.Right + rail, way.Bottom + rail), iso.At(way.Left - rail, way.Bottom + rail));
            scene.Pencil.Stroke(line, Tint.Of("#8f8ab8"), 4);
        }
    }

    /// <summary>A low edge in front, with pots on it.</summary>
    private static void PaintParapet(Scenery scene, Iso iso)
    {
        iso.Block(0, Deep - 0.14f, Long, Deep, 0, 22, Cream);
        iso.Block(Long - 0.14f, 0, Long, Deep, 0, 22, Cream);
        for (float x = 0.7f; x < Long; x += 1.9f) PaintPot(scene, iso.At(x, Deep - 0.06f, 22));
        for (float y = 0.8f; y < Deep; y += 1.9f) PaintPot(scene, iso.At(Long - 0.06f, y, 22));
    }

    private static void PaintPot(Scenery scene, Vector2 at)
    {
        Plants.DrawBush(scene, at - new Vector2(0, 16), 44, Tint.Of("#6fbf90"));
        for (int i = 0; i < 4; i++) Plants.DrawBlossom(scene, at - new Vector2(scene.Next(-15, 15), scene.Next(30, 46)), 7);
        scene.Fill(Shape.Polygon(at + new Vector2(-12, -20), at + new Vector2(12, -20), at + new Vector2(9, 2), at + new Vector2(-9, 2)), Tint.Of("#e08a64"));
    }

    /// <summary>What one sees of the house from the street: clocks in each window.</summary>
    private static void PaintFront(Scenery scene, LightBook lights, Iso iso)
    {
        Tint wall = Tint.Of("#f7d0a8"), shade = Tint.Of("#c99a9c");
        scene.Fill(iso.Floor(0, 0, Long + 0.4f, Deep + 0.4f, Street), Tint.Of("#5a4f8a").Fade(0.3f));
        scene.Gradient(iso.WallX(Deep, 0, Long, Street, 0), 900, 1760, wall.Light, wall);
        scene.Gradient(iso.WallY(Long, 0, Deep, Street, 0), 900, 1760, shade.Light, shade);
        foreach ((float low, float high, Tint colour) in ((float, float, Tint)[])[(-14, 0, Cream), (Street, Street + 22, Tint.Of("#a9808c"))])
        {
            scene.Fill(iso.WallX(Deep, 0, Long, low, high), colour);
            scene.Fill(iso.WallY(Long, 0, Deep, low, high), colour.Shade);
        }

        for (int i = 0; i < 9; i++)
        {
            float x = 0.5f + i * 1.5f;
            if (i == 4) PaintDoor(scene, iso.WallX(Deep, x, x + 0.8f, Street, -34), iso.WallX(Deep, x + 0.1f, x + 0.7f, Street + 60, -46), lights);
            else PaintShopPane(scene, lights, iso.WallX(Deep, x, x + 1, Street + 42, -34), iso.At(x + 0.5f, Deep, -86));
        }

        for (int i = 0; i < 6; i++) PaintShopPane(scene, lights, iso.WallY(Long, 0.5f + i * 1.6f, 1.5f + i * 1.6f, Street + 42, -34), iso.At(Long, 1 + i * 1.6f, -86));
    }

    private static void PaintShopPane(Scenery scene, LightBook lights, SKPath pane, Vector2 middle)
    {
        scene.Pencil.Stroke(pane, Cream, 11);
        scene.Fill(pane, Tint.Of("#6a74b4"));
        lights.Add(pane, Tint.Of("#ffb65e"), 0.1f + scene.Next(0, 0.3f), 24, 0.8f);
        SKPath dial = Shape.Oval(middle.X, middle.Y, 21, 22);
        scene.Fill(dial, Cream);
        scene.Pencil.Stroke(dial, Brass, 5);
        scene.Line(Iron, 3, middle, middle - new Vector2(0, 13));
        scene.Line(Iron, 3, middle, middle + new Vector2(9, 4));
        lights.Cover(Shape.Oval(middle.X, middle.Y, 24, 25));
    }

    private static void PaintDoor(Scenery scene, SKPath frame, SKPath glass, LightBook lights)
    {
        scene.Pencil.Stroke(frame, Cream, 10);
        scene.Fill(frame, Tint.Of("#3f9a94"));
        scene.Fill(glass, Tint.Of("#8fb4dc"));
        lights.Add(glass, Tint.Of("#ffd08a"), 0.1f, 26, 0.9f);
    }
}
