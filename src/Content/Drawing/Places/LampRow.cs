/*
 * Paints a street that runs away from the viewer to a single point, between two rows of house
 * fronts. The distant town is drawn first, then the paving over its feet, then the fronts from far
 * to near, and the lamps last. Distances count as divisors: a larger number lies farther off and
 * closer to the end point.
 */
namespace Velmo.Content.Drawing;

/// <summary>The street of the lamplighters.</summary>
internal static class LampRow
{
    public static readonly Place Street = new(DrawStreet, new Vector2(1190, 250), null);

    private static void DrawStreet(Scenery scene)
    {
        var end = new Vector2(800, 610);
        Sky.Draw(scene, 640, 0.8f, new Vector2(760, 210));
        Sky.DrawHills(scene, 640, 150, 0.1f);
        Houses.DrawRow(scene, 560, 1060, 668, 110, 0.3f);
        Town.DrawClockTower(scene, new Vector2(880, 672), 1.05f, 0.4f);
        DrawCobbles(scene, end);
        string[] plaster = ["#ffb98a", "#ffe0a8", "#f79aa0", "#a8d8c8", "#ffd0b8"];
        float[] corners = [0.8f, 1.22f, 1.7f, 2.35f, 3.2f, 4.4f];
        foreach (int way in new[] { -1, 1 })
        {
            var side = new Facade(end, way, 690, 400);
            // Starts at the farthest pair of corners, 3.2 and 4.4, so that nearer houses cover
            // those behind. Length - 2 is the last index that still has a corner after it.
            for (int i = corners.Length - 2; i >= 0; i--)
            {
                // Farther walls take more of the distant tone, from 0.56 at i = 0 down to 0.28 at
                // i = 4. Adding 5 keeps the plaster index from going negative when way is -1.
                Tint wall = scene.Hour.Layer(0.56f - i * 0.07f).Mix(
                    Tint.Of(plaster[(i * 2 + way + 5) % 5]), scene.Hour.IsDark ? 0.2f : 0.58f);
                // The lamp stands on the right and shines on the left.
                FacadePainter.DrawHouse(
                    scene, side, corners[i], corners[i + 1], 2 + (i + way + 1) % 2, way < 0 ? wall : wall.Shade,
                    (i + way) % 2 == 0 ? Tint.Of(i == 1 ? "#2fa8a0" : "#ee6680").Mix(scene.Hour.Near, 0.3f) : null);
            }
        }
        Town.DrawLamp(scene, new Vector2(596, 740), 0.85f);
        Ferry.DrawLights(scene, new Vector2(270, 215), new Vector2(1330, 190), 110, 10);
        Town.DrawLamp(scene, new Vector2(1190, 880), 2.05f);
        if (scene.Hour.Lit > 0.3f) scene.Glow(new Vector2(1190, 900), 330, scene.Hour.Glow, 0.5f);
    }

    /// <summary>Rows of stones that grow towards the viewer.</summary>
    private static void DrawCobbles(Scenery scene, Vector2 end)
    {
        Tint stone = scene.Hour.Layer(0.8f).Mix(Tint.Of("#ffc8a0"), 0.12f);
        scene.Gradient(Shape.Box(0, 668, 1600, 320), 668, 986, stone.Mix(scene.Hour.Far, 0.35f), stone, stone.Shade);
        // Each pass divides by a smaller distance, so width, height and drop below the end point
        // grow together. At 6 a stone is 16 wide and its row lies at about 677; at 2 it would be
        // 48 wide at 810.
        for (float away = 6; away > 0.95f; away *= 0.9f)
        {
            float wide = 96 / away, tall = 34 / away, y = end.Y + 400 / away;
            // A random shift of up to half a stone keeps the joints of neighbouring rows from
            // lining up.
            float from = end.X - 9.5f * wide + scene.Next(-0.5f, 0.5f) * wide;
            for (int i = 0; i < 20; i++)
            {
                Tint colour = scene.Chance(0.5f) ? stone.Light : stone.Line;
                scene.Box(from + i * wide, y, wide * 0.9f, tall, colour.Fade(scene.Next(0.05f, 0.2f)), tall * 0.45f);
            }
        }
    }
}
