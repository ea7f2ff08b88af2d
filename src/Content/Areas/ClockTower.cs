/*
 * Draws the clock tower at any place and size, without its hands. The scene is drawn in the
 * tower's own measures, with the middle of the foot at (0, 0), under a moved and scaled canvas
 * that is put back afterwards. The light of the face is then added in the caller's measures.
 */
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas;

/// <summary>The tower that one sees from everywhere in the town. Its hands are drawn by the game.</summary>
internal static class ClockTower
{
    /// <summary>How high the middle of its face lies above its foot.</summary>
    public const float Face = 341;

    public static void Draw(Scenery scene, LightBook lights, Vector2 at, float size)
    {
        Tint wall = Tint.Of("#fff0dc"), roof = Tint.Of("#4fa8a4");
        scene.Canvas.Save();
        scene.Canvas.Translate(at.X, at.Y);
        scene.Canvas.Scale(size);
        scene.GradientAcross(Shape.Box(-37, -400, 74, 400), -37, 37, wall, wall.Shade.Mix(wall, 0.3f));
        foreach (float ledge in (float[])[290, 396]) scene.Box(-45, -ledge, 90, 12, Tint.White, 4);
        scene.Fill(Shape.Polygon(new(-50, -392), new(0, -510), new(50, -392)), roof);
        scene.Fill(Shape.Polygon(new(0, -510), new(50, -392), new(12, -392)), roof.Shade);
        scene.Line(Tint.Of("#ffd166"), 5, new(0, -508), new(0, -548));
        scene.Fill(Motifs.NoteHead(new Vector2(0, -552), 10), Tint.Of("#ffd166"));
        scene.Fill(Shape.Oval(0, -Face, 36, 36), Tint.Of("#ee6a8a"));
        scene.Fill(Shape.Oval(0, -Face, 30, 30), Tint.White);
        for (int i = 0; i < 12; i++) scene.Pencil.Dot(new Vector2(0, -Face) + Motifs.Way(i * 30) * 24, 2.2f, Tint.Of("#6a5f9a"));
        for (int i = 0; i < 3; i++) scene.Fill(Shape.Box(-9, -250 + i * 70, 18, 36, 9), Tint.Of("#7f93c4"));
        scene.Canvas.Restore();
        // The canvas is back in its old state here, so place and size are worked out by hand: a
        // foot at 488 and size 0.42 put the face at 344.8 with radius 12.6. Whatever else belongs
        // on the face needs the same sum.
        lights.Add(Shape.Oval(at.X, at.Y - Face * size, 30 * size, 30 * size), Tint.Of("#ffdf9a"), 0.12f, 22, 0.75f);
    }
}
