using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Workshop;

/// <content>The town around the house, seen from above: roofs, chimneys, lit windows, lamps in the lanes.</content>
internal static partial class WorkshopArea
{
    private const float Lot = 2.9f;

    private static readonly string[] Walls = ["#ffd9b3", "#f9bda4", "#fff0d6", "#c9e6da", "#f7c9d4", "#ffe0a0", "#d6cdf0"], Roofs = ["#d9795f", "#c9708a", "#e08a62", "#8f86c4", "#b8687f"];

    private static void PaintTown(Scenery scene, LightBook lights)
    {
        var iso = new Iso(scene, Origin);
        SKRect room = scene.Canvas.LocalClipBounds;
        scene.Gradient(SKPathOf(room), room.Top, room.Bottom, Tint.Of("#d9bcc4"), Tint.Of("#c4a4bc"));
        for (int sum = -12; sum < 22; sum++)
        {
            for (int column = -14; column < 24; column++)
            {
                float x = column * Lot, y = (sum - column) * Lot;
                Vector2 at = iso.At(x, y, Street);
                if (at.X < room.Left - 420 || at.X > room.Right + 420 || at.Y < room.Top - 200 || at.Y > room.Bottom + 380) continue;
                // The street goes around the clockmaker's house.
                if (x > -Lot - 0.4f && y > -Lot - 0.4f && x < Long + 1.5f && y < Deep + 3) continue;
                if (scene.Chance(0.13f)) PaintGreen(scene, iso, x, y);
                else PaintHouse(scene, lights, iso, x + 0.2f, y + 0.2f, scene.Next(1.9f, 2.35f), scene.Next(1.9f, 2.3f));
                PaintLaneLamp(scene, lights, iso.At(x, y + 2.6f, Street));
            }
        }

        for (float x = 0.8f; x < Long + 2; x += 2.1f) PaintStall(scene, lights, iso.At(x, Deep + 2.1f, Street));
        for (float y = 0.4f; y < Deep + 1; y += 2.1f) PaintStall(scene, lights, iso.At(Long + 2.1f, y, Street));
    }

    /// <summary>A parasol of the market in the street, a lantern under it.</summary>
    private static void PaintStall(Scenery scene, LightBook lights, Vector2 at)
    {
        const int Ribs = 8;
        Tint colour = scene.Any(["#ff8f9f", "#5fc0b8", "#ffc060", "#8fa0e8"]);
        scene.Fill(Shape.Oval(at.X + 12, at.Y + 4, 70, 32), Tint.Of("#5a4f8a").Fade(0.3f));
        scene.Pencil.Tone(Shape.Box(at.X - 34, at.Y - 30, 68, 30, 5), Tint.Of("#e0b088"), 5);
        SKPath lantern = Shape.Oval(at.X, at.Y - 40, 8, 9);
        lights.Add(lantern, Tint.Of("#ffc070"), 0.1f + scene.Next(0, 0.1f), 40, 1);
        Vector2 top = at - new Vector2(0, 92);
        for (int i = 0; i < Ribs; i++)
        {
            Vector2 a = Motifs.Way(i * 45 + 22) * new Vector2(68, 31), b = Motifs.Way(i * 45 + 67) * new Vector2(68, 31), rim = new(0, 34);
            scene.Fill(Shape.Polygon(top, top + rim + a, top + rim + b), i % 2 == 0 ? colour : Cream);
        }
    }

    private static SKPath SKPathOf(SKRect room) => Shape.Box(room.Left, room.Top, room.Width, room.Height);

    private static void PaintHouse(Scenery scene, LightBook lights, Iso iso, float x, float y, float wide, float deep)
    {
        float top = Street + scene.Next(84, 132), high = scene.Next(58, 84), ridge = y + deep / 2;
        (Tint wall, Tint roof) = (scene.Any(Walls), scene.Any(Roofs));
        scene.Fill(iso.Floor(x, y + 0.1f, x + wide + 0.34f, y + deep + 0.3f, Street), Tint.Of("#5a4f8a").Fade(0.26f));
        scene.Fill(iso.WallX(y + deep, x, x + wide, Street, top), wall);
        scene.Fill(iso.WallY(x + wide, y, y + deep, Street, top), wall.Shade.Mix(wall, 0.3f));
        lights.Hide(iso.Floor(x, y, x + wide, y + deep, top + high / 2));
        for (int i = 0; i < 3; i++)
        {
            float from = x + wide * (0.14f + i * 0.28f), side = y + deep * (0.14f + i * 0.28f);
            PaintPane(iso.WallX(y + deep, from, from + 0.26f, top - 58, top - 24));
            PaintPane(iso.WallY(x + wide, side, side + 0.26f, top - 58, top - 24));
        }

        const float Eaves = 0.12f;
        scene.Fill(Shape.Polygon(iso.At(x + wide, y, top), iso.At(x + wide, ridge, top + high), iso.At(x + wide, y + deep, top)), wall.Shade.Mix(wall, 0.3f));
        scene.Fill(Shape.Polygon(iso.At(x - Eaves, y - Eaves, top), iso.At(x + wide + Eaves, y - Eaves, top), iso.At(x + wide + Eaves, ridge, top + high), iso.At(x - Eaves, ridge, top + high)), roof.Light.Mix(roof, 0.5f));
        SKPath slope = Shape.Polygon(
            iso.At(x - Eaves, ridge, top + high), iso.At(x + wide + Eaves, ridge, top + high), iso.At(x + wide + Eaves, y + deep + Eaves, top - 5), iso.At(x - Eaves, y + deep + Eaves, top - 5));
        scene.Fill(slope, roof);
        lights.Hide(slope);
        for (int i = 1; i < 5; i++)
        {
            float share = i / 5f, lower = ridge + (deep / 2 + Eaves) * share, z = top + high - (high + 5) * share;
            scene.Pencil.Stroke(Shape.Polygon(iso.At(x - Eaves, lower, z), iso.At(x + wide + Eaves, lower, z)), roof.Shade.Fade(0.5f), 3);
        }

        if (scene.Chance(0.5f)) iso.Block(x + wide * 0.2f, ridge - 0.36f, x + wide * 0.2f + 0.26f, ridge - 0.1f, top + high * 0.4f, top + high + 30, Tint.Of("#e8b9a0"));

        void PaintPane(SKPath pane)
        {
            scene.Fill(pane, Tint.Of("#7f93c8"));
            lights.Add(pane, halo: 14);
        }
    }

    private static void PaintGreen(Scenery scene, Iso iso, float x, float y)
    {
        scene.Fill(iso.Floor(x + 0.2f, y + 0.2f, x + 2.5f, y + 2.5f, Street), Tint.Of("#a5d08a"));
        foreach ((float dx, float dy) in ((float, float)[])[(0.8f, 0.7f), (1.9f, 0.9f), (0.9f, 1.9f), (1.9f, 2)])
        {
            Vector2 at = iso.At(x + dx, y + dy, Street);
            scene.Fill(Shape.Oval(at.X + 8, at.Y, 50, 22), Tint.Of("#4a6f7a").Fade(0.3f));
            scene.Fill(Shape.Oval(at.X, at.Y - 48, 50, 48), Tint.Of("#5fae86"));
            scene.Fill(Shape.Oval(at.X - 10, at.Y - 60, 32, 28), Tint.Of("#8fd09a"));
        }
    }

    private static void PaintLaneLamp(Scenery scene, LightBook lights, Vector2 at)
    {
        scene.Line(Iron, 4, at, at - new Vector2(0, 74));
        SKPath lamp = Shape.Oval(at.X, at.Y - 82, 9, 11);
        scene.Fill(lamp, Tint.Of("#fff0cc"));
        lights.Add(lamp, Tint.Of("#ffcf7a"), 0.1f + scene.Next(0, 0.3f), 34, 1);
    }
}
