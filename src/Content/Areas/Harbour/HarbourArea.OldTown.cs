/*
 * Paints a hillside town from the top row down, so that each row covers the feet of the one above.
 * PaintOldTown lays the hill, then for each row its trees, the clock tower if it is due, and the
 * houses through PaintTownRow, which ends with a veil of haze. Rocks close the lower right end.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Harbour;

/// <content>The old town: rows of houses on a hill, one above the other, and a tower among them.</content>
internal static partial class HarbourArea
{
    /// <summary>
    /// The tower is painted just before the row with this index, so rows 0 to 4 lie behind it and
    /// rows 5 and 6 in front.
    /// </summary>
    private const int TreesInRow = 16, TowerRow = 5;
    private const float TowerSize = 0.84f;

    private static readonly string[] TownWalls = ["#ffd9b3", "#f9bda4", "#fff0d6", "#c9e6da", "#f7c9d4", "#ffe0a0", "#d6cdf0", "#bcd9f2"];
    private static readonly string[] TownRoofs = ["#d9795f", "#c9708a", "#e08a62", "#8f86c4"];

    /// <summary>The highest first: where its houses stand, and where the row ends.</summary>
    private static readonly (float Foot, float End)[] TownRows = [(150, 560), (250, 800), (350, 970), (450, 1140), (555, 1290), (665, 1400), (775, 1480)];

    private static void PaintOldTown(Scenery scene, LightBook lights)
    {
        SKPath hill = Shape.Pieces(
            [new(-60, 20), new(420, 20), new(760, 120), new(1120, 330), new(1400, 470), new(1560, 640)], [new(1560, 640), new(1560, 780), new(-60, 780)]);
        scene.Gradient(hill, 0, 640, Tint.Of("#a9d59a"), Tint.Of("#6fae9a"));
        for (int row = 0; row < TownRows.Length; row++)
        {
            (float foot, float end) = TownRows[row];
            for (int i = 0; i < TreesInRow; i++)
            {
                float at = scene.Next(-40, end + 60), size = scene.Next(18, 34);
                scene.Fill(Shape.Oval(at, foot - 60 - size, size, size * 1.2f), Tint.Of(i % 2 == 0 ? "#5fa78a" : "#83c08a"));
            }

            if (row == TowerRow) ClockTower.Draw(scene, lights, new Vector2(1404, 650), TowerSize);
            PaintTownRow(scene, lights, foot, end);
        }

        // The rocks under the last houses.
        scene.Fill(Shape.Blob(new Vector2(1280, 790), new(1330, 690), new(1440, 700), new(1530, 740), new(1600, 775), new(1500, 800)), Tint.Of("#a8a6c8"));
        scene.Fill(Shape.Blob(new Vector2(1300, 790), new(1340, 706), new(1420, 712), new(1460, 790)), Tint.Of("#cbc6da"));
    }

    private static void PaintTownRow(Scenery scene, LightBook lights, float foot, float end)
    {
        for (float x = -50 + scene.Next(-40, 0); x < end;)
        {
            float width = scene.Next(62, 104);
            if (scene.Chance(0.9f)) FarHouse.Draw(scene, lights, x, foot + scene.Next(-8, 8), width, scene.Next(86, 142), scene.Any(TownWalls), scene.Any(TownRoofs));
            // Houses may overlap by up to 3 or stand up to 10 apart. The step is at least 59, so
            // the loop ends.
            x += width + scene.Next(-3, 10);
        }

        // Air rises between the rows, on houses alone: on the sky it would be a bar.
        Tint air = Tint.Of("#e6ecf8");
        var melting = SKShader.CreateLinearGradient(new SKPoint(0, foot - 60), new SKPoint(0, foot + 6), [air.Fade(0), air.Fade(0.34f)], SKShaderTileMode.Clamp);
        // SrcATop colours only what the layer already holds, hill and trees included, and leaves
        // empty sky transparent. The next row is painted later and stays clear of this veil.
        scene.Pencil.Fill(Shape.Box(-60, foot - 60, 1740, 66), melting, SKBlendMode.SrcATop);
    }
}
