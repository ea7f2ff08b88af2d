/*
 * Paints the two distant layers of the beach: pale islands on the horizon, and the pier with its
 * lamps and dance hall. The pier is laid out from the height of its deck and its far end, and the
 * hall gets its foot from the same deck height, so both move together. What shines is filled in
 * the scene, and the same shape is then added to the light book.
 */
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Beach;

/// <content>Islands, and the pier with its pavilion. The big wheel behind it is turned by the game.</content>
internal static partial class BeachArea
{
    private static void PaintIsles(Scenery scene, LightBook lights)
    {
        Vector2[][] isles =
        [
            [new(340, 420), new(560, 376), new(820, 396), new(1060, 452), new(1240, 500)], [new(1330, 500), new(1400, 462), new(1470, 452), new(1560, 484), new(1640, 501)],
            [new(2360, 501), new(2560, 450), new(2740, 430), new(2980, 388), new(3260, 410)],
        ];
        // Each ridge is closed straight down to 520, past the horizon at 500 and level with the
        // lower bound given to this layer.
        foreach (Vector2[] isle in isles)
            scene.Gradient(Shape.Pieces(isle, [isle[^1], new Vector2(isle[^1].X, 520), new Vector2(isle[0].X, 520)]), 380, 512, Tint.Of("#a3b0e0"), Tint.Of("#cfdaf2"));
    }

    private static void PaintPier(Scenery scene, LightBook lights)
    {
        const float Deck = 566, End = 1560;
        for (float x = 200; x < End; x += 62)
        {
            scene.Box(x, Deck, 10, 92, Tint.Of("#9a7088"), 3);
            // Posts are 62 apart, so a brace from x + 6 to x + 66 ends inside the next post.
            scene.Line(Tint.Of("#9a7088"), 4, new(x + 6, Deck + 12), new(x + 66, Deck + 66));
        }

        scene.Gradient(Shape.Box(180, Deck - 8, End - 170, 20, 4), Deck - 8, Deck + 12, Tint.Of("#f4d8b8"), Tint.Of("#c99a8a"));
        for (float x = 190; x < End; x += 31) scene.Box(x, Deck - 34, 4, 28, Cream, 1);
        scene.Box(184, Deck - 38, End - 180, 6, Cream, 3);
        for (float x = 246; x < End; x += 124)
        {
            scene.Box(x - 2, Deck - 82, 5, 76, Iron);
            SKPath lamp = Shape.Oval(x, Deck - 88, 9, 10);
            scene.Fill(lamp, Tint.Of("#fff2d0"));
            // The third value grows along the pier, from about 0.125 at the first lamp to 0.25 at
            // the last.
            lights.Add(lamp, Tint.Of("#ffd08a"), 0.1f + 0.16f * x / End, 30, 1);
        }

        PaintPavilion(scene, lights, 1330, Deck - 6);
    }

    /// <summary>A round hall with a striped roof, in which somebody always dances.</summary>
    private static void PaintPavilion(Scenery scene, LightBook lights, float x, float foot)
    {
        const int Stripes = 9;
        scene.Gradient(Shape.Box(x - 110, foot - 84, 220, 84, 4), foot - 84, foot, Cream, Tint.Of("#f0cfc4"));
        for (int i = 0; i < 5; i++)
        {
            SKPath pane = Shape.Box(x - 98 + i * 41, foot - 70, 31, 66, 15);
            scene.Fill(pane, Tint.Of("#7f93c8"));
            // LightBook.Warm is a list, not this class's own Tint of that name. With i % 4 the
            // fifth pane takes the first one's colour again.
            lights.Add(pane, LightBook.Warm[i % 4], 0.12f, 18, 0.95f);
            lights.Cover(Shape.Oval(x - 84 + i * 41, foot - 36, 5, 6), Shape.Box(x - 90 + i * 41, foot - 29, 12, 26, 5));
        }

        for (int i = 0; i < Stripes; i++)
        {
            (float a, float b) = (x - 132 + i * 264f / Stripes, x - 132 + (i + 1) * 264f / Stripes);
            scene.Fill(Shape.Polygon(new(x, foot - 178), new(a, foot - 82), new(b, foot - 82)), i % 2 == 0 ? Tint.Of("#ff7f8f") : Cream);
            // A stripe is 29.3 wide and the oval 30, so the scallops overlap a little and leave no
            // gap along the eaves.
            scene.Fill(Shape.Oval((a + b) / 2, foot - 81, 15, 9), (i % 2 == 0 ? Tint.Of("#ff7f8f") : Cream).Shade.Mix(Cream, 0.3f));
        }

        scene.Line(Tint.Of("#ffd166"), 4, new(x, foot - 176), new(x, foot - 204));
        scene.Fill(Motifs.NoteHead(new Vector2(x, foot - 206), 9), Tint.Of("#ffd166"));
    }
}
