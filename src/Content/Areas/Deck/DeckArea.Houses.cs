/*
 * Paints the ship's buildings from back to front: the sides at stern and bow, then the saloon and
 * the bridge, each with a smaller house on top of a wider one. PaintHouses fixes the order and the
 * places; ShipHouse draws walls, openings and rails, and the other methods add what only one house
 * has. Whatever sits on a wall has to come after that wall's Draw, which would otherwise paint
 * over it. Panes, hatch and lamps go both to the scene and to the LightBook, so their shapes must
 * agree in the two.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Deck;

/// <content>The saloon aft, the bridge forward, stern and bow.</content>
internal static partial class DeckArea
{
    private static void PaintHouses(Scenery scene, LightBook lights)
    {
        PaintBulwark(scene, -20, 330, 560, 640);
        scene.Pencil.Tone(Shape.Box(50, 344, 11, 250, 5), Tint.Of("#e8b98a"), 4);
        scene.Fill(Shape.Oval(55, 342, 10, 10), Tint.Of("#ffd166"));
        PaintBulwark(scene, 3020, 3620, 640, 520);
        // The upper house ends at 452 and its wall runs 20 further, while the saloon starts at
        // 440. Drawing the saloon second hides that lower end.
        ShipHouse upper = new(scene, lights, 480, 600, 214, 452, Teal), saloon = new(scene, lights, 290, 920, 440, Floor, Teal);
        upper.Draw();
        upper.DrawPortholes(266, 6, 30);
        upper.DrawRail(360, 780, 452);
        saloon.Draw();
        saloon.DrawWindows(660, 2, 82);
        saloon.DrawDoor(905);
        saloon.DrawWindows(968, 2, 92);
        saloon.DrawRail(296, 908, 440);
        PaintGalley(scene, lights);
        PaintStairs(scene, 1212);

        ShipHouse bridge = new(scene, lights, 2500, 480, 186, 446, Rose), cabins = new(scene, lights, 2430, 600, 436, Floor, Rose);
        bridge.Draw();
        PaintBridgeWindows(scene, lights);
        cabins.Draw();
        cabins.DrawDoor(2560);
        // Starts at 2618, right of the door, with a step of (3030 - 2618) / 4 = 103. The fourth
        // place stays empty, and PaintName hangs the life ring there.
        cabins.DrawPortholes(572, 4, 33, 2618);
        cabins.DrawRail(2436, 588, 436);
        PaintName(scene, lights);
    }

    /// <summary>The ship's side where it rises towards its ends.</summary>
    private static void PaintBulwark(Scenery scene, float from, float to, float fromTop, float toTop)
    {
        // The middle point takes 0.62 of the way in height instead of half, which bends the edge:
        // 609.6 rather than 600 at the stern. The wooden rail below repeats the same three points,
        // so change both together.
        SKPath side = Shape.Pieces([new(from, fromTop), new((from + to) / 2, float.Lerp(fromTop, toTop, 0.62f)), new(to, toTop)], [new(to, toTop), new(to, Floor + 14), new(from, Floor + 14)]);
        scene.Gradient(side, 540, Floor, Enamel, Tint.Of("#e4def0"));
        scene.Pencil.Within(side, () =>
        {
            scene.Box(from, Floor - 30, to - from, 10, Teal);
            // The joints run from 500 to 770 whatever the slope; Within cuts them to the side's
            // outline.
            for (float x = from + 40; x < to; x += 108) scene.Box(x, 500, 5, 270, Tint.Of("#c9c4de").Fade(0.7f));
        });
        scene.Line(Tint.Of("#d9a070"), 15, new(from, fromTop), new((from + to) / 2, float.Lerp(fromTop, toTop, 0.62f)), new(to, toTop));
    }

    /// <summary>A hatch in the saloon's wall, where the cook hands out soup.</summary>
    private static void PaintGalley(Scenery scene, LightBook lights)
    {
        const float Left = 378, High = 500, Wide = 244;
        scene.Box(Left - 10, High - 10, Wide + 20, 130, Tint.Of("#d9a070"), 8);
        SKPath hatch = Shape.Box(Left, High, Wide, 112, 4);
        scene.Gradient(hatch, High, High + 112, Tint.Of("#6a5f8e"), Tint.Of("#c99a8a"));
        lights.Hide(Shape.Box(Left - 10, High - 10, Wide + 20, 130, 8));
        lights.Add(hatch, Tint.Of("#ffb45e"), 0.1f, 36, 0.55f);
        scene.Pencil.Within(hatch, () =>
        {
            scene.Box(Left, High + 44, Wide, 5, Tint.Of("#e8c49a"));
            string[] jars = ["#ff8fa8", "#ffd166", "#7fd0c0", "#ffffff", "#ffa36a"];
            // Top and height change by the same amount, so the jars differ in size but all stand
            // on the shelf at High + 44: 20 + 24, 24 + 20 and 28 + 16.
            for (int i = 0; i < 10; i++) scene.Box(Left + 12 + i * 23, High + 20 + i % 3 * 4, 15, 24 - i % 3 * 4, Tint.Of(jars[i % 5]), 4);
            // Pans and a ladle.
            for (int i = 0; i < 4; i++)
            {
                scene.Line(Iron, 4, new(Left + 40 + i * 52, High + 50), new(Left + 40 + i * 52, High + 66));
                scene.Fill(Shape.Oval(Left + 40 + i * 52, High + 78, 17 - i * 2, 14 - i * 2), Tint.Of(i % 2 == 0 ? "#e8935a" : "#a9a4cc"));
            }
        });
        scene.Box(Left - 18, High + 108, Wide + 36, 16, Tint.Of("#f0c49a"), 4);
        foreach (float x in (float[])[36, 92, 180]) scene.Pencil.Tone(Shape.Polygon(new(Left + x, High + 92), new(Left + x + 34, High + 92), new(Left + x + 27, High + 109), new(Left + x + 7, High + 109)), Enamel, 3);
        for (int i = 0; i < 9; i++)
        {
            Tint colour = i % 2 == 0 ? Rose : Enamel;
            // The strips of the awning are 30 wide and edge to edge at the top. Below they are 34
            // wide at steps of 30.6, so each overlaps the one before by 3.4 and the awning flares.
            scene.Fill(Shape.Polygon(new(Left - 14 + i * 30, High - 14), new(Left + 16 + i * 30, High - 14), new(Left + 18 + i * 30.6f, High + 24), new(Left - 16 + i * 30.6f, High + 24)), colour);
            scene.Fill(Shape.Oval(Left + 1 + i * 30.6f, High + 24, 15.6f, 9), colour.Shade.Mix(colour, 0.4f));
        }
    }

    private static void PaintStairs(Scenery scene, float x)
    {
        const int Steps = 13;
        for (int i = 0; i < Steps; i++)
        {
            // Each step goes 24 down and 11 to the right. Thirteen of them lead from 446 to 758,
            // about the level of Floor, so Steps depends on the height of the saloon's deck.
            float y = 446 + i * 24, left = x + i * 11;
            scene.Box(left, y, 72, 7, Tint.Of("#d9a070"), 2);
            scene.Box(left, y + 7, 72, 4, Iron.Fade(0.4f));
        }

        foreach (float side in (float[])[0, 72])
        {
            scene.Line(Enamel, 9, new(x + side, 442), new(x + side + Steps * 11, 442 + Steps * 24));
            scene.Line(Enamel, 6, new(x + side, 380), new(x + side + Steps * 11 - 6, 380 + Steps * 24));
            // Posts are three steps apart, 33 across and 72 down, which keeps them on the slope of
            // the handrail.
            for (int i = 0; i < 5; i++) scene.Box(x + side + i * 33 - 2, 380 + i * 72, 5, 64, Enamel);
        }
    }

    /// <summary>Large panes that lean forward. Somebody is at the wheel.</summary>
    private static void PaintBridgeWindows(Scenery scene, LightBook lights)
    {
        for (int i = 0; i < 5; i++)
        {
            float x = 2526 + i * 88;
            // The top edge is shifted 6 to the right of the bottom one, which makes the lean.
            SKPath pane = Shape.Polygon(new(x + 6, 246), new(x + 78, 246), new(x + 72, 346), new(x, 346));
            scene.Pencil.Stroke(pane, Navy, 9);
            scene.Gradient(pane, 246, 346, Tint.Of("#5f7fbe"), Tint.Of("#c4e4f6"));
            scene.Pencil.Within(pane, () => scene.Fill(Shape.Polygon(new(x + 44, 240), new(x + 64, 240), new(x + 30, 350), new(x + 10, 350)), Tint.White.Fade(0.34f)));
            lights.Add(pane, Tint.Of("#ffc98a"), 0.16f + 0.01f * i, 26, 0.72f);
        }

        SKPath head = Shape.Oval(2742, 290, 15, 17), cap = Shape.Box(2724, 268, 38, 12, 5), body = Shape.Box(2718, 306, 48, 42, 14);
        foreach (SKPath shape in (SKPath[])[head, cap, body]) scene.Fill(shape, Navy.Shade.Fade(0.8f));
        scene.Pencil.Stroke(Shape.Oval(2786, 330, 25, 25), Tint.Of("#a9705a"), 6);
        // The figure is given to the lights as well as to the scene, after the panes have been
        // added. Difference turns the wheel into a ring from 15 to 22; a whole oval would cover
        // its middle too.
        lights.Cover(head, cap, body, Shape.Oval(2786, 330, 22, 22).Op(Shape.Oval(2786, 330, 15, 15), SKPathOp.Difference));
    }

    /// <summary>A life ring with the ship's sign, and two lamps beside it.</summary>
    private static void PaintName(Scenery scene, LightBook lights)
    {
        var at = new Vector2(2966, 596);
        scene.Pencil.Stroke(Shape.Oval(at.X, at.Y, 44, 44), Enamel, 25);
        for (int i = 0; i < 4; i++) scene.Pencil.Stroke(Shape.Arc(at, 44, i * 90 + 20, 42), Rose, 25);
        scene.Fill(Motifs.NoteHead(at, 17), Navy);
        // One lamp hangs on the cabins and two on the saloon, so this runs when both walls are
        // painted.
        foreach (float x in (float[])[2495, 1060, 345])
        {
            SKPath lamp = Shape.Oval(x, 478, 15, 19);
            scene.Box(x - 12, 452, 24, 12, Iron, 4);
            scene.Fill(lamp, Tint.Of("#fff2cf"));
            scene.Pencil.Stroke(lamp, Iron, 3);
            lights.Add(lamp, Tint.Of("#ffd28a"), 0.13f, 36, 1);
        }
    }
}
