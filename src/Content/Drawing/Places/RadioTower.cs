/*
 * Paints the view from a radio tower in two layers: DrawPlatform lies behind people, with sky,
 * sea, two rows of houses, the lattice mast and its dish, and DrawRail is given to Place as the
 * layer before them. Place.Draw runs only the first, so the rail has to be painted by a separate
 * call to Before.
 */
namespace Velmo.Content.Drawing;

/// <summary>The platform of the old radio tower, over the town.</summary>
internal static class RadioTower
{
    public static readonly Place Platform = new(DrawPlatform, new Vector2(1160, 300), DrawRail);

    private static void DrawPlatform(Scenery scene)
    {
        const float Horizon = 700;
        Sky.Draw(scene, Horizon, 1.3f, new Vector2(1160, 300));
        Sky.DrawHills(scene, Horizon, 110, 0.1f);
        Sea.Draw(scene, Horizon, 900, 1160);
        Houses.DrawRow(scene, -10, 1620, 860, 78, 0.45f);
        Houses.DrawRow(scene, -10, 1620, 950, 112, 0.68f);
        Tint steel = Tint.Of("#e0566a").Mix(scene.Hour.Near, 0.38f), white = Tint.White.Mix(scene.Hour.Far, 0.35f);
        // Six bays of 190 units, from y 1000 up beyond the top edge. The ends move inwards with i
        // to follow the leaning legs, which are painted afterwards and cover the beam ends.
        for (int i = 0; i < 6; i++)
        {
            float y = 1000 - i * 190;
            scene.Line(steel, 15, [new(60 + i * 14, y), new(420 - i * 6, y - 190)]);
            scene.Line(steel, 15, [new(430 - i * 8, y), new(76 + i * 14, y - 190)]);
            scene.Line(i % 2 == 0 ? steel : white, 20, [new(50 + i * 14, y), new(440 - i * 8, y)]);
        }
        foreach ((float foot, float top) in new[] { (50f, 134f), (440, 392) })
        {
            // A dark, wider line lies under the light one, which is moved 6 to the right, so the
            // dark shows more on the left.
            scene.Line(white.Shade.Shade, 32, new(foot, 1010), new(top, -20));
            scene.Line(white, 19, new(foot + 6, 1010), new(top + 6, -20));
            // Bolts where the beams meet.
            for (int i = 0; i < 6; i++) scene.Pencil.Dot(
                new Vector2(float.Lerp(foot, top, i * 0.19f + 0.02f), 1000 - i * 190), 6, steel.Shade);
        }
        DrawDish(scene, new Vector2(470, 230), 96);
        // Waves with radii from 162 to 530, fading from 0.355 to 0.095; the fade would drop below
        // zero from i = 7.
        for (int i = 1; i <= 5; i++) scene.Pencil.Stroke(
            Shape.Arc(new Vector2(500, 220), 70 + i * 92, -62, 82), Tint.White.Fade(0.42f - i * 0.065f), 7);
    }

    private static void DrawDish(Scenery scene, Vector2 at, float size)
    {
        Tint white = Tint.White.Mix(scene.Hour.Far, 0.18f);
        // Both ovals turn by the same angle about the same point, so the hollow stays aligned with
        // the rim.
        scene.Pencil.Part(
            Shape.Oval(at.X, at.Y, size * 0.55f, size).Turned(SkiaSharp.SKMatrix.CreateRotationDegrees(-24, at.X, at.Y)), white, 13);
        scene.Fill(
            Shape.Oval(at.X + 9, at.Y - 4, size * 0.4f, size * 0.8f).Turned(SkiaSharp.SKMatrix.CreateRotationDegrees(-24, at.X, at.Y)),
            white.Shade);
        scene.Line(scene.Hour.Near, 7, at, at + new Vector2(64, -28));
        scene.Pencil.Dot(at + new Vector2(64, -28), 12, Tint.Of("#ff5599"));
    }

    private static void DrawRail(Scenery scene)
    {
        Tint steel = Tint.Of("#e0566a").Mix(scene.Hour.Near, 0.25f);
        scene.Box(-10, 896, 1620, 20, steel, 9);
        scene.Box(-10, 950, 1620, 12, steel.Shade, 5);
        // Eight posts, from x 90 to 1560, painted over both rails and running past the lower edge
        // at 986.
        for (float x = 90; x < 1600; x += 210) scene.Box(x, 900, 18, 100, steel.Shade, 5);
    }
}
