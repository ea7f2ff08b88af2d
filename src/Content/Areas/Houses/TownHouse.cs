using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>Paints a house that one walks past: a pastel front with shutters, flowers, awnings and lights behind the panes.</summary>
internal sealed partial class TownHouse
{
    private const float GroundHeight = 226, StoreyHeight = 158, Cornice = 22;

    private static readonly Tint Iron = Tint.Of("#4c4a7a");

    private readonly Scenery scene;
    private readonly LightBook lights;
    private readonly HousePlan plan;
    private readonly Tint wall, roof, accent;
    private readonly float x, width, middle, top, foot;

    private TownHouse(Scenery scene, LightBook lights, HousePlan plan, float foot)
    {
        (this.scene, this.lights, this.plan, this.foot) = (scene, lights, plan, foot);
        (wall, roof, accent) = (plan.WallColour, plan.RoofColour, plan.AccentColour);
        (x, width, middle) = (plan.X, plan.Width, plan.X + plan.Width / 2);
        top = foot - GroundHeight - plan.Storeys * StoreyHeight - Cornice;
    }

    public static void Draw(Scenery scene, LightBook lights, HousePlan plan, float foot) => new TownHouse(scene, lights, plan, foot).Draw();

    private void Draw()
    {
        DrawChimney(x + width * 0.76f, top - 96);
        DrawGable();
        DrawFront();
        for (int storey = 0; storey < plan.Storeys; storey++) DrawStorey(storey);
        DrawGroundFloor();
    }

    private void DrawFront()
    {
        scene.Gradient(Shape.Box(x, top, width, foot - top), top, foot, wall.Light.Mix(wall, 0.55f), wall, wall.Mix(wall.Shade, 0.35f));
        for (int i = 0; i < 7; i++) DrawBricks(x + scene.Next(10, width - 70), scene.Next(top + 40, foot - 260));
        // The sun stands on the left: that edge shines, the other one is turned away.
        float turned = x + width * 0.86f;
        scene.GradientAcross(Shape.Box(turned, top, width * 0.14f, foot - top), turned, x + width, wall.Shade.Fade(0), wall.Shade.Fade(0.75f));
        scene.Box(x, top, 5, foot - top, wall.Light.Fade(0.9f));
        scene.Box(x - 7, top - 6, width + 14, 15, wall.Light.Mix(wall, 0.35f), 4);
        scene.Gradient(Shape.Box(x, top + 9, width, 34), top + 9, top + 43, wall.Shade.Mix(wall, 0.1f), wall);
    }

    /// <summary>A few stones that show where plaster has come off.</summary>
    private void DrawBricks(float left, float high)
    {
        for (int row = 0; row < 3; row++)
        {
            for (int i = 0; i < 3 - row % 2; i++)
                if (scene.Chance(0.75f)) scene.Box(left + i * 22 + row % 2 * 11, high + row * 11, 19, 8, wall.Shade.Fade(0.3f), 2);
        }
    }

    private void DrawStorey(int storey)
    {
        int columns = width > 250 ? 3 : 2;
        float sill = foot - GroundHeight - storey * StoreyHeight - 38, step = width / columns;
        bool hasBalcony = storey == 0 && scene.Chance(0.4f) && columns == 3;
        for (int i = 0; i < columns; i++)
        {
            bool isDoor = hasBalcony && i == 1;
            DrawWindow(x + step * (i + 0.5f), sill + (isDoor ? 16 : 0), 48, isDoor ? 108 : 88, isArched: storey % 2 == 1, hasShutters: !isDoor);
        }

        if (hasBalcony) DrawBalcony(sill + 16);
    }

    private void DrawBalcony(float floor)
    {
        const int Bars = 13, Rings = 5;
        scene.Box(middle - 74, floor, 148, 11, Tint.Of("#f2e6de"), 3);
        scene.Box(middle - 70, floor + 11, 140, 8, Iron.Fade(0.22f), 3);
        for (int i = 0; i < Bars; i++) DrawBefore(Shape.Box(middle - 68 + i * 11, floor - 46, 3.4f, 46), Iron);
        DrawBefore(Shape.Box(middle - 72, floor - 50, 144, 6, 3), Iron);
        for (int i = 0; i < Rings; i++) scene.Pencil.Stroke(Shape.Oval(middle - 48 + i * 24, floor - 24, 8, 8), accent, 3.4f);
    }

    /// <summary>Something that stands dark before lit windows.</summary>
    private void DrawBefore(SKPath shape, SKColor colour)
    {
        scene.Fill(shape, colour);
        lights.Cover(shape);
    }
}
