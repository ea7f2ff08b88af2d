/*
 * Fills the island with houses, bushes and trees. PaintTown first only collects them: rows of
 * houses and bushes, then trees in the gaps, each as a foot and an action that draws it. IsFree
 * refuses places off the land, on the beach, near a way or where a sign will stand. Afterwards the
 * list is sorted by foot and drawn, so that what stands nearer covers what is behind it. The
 * painters of single things work round 0, 0 as their foot, and Stand moves them into place.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Map;

/// <content>Some hundred small houses and what grows between them, drawn in the order of their feet.</content>
internal static partial class MapArea
{
    /// <summary>
    /// From 412 in steps of 49 the last row within 960 is 951, which makes twelve rows.
    /// </summary>
    private const float FirstRow = 412, LastRow = 960, RowHeight = 49, Foreshortening = 1.4f;
    private const int Trees = 400;

    private static readonly string[] Walls = ["#ffd9b3", "#f9b9a4", "#fff0d6", "#c9e6da", "#f7c9d4", "#ffe0a0", "#d6cdf0", "#bcd9f2"];
    private static readonly string[] Roofs = ["#e0785f", "#c9708a", "#e89a6a", "#8f86c4", "#d9656f", "#4fa8a4"];

    /// <summary>Where a sign of a place will stand: its foot, and how much room it needs.</summary>
    private static readonly (Vector2 At, float Room)[] Signs = [(new(898, 470), 108), (new(1592, 650), 140), (new(1290, 880), 70), (new(1400, 800), 60)];

    private static void PaintTown(Scenery scene, LightBook lights)
    {
        // The ways are turned into single points, because IsFree measures from point to point.
        Vector2[] ways = [.. Along(ClockWay), .. Along(BeachWay)];
        var things = new List<(Vector2 Foot, Action Draw)>();
        int row = 0;
        for (float y = FirstRow; y <= LastRow; y += RowHeight, row++)
        {
            // Odd rows start 38 further right and the steps vary, so that houses do not line up in
            // columns.
            for (float x = 440 + row % 2 * 38; x < 1960; x += scene.Next(66, 90))
            {
                var at = new Vector2(x, y + scene.Next(-9, 9));
                // Away counts depth 1.4 times: a foot 40 straight below a point of a way counts as
                // 56 and is refused, one 45 below counts as 63 and may stay. The second test keeps
                // the left front empty, where the quay lies.
                if (!IsFree(at, ways, 58) || at is { Y: > 868, X: < 1340 }) continue;
                // The east is all gardens and meadows.
                if (x > 1500 && scene.Chance(0.45f)) continue;
                if (scene.Chance(0.13f)) Stand(at, () => PaintBush(scene, 50));
                else
                {
                    // The house is made here and not inside the action, so it throws its dice for
                    // size and roof while the rows are laid out. A bush throws its own only when
                    // it is drawn, after the sorting.
                    var house = new MapHouse(scene, scene.Any(Walls), scene.Any(Roofs));
                    Stand(at, () => house.Draw(lights));
                }
            }
        }

        for (int i = 0; i < Trees; i++)
        {
            // Trees are only attempts, and many may fail. Place and size are drawn before the
            // test, so a refused tree uses up its chance too.
            var at = new Vector2(scene.Next(430, 2000), scene.Next(470, 1000));
            bool isPink = i % 5 == 0;
            float size = scene.Next(0.8f, 1.25f);
            // The list grows while this loop runs, so a tree keeps 44 away from earlier trees as
            // well as from houses and bushes. The scan of the whole list comes last, when the
            // cheaper tests have passed.
            if (IsFree(at, ways, 40) && at is not { Y: > 850, X: < 1360 } && things.TrueForAll(other => Away(other.Foot, at) > 44)) Stand(at, () => PaintTree(scene, size, isPink));
        }

        // A larger Y is nearer to the viewer and has to be drawn later. OrderBy is stable, so
        // things with equal feet keep the order in which they were added.
        foreach ((_, Action draw) in things.OrderBy(static thing => thing.Foot.Y)) draw();

        // Drawing goes through the light book, so that the lights a house adds in its own units
        // are entered for the same foot as its walls.
        void Stand(Vector2 at, Action draw) => things.Add((at, () => lights.Within(scene.Canvas, at, 1, draw)));
    }

    /// <summary>On land, beside the ways and away from the signs.</summary>
    private static bool IsFree(Vector2 at, Vector2[] ways, float distance) =>
        Coast.Contains(at.X - 56, at.Y + 16) && Coast.Contains(at.X + 40, at.Y + 20) && Coast.Contains(at.X, at.Y - 26) && !Beach.Contains(at.X + 40, at.Y)
        && ways.All(way => Away(at, way) > distance) && Signs.All(sign => Away(at, sign.At) > sign.Room);

    /// <summary>Depth looks shorter than width.</summary>
    private static float Away(Vector2 a, Vector2 b) => ((a - b) * new Vector2(1, Foreshortening)).Length();

    /// <summary>
    /// Gives six points for each stretch, beginning with its start. The very last point of a way is
    /// left out: eight points make seven stretches and 42 results, ending five sixths along the
    /// last stretch.
    /// </summary>
    private static IEnumerable<Vector2> Along(Vector2[] way)
    {
        const int Steps = 6;
        for (int i = 0; i + 1 < way.Length; i++)
            for (int step = 0; step < Steps; step++) yield return Vector2.Lerp(way[i], way[i + 1], (float)step / Steps);
    }

    private static void PaintBush(Scenery scene, float size)
    {
        string[] greens = ["#4a9a7a", "#62b284", "#86ca90"];
        scene.Fill(Shape.Oval(8, 2, size * 0.7f, size * 0.22f), Shadow.Fade(0.26f));
        for (int tone = 0; tone < greens.Length; tone++)
        {
            for (int i = 0; i < 7; i++)
            {
                // Seven ovals form an arc from -165 to -15 degrees. Each lighter tone has a
                // smaller arc, further up and to the left: with size 50 the first has radius 21
                // round (0, -15), the third radius 11 round (-7, -22). The dark tone so stays
                // visible below and to the right, on the side of the shadow.
                Vector2 at = new Vector2(-tone * size * 0.07f, -size * (0.3f + tone * 0.07f)) + Motifs.Way(-165 + i * 25) * size * (0.42f - tone * 0.1f);
                scene.Fill(Shape.Oval(at.X, at.Y, size * 0.23f, size * 0.22f), Tint.Of(greens[tone]));
            }
        }

        for (int i = 0; i < 8; i++) scene.Pencil.Dot(new Vector2(scene.Next(-0.42f, 0.4f), -scene.Next(0.25f, 0.75f)) * size, size * 0.06f, Tint.Of(i % 2 == 0 ? "#ffffff" : "#ff9ab8"));
    }

    private static void PaintTree(Scenery scene, float size, bool isPink)
    {
        string[] tones = isPink ? ["#e8809f", "#ff9fb8", "#ffd0dc"] : ["#4a9a7a", "#62b284", "#a4d890"];
        scene.Fill(Shape.Oval(8, 1, 23 * size, 7 * size), Shadow.Fade(0.26f));
        scene.Box(-3 * size, -22 * size, 6 * size, 23 * size, Tint.Of("#a9776a"), 2);
        for (int tone = 0; tone < tones.Length; tone++)
        {
            // The tones shrink to 1, 0.76 and 0.52 of the crown's radius.
            float less = 1 - tone * 0.24f;
            // One tone is laid over all three crowns before the next begins, so they grow together
            // into one tree instead of lying on each other as three balls.
            foreach ((float x, float y, float radius) in ((float, float, float)[])[(-12, -26, 14), (12, -26, 14), (0, -42, 16)])
                scene.Fill(Shape.Scallops((x - tone * 2) * size, (y - tone * 3.5f) * size, radius * less * size, radius * less * size, 7, 0.16f, x), Tint.Of(tones[tone]));
        }
    }
}
