/*
 * Paints one house on the side of a street, with Facade turning steps and heights into points on
 * the picture. DrawHouse lays the wall first, then its windows storey by storey, the ground floor,
 * and at last eaves, roof edge and corner. DrawWindow and DrawGroundFloor get the same Facade, so
 * their parts shrink with the wall. The near end, from, must be above 0, since Facade.At and the
 * sizes of glows and flowers divide by it.
 */
namespace Velmo.Content.Drawing;

/// <summary>Draws the houses along a street.</summary>
internal static class FacadePainter
{
    /// <summary>
    /// Heights in the units of Facade, before the division by distance. Two storeys make a wall of
    /// 300 + 470 + 60 = 830.
    /// </summary>
    private const float Storey = 235, Ground = 300;

    /// <param name="from">Steps from the viewer, as is <paramref name="to"/>.</param>
    /// <param name="awning">Over a shop; houses without one have a door.</param>
    public static void DrawHouse(Scenery scene, Facade side, float from, float to, int storeys, Tint wall, Tint? awning)
    {
        float tall = Ground + storeys * Storey + 60;
        scene.Gradient(side.Pane(from, to, 0, tall), side.End.Y - 400, side.End.Y + 300, wall, wall.Mix(scene.Hour.Far, 0.22f));
        scene.Fill(side.Pane(from, to, 0, 46), wall.Shade);
        scene.Fill(side.Pane(from, to, Ground - 14, Ground + 12, 8), wall.Light.Mix(wall, 0.5f));
        int columns = to - from > 0.5f ? 3 : 2;
        for (int storey = 0; storey < storeys; storey++)
        {
            // The windows share the length from 0.18 onwards, each filling 0.55 of its column.
            // With two columns they run from 0.18 to 0.41 and from 0.59 to 0.82.
            for (int i = 0; i < columns; i++) DrawWindow(
                scene, side, Along(0.18f + i * 0.82f / columns), Along(0.18f + (i + 0.55f) * 0.82f / columns),
                Ground + 52 + storey * Storey, wall);
        }
        DrawGroundFloor(scene, side, from, to, wall, awning);
        // From the street one sees the eaves from below, and the corner catches the light.
        scene.Fill(side.Ledge(from, to, tall, 62), wall.Shade.Shade);
        // The roof edge stands 62 out, like the outer edge of the eaves, so the two meet; change
        // both numbers together.
        scene.Fill(side.Pane(from, to, tall, tall + 26, 62), Houses.Roof(scene, wall).Shade);
        scene.Fill(side.Pane(from, float.Lerp(from, to, 0.03f), 0, tall), wall.Light.Mix(wall, 0.45f));

        float Along(float share) => float.Lerp(from, to, share);
    }

    private static void DrawWindow(Scenery scene, Facade side, float from, float to, float low, Tint wall)
    {
        const float Tall = 142;
        bool isLit = scene.Chance(scene.Hour.Lit);
        Tint pane = isLit ? scene.Hour.Glow : wall.Shade.Shade.Mix(scene.Hour.Sky[1], 0.3f), frame = wall.Light.Mix(wall, 0.4f);
        float wide = to - from;
        // The glow is laid before frame and pane, so it spreads over the wall only around them.
        // Its size falls with distance: 85 at two steps.
        if (isLit) scene.Glow(side.At((from + to) / 2, low + Tall / 2), 170 / from, scene.Hour.Glow, 0.35f);
        scene.Fill(side.Pane(from - wide * 0.1f, to + wide * 0.1f, low - 10, low + Tall + 12), frame);
        scene.Fill(side.Pane(from, to, low, low + Tall), pane);
        scene.Fill(side.Pane(from + wide * 0.46f, to - wide * 0.46f, low, low + Tall), frame);
        scene.Fill(side.Pane(from, to, low + Tall * 0.58f, low + Tall * 0.64f), frame);
        scene.Fill(side.Ledge(from - wide * 0.14f, to + wide * 0.14f, low - 6, 26), frame.Shade);
        if (!scene.Chance(0.6f)) return;
        for (int i = 0; i < 5; i++)
        {
            // Dividing by 4f spreads the five plants from one end of the window to the other; 16
            // outwards keeps them on the sill, which stands out 26.
            Vector2 at = side.At(float.Lerp(from, to, i / 4f), low + 12, 16);
            float size = 17 / from;
            scene.Fill(Shape.Oval(at.X, at.Y, size, size), Tint.Of("#4f9a6a").Mix(wall, 0.3f));
            scene.Fill(
                Shape.Oval(at.X, at.Y - size * 0.6f, size * 0.6f, size * 0.6f),
                Tint.Of(i % 2 == 0 ? "#ff7f8f" : "#ffd07a").Mix(wall, 0.2f));
        }
    }

    /// <summary>
    /// Without an awning the house gets a door and the method returns early; otherwise it gets a
    /// lit shop window with a striped awning over it.
    /// </summary>
    private static void DrawGroundFloor(Scenery scene, Facade side, float from, float to, Tint wall, Tint? awning)
    {
        float Along(float share) => float.Lerp(from, to, share);
        Tint light = scene.Hour.Lit > 0.2f ? scene.Hour.Glow : wall.Shade.Shade.Mix(scene.Hour.Sky[2], 0.35f);
        if (awning is not { } cloth)
        {
            scene.Fill(side.Pane(Along(0.36f), Along(0.64f), 0, 226), wall.Light.Mix(wall, 0.4f));
            scene.Fill(side.Pane(Along(0.4f), Along(0.6f), 0, 212), Tint.Of("#3f7f8a").Mix(scene.Hour.Near, 0.35f));
            scene.Fill(side.Pane(Along(0.43f), Along(0.57f), 140, 196), light);
            return;
        }
        scene.Fill(side.Pane(Along(0.12f), Along(0.88f), 40, 232), wall.Shade.Shade);
        scene.Fill(side.Pane(Along(0.15f), Along(0.85f), 54, 222), light);
        scene.Glow(side.At(Along(0.5f), 130), 300 / from, scene.Hour.Glow, scene.Hour.Lit * 0.7f);
        for (int i = 0; i < 8; i++)
        {
            Tint stripe = i % 2 == 0 ? cloth : Tint.White.Mix(wall, 0.25f);
            // Eight stripes of 0.105 join without gaps from 0.08 to 0.92. The cloth falls from 282
            // by 62 to 220, just where the hanging strip below it begins, also 105 out.
            scene.Fill(side.Ledge(Along(0.08f + i * 0.105f), Along(0.185f + i * 0.105f), 282, 105, 62), stripe);
            scene.Fill(side.Pane(Along(0.08f + i * 0.105f), Along(0.185f + i * 0.105f), 196, 220, 105), stripe.Shade);
        }
    }
}
