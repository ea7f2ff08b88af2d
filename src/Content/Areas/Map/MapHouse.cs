/*
 * Draws one house in a slanted view, with the left end of its front wall near the origin. Chance
 * fixes its size and what it carries when it is made, so Draw itself throws no dice. All points go
 * through P, which turns length, depth and height into the picture. Draw lays shadow, walls,
 * windows, roof and dormer over each other in this order and enters the panes in the light book on
 * the way.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Map;

/// <summary>A house seen from above: two walls, one slope of its roof, one gable. Its size and what sits on its roof are chance.</summary>
internal sealed class MapHouse(Scenery scene, Tint wall, Tint roof)
{
    private const float Across = 0.88f, Down = 0.44f, Slope = 0.62f;

    /// <summary>
    /// Initializers run from top to bottom, so these three use the scene's chance before Wide, Deep
    /// and High do. Another order would hand the same throws to other features.
    /// </summary>
    private readonly bool hasChimney = scene.Chance(0.6f), hasDormer = scene.Chance(0.3f), hasDoor = scene.Chance(0.7f);

    public float Wide { get; init; } = scene.Next(33, 46);

    public float Deep { get; init; } = scene.Next(26, 33);

    public float High { get; init; } = scene.Next(30, 58);

    public void Draw(LightBook lights)
    {
        // The ridge runs over half the depth. Its rise is a share of the whole depth: a Deep of 30
        // lifts it by 18.6 above the walls.
        float ridge = High + Deep * Slope, middle = Deep / 2;
        scene.Fill(Shape.Polygon(P(0, Deep, 0), P(Wide, Deep, 0), P(Wide, 0, 0), P(Wide + 16, 0, 0), P(Wide + 18, Deep + 5, 0), P(6, Deep + 8, 0)), Tint.Of("#4a4f8a").Fade(0.25f));
        scene.Fill(Shape.Polygon(P(0, Deep, 0), P(Wide, Deep, 0), P(Wide, Deep, High), P(0, Deep, High)), wall);
        scene.Fill(Shape.Polygon(P(Wide, Deep, 0), P(Wide, 0, 0), P(Wide, 0, High), P(Wide, middle, ridge), P(Wide, Deep, High)), wall.Shade.Mix(wall, 0.35f));
        // The outline of walls and front slope is hidden before the house adds its own panes.
        // Lights of houses behind it are so covered, while its own come later and remain.
        lights.Hide(Shape.Polygon(P(0, Deep, 0), P(Wide, Deep, 0), P(Wide, 0, 0), P(Wide, 0, High), P(Wide, middle, ridge), P(0, middle, ridge), P(0, Deep, High)));
        DrawWindows(lights);
        DrawRoof(ridge);
        if (hasDormer) DrawDormer(lights, ridge);
    }

    /// <summary>
    /// Length goes right and down, depth left and down, height straight up. P(40, 30, 50) gives 8.8
    /// across and 30.8 - 50 = -19.2 down.
    /// </summary>
    private static Vector2 P(float x, float y, float z) => new((x - y) * Across, (x + y) * Down - z);

    private void DrawRoof(float ridge)
    {
        float middle = Deep / 2;
        // The slope juts out 3 at the sides and 4 at the front, and its lower edge hangs 4 below
        // the wall's top, so no gap shows between them.
        scene.Fill(Shape.Polygon(P(-3, Deep + 4, High - 4), P(Wide + 3, Deep + 4, High - 4), P(Wide + 3, middle, ridge + 1), P(-3, middle, ridge + 1)), roof);
        for (int row = 1; row < 4; row++)
        {
            float t = row / 4f, y = float.Lerp(Deep + 4, middle, t), z = float.Lerp(High - 4, ridge + 1, t);
            scene.Line(roof.Shade.Fade(0.5f), 1.3f, P(-3, y, z), P(Wide + 3, y, z));
        }

        // A band along the gable: its lower edge climbs to the ridge and down again, then the
        // upper edge leads back. It is 4 thick at the eaves and 6 at the ridge.
        scene.Fill(
            Shape.Polygon(P(Wide + 3, Deep + 4, High - 4), P(Wide + 3, middle, ridge + 1), P(Wide + 3, -4, High - 4), P(Wide + 3, -4, High), P(Wide + 3, middle, ridge + 7), P(Wide + 3, Deep + 4, High)),
            roof.Shade);
        scene.Line(roof.Light, 2.6f, P(-3, middle, ridge + 1), P(Wide + 3, middle, ridge + 1));
        if (!hasChimney) return;
        Vector2 foot = P(Wide * 0.26f, middle, ridge);
        scene.Box(foot.X - 4, foot.Y - 13, 8, 15, wall.Shade, 1);
        scene.Box(foot.X - 5.5f, foot.Y - 15, 11, 4, roof.Shade, 1);
    }

    private void DrawWindows(LightBook lights)
    {
        // Chance gives at most 46, so a third column appears only when Wide is set by the maker of
        // the house.
        int columns = Wide > 50 ? 3 : 2;
        // Rows start at 10, 31, 52 and so on. A house 30 high gets one row, one 58 high gets two.
        // A pane is 13 high, so the limit of 15 keeps its top under the roof.
        for (float z = 10; z < High - 15; z += 21)
        {
            for (int i = 0; i < columns; i++)
            {
                // With Wide 40 and two columns the panes run from 4.8 to 14.8 and from 24.8 to
                // 34.8.
                float from = Wide * (i + 0.24f) / columns, to = from + Wide * 0.5f / columns;
                // The first row starts at exactly 10, so the comparison holds there. The door
                // replaces its first pane, reaches the ground and gives no light.
                if (z == 10 && i == 0 && hasDoor) scene.Fill(Shape.Polygon(P(from, Deep, 0), P(to, Deep, 0), P(to, Deep, 17), P(from, Deep, 17)), roof.Shade);
                else Pane(Shape.Polygon(P(from, Deep, z), P(to, Deep, z), P(to, Deep, z + 13), P(from, Deep, z + 13)));
            }
        }

        // The pane in the gable hangs 20 below the wall's top, but in houses up to 40 it sits at
        // 12, so that it does not sink towards the ground.
        float side = High > 40 ? High - 20 : 12;
        Pane(Shape.Polygon(P(Wide, Deep * 0.64f, side), P(Wide, Deep * 0.36f, side), P(Wide, Deep * 0.36f, side + 13), P(Wide, Deep * 0.64f, side + 13)));

        // Glass and light take the same path, so a pane that is moved keeps its light.
        void Pane(SKPath pane)
        {
            scene.Fill(pane, Tint.Of("#7f93c4"));
            lights.Add(pane, null, null, 5, 1);
        }
    }

    private void DrawDormer(LightBook lights, float ridge)
    {
        // The ridge lies at half the depth, so 0.8 is on the front slope, with the foot set 0.3 of
        // the way from the wall's top to the ridge.
        float y = Deep * 0.8f, z = float.Lerp(High, ridge, 0.3f), x = Wide * 0.64f;
        scene.Fill(Shape.Polygon(P(x - 6, y, z - 3), P(x + 6, y, z - 3), P(x + 6, y, z + 9), P(x, y, z + 16), P(x - 6, y, z + 9)), wall.Light);
        SKPath pane = Shape.Polygon(P(x - 3, y, z), P(x + 3, y, z), P(x + 3, y, z + 8), P(x - 3, y, z + 8));
        scene.Fill(pane, Tint.Of("#7f93c4"));
        scene.Line(roof.Shade, 2.6f, P(x - 8, y, z + 8), P(x, y, z + 17), P(x + 8, y, z + 8));
        lights.Add(pane, null, null, 4, 1);
    }
}
