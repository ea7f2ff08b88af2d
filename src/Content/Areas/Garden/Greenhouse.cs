/*
 * Paints a glass dome from the ground up: shadow, base and floor, then the tinted glass, plants
 * and ribs clipped to it, and last the outline, glints, door and flower. Draw holds that order,
 * and later paint covers earlier, so the ribs must follow the plants. On turns two angles into a
 * point on the dome; ribs, rings and glints take their places from it.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Garden;

/// <summary>The glass dome in the far corner, by which everybody knows this place.</summary>
internal static class Greenhouse
{
    /// <summary>
    /// High is half of Wide, 116, so the floor is a circle seen aslant. Up is about 264, the height
    /// of the outline. Stretch puts the crown that On returns at about 269, and the clip in Draw
    /// cuts off the surplus.
    /// </summary>
    private const float Wide = 232, High = Wide / 2, Stretch = 1.02f, Up = Wide * 1.138f;

    private static readonly Tint Frame = Tint.Of("#fffdf8");

    public static void Draw(Scenery scene, LightBook lights, Vector2 middle)
    {
        scene.Fill(Shape.Oval(middle.X + 22, middle.Y + 14, Wide + 26, High + 16), Tint.Of("#4a6f7a").Fade(0.3f));
        scene.Fill(Shape.Oval(middle.X, middle.Y + 10, Wide + 14, High + 8), Tint.Of("#d9c0c8"));
        scene.Fill(Shape.Oval(middle.X, middle.Y, Wide + 14, High + 8), Tint.Of("#fff4e8"));
        scene.Fill(Shape.Oval(middle.X, middle.Y, Wide, High), Tint.Of("#8fc98a"));
        // Only the upper half of the tall oval is kept. Joined to the flat floor oval, it gives a
        // dome whose front edge bulges down to middle.Y + High, where the door stands.
        SKPath upper = Shape.Oval(middle.X, middle.Y, Wide, Up).Op(Shape.Box(middle.X - Wide, middle.Y - Up, 2 * Wide, Up), SKPathOp.Intersect);
        SKPath dome = Shape.Union(Shape.Oval(middle.X, middle.Y, Wide, High), upper);
        scene.Gradient(dome, middle.Y - Up, middle.Y + High, Tint.Of("#86cfd6"), Tint.Of("#9fdcc8"), Tint.Of("#b9e6c8"));
        scene.Pencil.Within(dome, () => DrawPlants(scene, middle));
        scene.Pencil.Within(dome, () => DrawRibs(scene, middle));
        scene.Pencil.Stroke(dome, Frame, 7);
        for (int i = 0; i < 3; i++)
            scene.Fill(Shape.Polygon(On(middle, 118 + i * 22, 34), On(middle, 129 + i * 22, 34), On(middle, 127 + i * 22, 52), On(middle, 118 + i * 22, 52)), Tint.White.Fade(0.5f));
        DrawDoor(scene, new Vector2(middle.X, middle.Y + High));
        scene.Fill(Motifs.Flower(new Vector2(middle.X, middle.Y - Up - 20), 28), Tint.Of("#ff88aa"));
        scene.Pencil.Dot(new Vector2(middle.X, middle.Y - Up - 20), 8, Tint.Of("#ffe08a"));
        lights.Add(dome, Tint.Of("#ffb45a"), 0.2f, 60, 0.34f);
        for (int i = 0; i < 12; i++)
        {
            Vector2 at = middle + new Vector2(scene.Next(-170, 170), scene.Next(-150, 30));
            lights.Add(Shape.Oval(at.X, at.Y, 6, 7), LightBook.Warm[i % 4], 0.2f, 22, 0.95f);
        }
    }

    /// <summary>A place on the glass.</summary>
    private static Vector2 On(Vector2 middle, float turn, float rise)
    {
        (float sin, float cos) = MathF.SinCos(turn * MathF.PI / 180);
        (float up, float flat) = MathF.SinCos(rise * MathF.PI / 180);
        // Turn 90 is the front, 0 the right, 180 the left; rise 0 is the foot, 90 the crown. Turn
        // 90 with rise 0 gives (0, 116) from the middle.
        return middle + new Vector2(cos * flat * Wide, sin * flat * High - up * Up * Stretch);
    }

    private static void DrawPlants(Scenery scene, Vector2 middle)
    {
        string[] greens = ["#5aae8c", "#6fc08c", "#92d694"];
        for (int row = 0; row < greens.Length; row++)
        {
            for (int i = 0; i < 7; i++)
            {
                float aside = MathF.Abs(i - 3);
                // Bushes shrink and step back towards both sides: in row 0 the middle one is 232
                // and the outer ones 166. Each further row stands 52 lower and covers the one
                // behind.
                var foot = new Vector2(middle.X - 190 + i * 62 + row * 17, middle.Y - 20 + row * 52 - aside * 9);
                Plants.DrawBush(scene, foot, 232 - row * 50 - aside * 22, Tint.Of(greens[row]));
            }
        }

        for (int i = 0; i < 34; i++) Plants.DrawBlossom(scene, middle + new Vector2(scene.Next(-185, 185), scene.Next(-140, 80)), scene.Next(8, 15));
    }

    /// <summary>Ribs run to the crown, rings lie level. The far ones show faintly through the glass.</summary>
    private static void DrawRibs(Scenery scene, Vector2 middle)
    {
        for (int i = 0; i < 16; i++)
        {
            // Turns run from 11 to 348.5. The first eight lie below 180, on the near side, and are
            // drawn thick and solid.
            float turn = i * 22.5f + 11;
            scene.Line(Frame.Fade(turn < 180 ? 1 : 0.3f), turn < 180 ? 6.5f : 4, [.. Enumerable.Range(0, 9).Select(k => On(middle, turn, k * 11.25f))]);
        }

        foreach (float rise in (float[])[0, 28, 56]) scene.Line(Frame, rise == 0 ? 11 : 6.5f, [.. Enumerable.Range(0, 13).Select(k => On(middle, k * 15, rise))]);
    }

    private static void DrawDoor(Scenery scene, Vector2 at)
    {
        scene.Box(at.X - 40, at.Y - 128, 80, 130, Frame, 36);
        scene.Gradient(Shape.Box(at.X - 30, at.Y - 118, 60, 120, 28), at.Y - 118, at.Y, Tint.Of("#5fb8a8"), Tint.Of("#3f9a90"));
        scene.Fill(Motifs.Flower(new Vector2(at.X, at.Y - 74), 15), Tint.Of("#ffd6e2"));
    }
}
