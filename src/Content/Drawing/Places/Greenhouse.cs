/*
 * Paints the same greenhouse twice, from within and from across the water, and hands each painter
 * to a Place as a delegate along with the same plant beds. Both painters work from back to front
 * on the given Scenery, so the order of calls decides what covers what: sky and sea come first,
 * and later shapes hide the feet of earlier ones. Nothing is kept between calls. The scene's hour
 * tints the paint, scene.Next varies sizes and positions, and the layout itself is fixed numbers
 * for a picture 1600 wide.
 */
namespace Velmo.Content.Drawing;

/// <summary>The floating greenhouse, from inside and out.</summary>
internal static class Greenhouse
{
    public static readonly Place Inside = new(DrawInside, new Vector2(1120, 190), DrawBeds);
    public static readonly Place Float = new(DrawFloat, new Vector2(300, 260), DrawBeds);

    /// <summary>
    /// A near of 1 adds no haze from the far hills, and lower values add up to 0.4 of it: 0.35
    /// gives 0.4 * 0.65 = 0.26. In dark hours the leaf colour first goes halfway to the hour's near
    /// tone.
    /// </summary>
    private static Tint Green(Scenery scene, float near) => Tint.Of("#5fb87c").Mix(
        scene.Hour.Near, scene.Hour.IsDark ? 0.5f : 0.12f).Mix(scene.Hour.Far, 0.4f * (1 - near));

    private static void DrawInside(Scenery scene)
    {
        const float Horizon = 600;
        Sky.Draw(scene, Horizon, 1, new Vector2(1120, 220));
        Sea.Draw(scene, Horizon, 860, 1120);
        DrawTables(scene);

        Tint iron = Tint.White.Mix(scene.Hour.Far, 0.25f);
        // The ribs lean towards x = 800 as they rise, which gives the roof its depth. The one at
        // -400 passes -256 at mid height and ends at 380, while the one at 800 stays upright.
        foreach (float x in new[] { -400f, 0, 400, 800, 1200, 1600 }) scene.Line(
            iron, 13, [new(x, 820), new(x + (800 - x) * 0.12f, 400), new(800 + (x - 800) * 0.35f, 0)]);
        // Ends lie at y + bow and the middle at y - bow, so the bars arch: the upper runs from 376
        // up to 284, the lower only from 584 to 536.
        foreach ((float y, float bow) in new[] { (330f, 46f), (560, 24) }) scene.Line(
            iron, 9, [new(-10, y + bow), new(800, y - bow), new(1610, y + bow)]);
        // Panes catch the light here and there.
        for (int i = 0; i < 7; i++)
        {
            float x = scene.Next(0, 1500), y = scene.Next(40, 460);
            scene.Fill(Shape.Polygon(new(x, y), new(x + 46, y), new(x - 52, y + 190), new(x - 98, y + 190)), Tint.White.Fade(0.2f));
        }
        for (int i = 0; i < 9; i++)
        {
            float x = i * 190 + scene.Next(-40, 40), length = scene.Next(120, 270);
            Plants.DrawFrond(
                scene, new Vector2(x, -20), new Vector2(x + scene.Next(-30, 30), length * 0.6f),
                new Vector2(x + scene.Next(-80, 80), length), 34, Green(scene, 0.6f));
        }
        foreach (float x in new[] { 130f, 1440 })
        {
            scene.Line(scene.Hour.Near, 4, [new(x - 52, 290), new(x, 60), new(x + 52, 290)]);
            // The plants go in before the pot, whose rim at 288 lies above their foot at 310 and
            // so hides it.
            Plants.DrawBed(scene, Green(scene, 0.8f), (new Vector2(x, 310), 150));
            scene.Pencil.Part(
                Shape.Pieces(
                    [new(x - 62, 288), new(x + 62, 288)],
                    [new(x + 62, 288), new(x + 36, 356), new(x, 368), new(x - 36, 356), new(x - 62, 288)]),
                Tint.Of("#d9805a").Mix(scene.Hour.Near, 0.2f), 12);
        }
        Ferry.DrawPlanks(scene, 856, Tint.Of("#d8b48a"));
    }

    /// <summary>Long tables of seedlings along the glass.</summary>
    private static void DrawTables(Scenery scene)
    {
        Tint wood = Tint.Of("#c9966a").Mix(scene.Hour.Near, 0.22f), clay = Tint.Of("#e08a64").Mix(scene.Hour.Near, 0.2f);
        scene.Box(0, 772, 1600, 90, scene.Hour.Near.Mix(scene.Hour.Far, 0.2f));
        // Bushes use the same x as the pots below, i * 116 - 10, so each grows out of its own pot.
        // Change the two formulas together.
        for (int i = 0; i < 15; i++) Plants.DrawBush(scene, new Vector2(i * 116 - 10, 728), scene.Next(110, 200), Green(scene, 0.3f));
        for (int i = 0; i < 22; i++) Plants.DrawBlossom(scene, new Vector2(scene.Next(0, 1600), scene.Next(590, 690)), scene.Next(11, 19));
        for (int i = 0; i < 15; i++)
        {
            float x = i * 116 - 10, wide = scene.Next(38, 50);
            scene.Pencil.Tone(
                Shape.Polygon(new(x - wide, 706), new(x + wide, 706), new(x + wide - 12, 768), new(x - wide + 12, 768)), clay, 9);
            scene.Box(x - wide - 5, 700, wide * 2 + 10, 15, clay.Light.Mix(clay, 0.6f), 5);
        }
        // Drawn after the pots, because the table top starts at 764 and has to cover their bottoms
        // at 768.
        scene.Box(-10, 764, 1620, 22, wood.Light.Mix(wood, 0.5f), 4);
        scene.Box(-10, 786, 1620, 10, wood.Shade);
        for (float x = 90; x < 1600; x += 290) scene.Box(x, 790, 24, 76, wood);
    }

    private static void DrawFloat(Scenery scene)
    {
        const float Horizon = 560;
        Sky.Draw(scene, Horizon, 1.2f, new Vector2(300, 300));
        Sky.DrawHills(scene, Horizon, 110, 0.1f);
        Houses.DrawRow(scene, 0, 420, Horizon + 3, 66, 0.3f);
        Sea.Draw(scene, Horizon, Scenery.Height, 300);
        Sea.DrawSailboat(scene, new Vector2(170, 640), 0.85f, scene.Hour.Sky[^1].Light);

        var middle = new Vector2(1130, 690);
        Tint glass = Tint.Of("#dff7ee").Mix(scene.Hour.Sky[1], 0.35f), iron = Tint.White.Mix(scene.Hour.Far, 0.12f);
        // The outline is kept because it serves three times: as the glass, as the limit for what
        // stands inside, and as the iron frame. It is 700 wide and 390 high, measured from the
        // middle of its foot.
        SkiaSharp.SKPath dome = Shape.Pieces([
            new(middle.X - 350, middle.Y), new(middle.X - 322, middle.Y - 180), new(middle.X - 190, middle.Y - 330),
            new(middle.X, middle.Y - 390), new(middle.X + 190, middle.Y - 330), new(middle.X + 322, middle.Y - 180),
            new(middle.X + 350, middle.Y)]);
        scene.Fill(dome, glass.Fade(0.72f));
        // Bushes and bars are drawn larger than the dome and rely on Within to end at its outline.
        // The cross bars, for instance, reach 360 to either side, though the dome is at most 350.
        scene.Pencil.Within(dome, () =>
        {
            // The limit is strict, so dawn with a Lit of exactly 0.3 gets no glow, while golden
            // with 0.35 does.
            if (scene.Hour.Lit > 0.3f) scene.Glow(middle - new Vector2(0, 110), 420, scene.Hour.Glow, 0.7f);
            for (int row = 0; row < 2; row++)
            {
                // The back row comes first with heights of 130 to 290. The front row is scaled by
                // 0.65, to about 85 to 189, and has less haze, so the back row still shows above
                // it.
                var bushes = new (Vector2, float)[8];
                for (int i = 0; i < bushes.Length; i++)
                    bushes[i] = (middle + new Vector2(-320 + i * 92, 8), scene.Next(130, 290) * (1 - row * 0.35f));
                Plants.DrawBed(scene, Green(scene, 0.35f + row * 0.3f), bushes);
            }
            foreach (float x in new[] { -220f, -75, 75, 220 }) scene.Line(
                iron, 10, [new(middle.X + x * 1.3f, middle.Y), new(middle.X + x * 1.1f, middle.Y - 210), new(middle.X, middle.Y - 394)]);
            foreach (float y in new[] { 130f, 255 }) scene.Line(
                iron, 8,
                [new(middle.X - 360, middle.Y - y + 18), new(middle.X, middle.Y - y - 8), new(middle.X + 360, middle.Y - y + 18)]);
        });
        // The frame follows the inside so that its stroke lies over the cut ends of the bars.
        scene.Pencil.Stroke(dome, iron, 14);
        scene.Fill(Motifs.Flower(middle - new Vector2(0, 420), 30), Tint.Of("#ff88aa"));
        DrawRaft(scene, middle);
        Ferry.DrawPlanks(scene, 880, Tint.Of("#d8b48a"));
    }

    /// <summary>What the greenhouse floats on, and what the water shows of it.</summary>
    private static void DrawRaft(Scenery scene, Vector2 middle)
    {
        Tint wood = Tint.Of("#d9a678").Mix(scene.Hour.Near, 0.2f), drum = Tint.Of("#5a86b8").Mix(scene.Hour.Near, 0.25f);
        scene.Fill(Shape.Oval(middle.X, middle.Y + 64, 440, 26), scene.Hour.Water[^1].Fade(0.55f));
        // Seven drums in steps of 118 span -402 to 402 around the middle. Their tops at 26
        // disappear behind the side of the deck, which is drawn later and reaches down to 36.
        for (int i = 0; i < 7; i++) scene.Pencil.Tone(Shape.Box(middle.X - 402 + i * 118, middle.Y + 26, 96, 38, 17), drum, 8);
        scene.Box(middle.X - 430, middle.Y - 4, 860, 16, wood.Light.Mix(wood, 0.5f), 5);
        scene.Box(middle.X - 424, middle.Y + 12, 848, 24, wood.Shade, 4);
        for (int i = 1; i < 14; i++) scene.Box(middle.X - 424 + i * 61, middle.Y + 12, 3, 24, wood.Line.Fade(0.5f));
        // Broken strips of reflection, each 5 lower and 0.02 fainter than the last. The sixteenth
        // still has 0.4 - 0.3 = 0.1; from a twenty-first on the value would drop to zero and
        // below.
        for (int i = 0; i < 16; i++)
        {
            float length = scene.Next(60, 260);
            scene.Box(
                middle.X + scene.Next(-420, 420) - length / 2, middle.Y + 56 + i * 5, length, 5,
                scene.Hour.Water[0].Light.Fade(0.4f - i * 0.02f), 2.5f);
        }
    }

    private static void DrawBeds(Scenery scene)
    {
        // Three plants stand at each edge, at -30, 75 and 180 and at 1290, 1440 and 1590, which
        // leaves the middle of the picture open.
        foreach ((float left, float step) in new[] { (-30f, 105f), (1290, 150) }) Plants.DrawBed(
            scene, Green(scene, 1), (new Vector2(left, 1030), scene.Next(200, 300)), (new Vector2(left + step, 1030), scene.Next(200, 280)),
            (new Vector2(left + step * 2, 1030), scene.Next(200, 300)));
    }
}
