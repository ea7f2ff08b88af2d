/*
 * Fills a stretch of ground with houses side by side, each with its own random width, height, roof
 * and windows. A row hands every house to one painter, which lays down the wall first, then the
 * roof and the windows, all measured as shares of the house's width so that they scale with
 * distance. The wall colour chosen there is passed on, and roof, chimney and window tones are
 * derived from it. The hour of the scene decides how hazy the walls are and how many windows glow.
 */
namespace Velmo.Content.Drawing;

/// <summary>Draws rows of houses: a lit front, a side in the shade, a roof of its own, and haze about their feet.</summary>
internal static class Houses
{
    private static readonly Tint Brick = Tint.Of("#e8705a"), Plaster = Tint.Of("#ffd9b0");

    /// <param name="near">0 for houses at the horizon, 1 for the closest.</param>
    public static void DrawRow(Scenery scene, float from, float to, float foot, float height, float near)
    {
        // The step is the random width of the house just drawn, so the last one may stick out past
        // to. The height must be above zero, or x would never advance.
        for (float x = from; x < to;)
        {
            float width = height * scene.Next(0.44f, 0.8f);
            DrawOne(scene, x, foot, width, height * scene.Next(0.6f, 1.1f), near);
            x += width;
        }
    }

    public static Tint Roof(Scenery scene, Tint wall) => wall.Shade.Mix(Brick, scene.Hour.IsDark ? 0.1f : 0.24f);

    /// <summary>The colour of the next window: some are lit, in more than one warmth.</summary>
    public static Tint Window(Scenery scene, Tint wall) =>
        scene.Chance(scene.Hour.Lit)
            ? scene.Hour.Glow.Mix(Tint.Of("#ff9a5a"), scene.Next(0, 0.35f))
            : wall.Shade.Mix(scene.Hour.Near, 0.3f);

    private static void DrawOne(Scenery scene, float x, float foot, float width, float tall, float near)
    {
        float top = foot - tall;
        Tint wall = scene.Hour.Layer(near)
            .Mix(Plaster, scene.Next(0, scene.Hour.IsDark ? 0.07f : 0.2f))
            .Mix(scene.Hour.Near, scene.Next(0, 0.1f));
        // One unit of extra width closes the seam to the next house, and 4 of extra height reach
        // below the foot, for whatever is drawn in front to cover.
        scene.Gradient(Shape.Box(x, top, width + 1, tall + 4), top, foot, wall, wall.Mix(scene.Hour.Far, 0.42f));
        scene.Box(x, top, width * 0.2f, tall + 4, wall.Shade.Fade(0.5f));
        DrawRoof(scene, x, top, width, wall);
        // Windows keep to the right four fifths, since the left fifth was just painted as the
        // shaded side.
        DrawWindows(scene, x + width * 0.2f, top, width * 0.8f, tall, wall);
    }

    private static void DrawRoof(Scenery scene, float x, float top, float width, Tint wall)
    {
        Tint roof = Roof(scene, wall);
        float middle = x + width / 2, eave = width * 0.06f, high = width * scene.Next(0.34f, 0.5f);
        // The cast cuts off the fraction, so the result is 0 to 3, and 3 falls to the default. An
        // upper limit of 3.99 keeps 4 out of reach.
        switch ((int)scene.Next(0, 3.99f))
        {
            case 0:
                // The gable looks at us: its wall goes up between two slopes.
                scene.Fill(Shape.Polygon(new(x, top + 1), new(middle, top - high), new(x + width, top + 1)), wall);
                scene.Line(roof, width * 0.09f, new(x - eave, top + eave), new(middle, top - high));
                scene.Line(roof.Light.Mix(roof, 0.7f), width * 0.09f, new(middle, top - high), new(x + width + eave, top + eave));
                scene.Fill(Shape.Oval(middle, top - high * 0.36f, width * 0.08f, width * 0.1f), Window(scene, wall));
                break;
            case 1:
                // The chimney goes first so that the roof hides its foot. With a width of 100 and
                // a high of 40 it spans 46 to 16 above the wall, and the roof, 32 high, leaves 14
                // of it showing.
                DrawChimney(scene, x + width * 0.68f, top - high * 1.15f, width, wall);
                DrawHip(scene, x, top, width, high * 0.8f, roof);
                break;
            case 2:
                DrawHip(scene, x, top, width, high, roof);
                scene.Box(
                    middle - width * 0.11f, top - high * 0.72f, width * 0.22f, high * 0.55f, wall.Light.Mix(wall, 0.75f), width * 0.1f);
                scene.Box(middle - width * 0.06f, top - high * 0.56f, width * 0.12f, high * 0.34f, Window(scene, wall));
                break;
            default:
                // This flat roof has no slope to hide the chimney's foot, so the ledge drawn next
                // covers it.
                DrawChimney(scene, x + width * 0.3f, top - width * 0.26f, width, wall);
                scene.Box(x - eave / 2, top - width * 0.07f, width + eave, width * 0.1f, wall.Light.Mix(wall, 0.6f), 2);
                scene.Line(wall.Shade, width * 0.018f, new(x + width * 0.74f, top), new(x + width * 0.74f, top - width * 0.4f));
                break;
        }
    }

    private static void DrawHip(Scenery scene, float x, float top, float width, float high, Tint roof)
    {
        float eave = width * 0.06f;
        scene.Fill(
            Shape.Polygon(
                new(x - eave, top + 2), new(x + width * 0.2f, top - high), new(x + width * 0.8f, top - high),
                new(x + width + eave, top + 2)), roof);
        // The left slope is painted over in shade up to 0.2 of the width, in line with the shaded
        // side of the wall beneath.
        scene.Fill(Shape.Polygon(new(x - eave, top + 2), new(x + width * 0.2f, top - high), new(x + width * 0.2f, top + 2)), roof.Shade);
        scene.Box(x - eave, top - 1, width + 2 * eave, width * 0.035f, roof.Light.Mix(roof, 0.6f));
    }

    private static void DrawChimney(Scenery scene, float x, float top, float width, Tint wall)
    {
        scene.Box(x, top, width * 0.13f, width * 0.3f, wall.Shade);
        scene.Box(x - width * 0.02f, top, width * 0.17f, width * 0.05f, wall.Shade.Shade, 1);
    }

    private static void DrawWindows(Scenery scene, float x, float top, float width, float tall, Tint wall)
    {
        int columns = width > 90 ? 3 : 2;
        // A window takes 0.36 of its column. A width of 60 gives two columns of 30 and a size of
        // 10.8, too small for bars and sills.
        float step = width / columns, size = step * 0.36f;
        // The first row starts 0.42 of a step below the roof. A row is drawn only if more than 1.5
        // sizes remain above the foot, so a window 1.45 sizes tall always fits.
        for (float y = top + step * 0.42f; y < top + tall - size * 1.5f; y += step * 0.98f)
        {
            for (int i = 0; i < columns; i++)
            {
                // About one window in ten is left out, which breaks up the grid.
                if (!scene.Chance(0.9f)) continue;
                float left = x + step * (0.3f + i);
                scene.Box(left, y, size, size * 1.45f, Window(scene, wall), size * 0.16f);
                if (size < 13) continue;
                // Close enough to see bars and sills.
                scene.Box(left + size * 0.44f, y, size * 0.12f, size * 1.45f, wall.Fade(0.8f));
                scene.Box(left - size * 0.14f, y + size * 1.45f, size * 1.28f, size * 0.18f, wall.Light.Mix(wall, 0.6f), 2);
            }
        }
    }
}
