/*
 * Sets the quay's houses side by side from two lists of plans, paints the stone edge where the
 * front is open, and grows ivy up the end of the first row. TownHouse draws each house on the line
 * Quay. The ivy follows the first row because it has to lie over its last wall.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Harbour;

/// <content>The houses on the quay, and its edge where no house stands.</content>
internal static partial class HarbourArea
{
    private const int IvyLeaves = 46;

    /// <summary>
    /// Each X is the last X plus its Width, as in 214 + 300 = 514, and the row ends at 1258.
    /// Changing a width means moving the houses after it, and also the edge, ivy, shadow and
    /// ShopLights.
    /// </summary>
    private static readonly HousePlan[] Row =
    [
        new(-36, 250, 2, Gable.Plain, GroundFloor.Home, "#c9e4f4", "#7a86c8", "#4a6fb5"),
        new(214, 300, 2, Gable.Bell, GroundFloor.Records, "#ffc2b4", "#c9708a", "#e0567f"),
        new(514, 196, 1, Gable.Terrace, GroundFloor.Arch, "#ffe6b0", "#e08a62", "#2fa39a"),
        new(710, 316, 2, Gable.Hip, GroundFloor.Cafe, "#bfe6d6", "#e0785f", "#f08a3c"),
        new(1026, 232, 1, Gable.Steps, GroundFloor.Nets, "#fff1da", "#8f86c4", "#4a7fc0"),
    ];

    /// <summary>Where the ferry lands.</summary>
    private static readonly HousePlan[] FerryHouse =
    [
        new(2800, 330, 1, Gable.Hip, GroundFloor.Cafe, "#fff4e4", "#3fa9a0", "#ee5577"),
        new(3130, 140, 1, Gable.Plain, GroundFloor.Door, "#ffd0c0", "#3fa9a0", "#2fa39a"),
    ];

    private static void PaintQuay(Scenery scene, LightBook lights)
    {
        // The edge fills the gaps: from the end of Row at 1258 to just before the ferry house at
        // 2800, and again from 3270.
        PaintEdge(scene, 1258, 2796);
        PaintEdge(scene, 3270, Width);
        foreach (HousePlan house in Row) TownHouse.Draw(scene, lights, house, Quay);
        PaintIvy(scene, lights, 1254);
        foreach (HousePlan house in FerryHouse) TownHouse.Draw(scene, lights, house, Quay);
    }

    /// <summary>Large pale stones, worn by ropes.</summary>
    private static void PaintEdge(Scenery scene, float from, float to)
    {
        scene.Box(from, Quay - 12, to - from, 30, Tint.Of("#fff2e2"), 3);
        scene.Box(from, Quay + 13, to - from, 7, Tint.Of("#b98f9c").Fade(0.6f));
        scene.Box(from, Quay - 16, to - from, 6, Tint.Of("#8f7fae"));
        for (float x = from + 60; x < to; x += scene.Next(90, 150)) scene.Box(x, Quay - 10, 3, 25, Tint.Of("#c9a8ac"));
    }

    private static void PaintIvy(Scenery scene, LightBook lights, float x)
    {
        string[] greens = ["#8fce8a", "#5fae80", "#479274"];
        for (int i = 0; i < IvyLeaves; i++)
        {
            // Leaves climb in steps of 8 to about 390, and their reach to the left narrows from 26
            // to 12.5.
            float y = Quay - 8 * i - scene.Next(0, 8), reach = 26 - i * 0.3f;
            SKPath leaf = Motifs.Leaf(new Vector2(x + scene.Next(-reach, 4), y), scene.Next(9, 15), scene.Next(20, 160));
            lights.Cover(leaf);
            scene.Fill(leaf, Tint.Of(greens[i % greens.Length]));
        }
    }
}
