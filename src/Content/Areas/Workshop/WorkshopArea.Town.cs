/*
 * Paints the town behind the house as one backdrop at the level of the street. PaintTown fills the
 * ground, has the paving laid, then walks the lots diagonal by diagonal and gives each one it
 * keeps a garden or a house, and a lamp. The market stalls come last, over the finished lots.
 * Lamps and lanterns also go to the light book.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Workshop;

/// <content>The town around the house, seen from above: roofs, chimneys, lit windows, lamps in the lanes.</content>
internal static partial class WorkshopArea
{
    /// <summary>
    /// Pitch of the lots in cells. A house starts at 0.2 and is at most 2.35 wide, which leaves at
    /// least 0.35 before the next lot.
    /// </summary>
    private const float Lot = 2.9f;

    private static readonly string[] Walls = ["#ffd9b3", "#f9bda4", "#fff0d6", "#c9e6da", "#f7c9d4", "#ffe0a0", "#d6cdf0"], Roofs = ["#d9795f", "#c9708a", "#e08a62", "#8f86c4", "#b8687f"];

    private static void PaintTown(Scenery scene, LightBook lights)
    {
        var iso = new Iso(scene, Origin);
        SKRect room = scene.Canvas.LocalClipBounds;
        scene.Gradient(SKPathOf(room), room.Top, room.Bottom, Tint.Of("#ecd0c8"), Tint.Of("#d6b4c0"));
        PaintPaving(scene, iso, room);
        for (int sum = -12; sum < 22; sum++)
        {
            for (int column = -14; column < 24; column++)
            {
                // Along a diagonal x + y equals sum * Lot, so growing sums paint from the back
                // towards the viewer and near houses cover those behind. Sum 0 with column 1 gives
                // (2.9, -2.9).
                float x = column * Lot, y = (sum - column) * Lot;
                Vector2 at = iso.At(x, y, Street);
                // The margin is wide at the bottom because a house below the view can still reach
                // up into it: walls up to 132, a roof of 84 and a chimney 34 above that.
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

    /// <summary>Worn stones, and five lines with notes that lead around the clockmaker's house.</summary>
    private static void PaintPaving(Scenery scene, Iso iso, SKRect room)
    {
        const float Stone = 0.62f;
        for (float x = -24; x < 40; x += Stone)
        {
            for (float y = -24; y < 40; y += Stone)
            {
                // About four stones in ten are laid, and a stone counts as visible by its back
                // corner.
                if (!scene.Chance(0.4f) || !room.Contains(iso.At(x, y, Street).X, iso.At(x, y, Street).Y)) continue;
                scene.Fill(iso.Floor(x, y, x + Stone * 0.94f, y + Stone * 0.94f, Street), (scene.Chance(0.5f) ? Cream : Tint.Of("#a884a4")).Fade(scene.Next(0.1f, 0.3f)));
            }
        }

        string[] notes = ["#ff8fb0", "#5fd8c8", "#ffc85a", "#9fa8ff"];
        for (int i = 0; i < 5; i++)
        {
            // The five lines run 0.17 cells apart, from 0.8 to 1.48 outside the house: down the
            // left side, along the front and up the right.
            float away = 0.8f + i * 0.17f;
            (float x, float y)[] way = [(-away, -3), (-away, Deep - 1.6f), (0.3f - away, Deep + away - 0.3f), (1.6f, Deep + away), (Long - 1.6f, Deep + away), (Long + away - 0.3f, Deep + away - 0.3f), (Long + away, Deep - 1.6f), (Long + away, -3)];
            scene.Line(Tint.White.Fade(0.7f), 4, [.. way.Select(it => iso.At(it.x, it.y, Street))]);
        }

        for (int i = 0; i < 24; i++)
        {
            // i * 3 % 5 goes 0, 3, 1, 4, 2, so the notes hop between the lines. The first eight go
            // down the left side to y = 8.4, the others along the front.
            float away = 0.8f + i * 3 % 5 * 0.17f;
            scene.Fill(Motifs.NoteHead(i < 8 ? iso.At(-away, 1.2f * i, Street) : iso.At(2 + (i - 8) * 0.7f, Deep + away, Street), 15), Tint.Of(notes[i % notes.Length]));
        }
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
            // Each panel spans 45 degrees and starts where the last ended; the eighth ends at 382,
            // which is 22 again, so the parasol closes.
            Vector2 a = Motifs.Way(i * 45 + 22) * new Vector2(68, 31), b = Motifs.Way(i * 45 + 67) * new Vector2(68, 31), rim = new(0, 34);
            scene.Fill(Shape.Polygon(top, top + rim + a, top + rim + b), i % 2 == 0 ? colour : Cream);
        }
    }

    private static SKPath SKPathOf(SKRect room) => Shape.Box(room.Left, room.Top, room.Width, room.Height);

    private static void PaintLaneLamp(Scenery scene, LightBook lights, Vector2 at)
    {
        scene.Line(Iron, 4, at, at - new Vector2(0, 74));
        SKPath lamp = Shape.Oval(at.X, at.Y - 82, 9, 11);
        scene.Fill(lamp, Tint.Of("#fff0cc"));
        lights.Add(lamp, Tint.Of("#ffcf7a"), 0.1f + scene.Next(0, 0.3f), 34, 1);
    }
}
