/*
 * Draws single pieces of a seaside town for other scenes to place: towers, a street lamp, and a
 * cable with its cabins. The towers and the lamp stand on a foot point, with heights as negative
 * y, and grow with size. Cabins hang down from a point on the rope instead, which DrawCable works
 * out and passes to DrawCabin. The class holds no state, and the scene's Hour decides whether
 * windows and lamps shine, with a threshold of its own for each piece.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws the town by the sea: rows of houses, its towers, lamps and cable cars.</summary>
internal static class Town
{
    public static void DrawClockTower(Scenery scene, Vector2 foot, float size, float near)
    {
        Tint wall = scene.Hour.Layer(near);
        // Turns the tower's own units into picture units: with foot (100, 600) and size 0.5,
        // P(-34, -296) is (83, 452). The boxes below do the same sum by hand, as they take a
        // corner and a width.
        Vector2 P(float x, float y) => foot + new Vector2(x, y) * size;
        scene.Gradient(
            Shape.Box(foot.X - 25 * size, foot.Y - 300 * size, 50 * size, 304 * size), foot.Y - 300 * size, foot.Y, wall,
            wall.Mix(scene.Hour.Far, 0.3f));
        scene.Box(foot.X - 25 * size, foot.Y - 300 * size, 15 * size, 304 * size, wall.Shade.Fade(0.6f));
        foreach (float y in new[] { -222f, -296 }) scene.Box(
            foot.X - 30 * size, foot.Y + y * size, 60 * size, 9 * size, wall.Light.Mix(wall, 0.55f), 3);
        for (int i = 0; i < 3; i++) scene.Box(
            foot.X - 5 * size, foot.Y - (190 - i * 52) * size, 10 * size, 22 * size, Houses.Window(scene, wall), 5 * size);
        scene.Fill(Shape.Polygon(P(-34, -296), P(0, -372), P(34, -296)), Houses.Roof(scene, wall));
        // Shares the left corner and the tip with the roof below it, so it darkens one side
        // without showing at the edge.
        scene.Fill(Shape.Polygon(P(-34, -296), P(0, -372), P(-8, -296)), Houses.Roof(scene, wall).Shade);
        scene.Fill(Shape.Oval(foot.X, foot.Y - 258 * size, 19 * size, 19 * size), scene.Hour.Glow.Light);
        // One bent line makes both hands, turning at the middle of the face.
        scene.Line(scene.Hour.Near, 3.4f * size, P(0, -270), P(0, -258), P(8, -256));
        if (scene.Hour.Lit > 0.4f) scene.Glow(P(0, -258), 70 * size, scene.Hour.Glow, 0.6f);
    }

    public static void DrawRadioTower(Scenery scene, Vector2 foot, float size, Tint colour)
    {
        Vector2 P(float x, float y) => foot + new Vector2(x, y) * size;
        foreach (int side in new[] { -1, 1 }) scene.Line(colour, 7 * size, P(side * 46, 0), P(side * 9, -270));
        for (int i = 0; i < 7; i++)
        {
            // 0.137 is the slope of the legs, (46 - 9) / 270, so the braces end on them: the first
            // section goes from a half width of 46 to about 40.8, the last to about 9.6. Because y
            // is negative, adding makes it narrower.
            float y = -i * 38, next = y - 38, wide = 46 + y * 0.137f, narrow = 46 + next * 0.137f;
            scene.Line(colour, 3.6f * size, P(-wide, y), P(narrow, next));
            scene.Line(colour, 3.6f * size, P(wide, y), P(-narrow, next));
            scene.Line(colour, 3.6f * size, P(-narrow, next), P(narrow, next));
        }
        scene.Line(colour, 6 * size, P(0, -268), P(0, -330));
        scene.Glow(P(0, -334), 60 * size, Tint.Of("#ff5599"), 0.9f);
        scene.Pencil.Dot(P(0, -334), 8 * size, Tint.Of("#ff5599"));
        for (int i = 1; i <= 3; i++)
        {
            // Arcs of 76 degrees from -38 and from 142 are centred on 0 and 180, so the waves
            // leave to both sides. They fade from 0.65 to 0.25 as they widen.
            foreach (float start in new[] { -38f, 142 }) scene.Pencil.Stroke(
                Shape.Arc(P(0, -334), (14 + i * 17) * size, start, 76), scene.Hour.Glow.Fade(0.85f - i * 0.2f), 3.6f * size);
        }
    }

    public static void DrawLamp(Scenery scene, Vector2 foot, float size)
    {
        Tint iron = scene.Hour.Near.Shade;
        Vector2 P(float x, float y) => foot + new Vector2(x, y) * size;
        Vector2 light = P(0, -300);
        bool isLit = scene.Hour.Lit > 0.2f;
        // The wide glow goes behind the iron and the small white one over the glass, but before
        // the bars, which so stay dark against the light.
        if (isLit) scene.Glow(light, 330 * size, scene.Hour.Glow, 0.75f);
        scene.Box(foot.X - 4.5f * size, foot.Y - 258 * size, 9 * size, 258 * size, iron);
        scene.Box(foot.X + 1.4f * size, foot.Y - 258 * size, 2 * size, 236 * size, iron.Light.Fade(0.45f));
        foreach (float y in new[] { -96f, -216 }) scene.Box(foot.X - 8 * size, foot.Y + y * size, 16 * size, 6 * size, iron, 3);
        scene.Fill(Shape.Polygon(P(-13, 2), P(-10, -26), P(10, -26), P(13, 2)), iron);
        scene.Fill(
            Shape.Polygon(P(-17, -258), P(-24, -328), P(24, -328), P(17, -258)),
            isLit ? scene.Hour.Glow.Light : scene.Hour.Sky[^2].Light);
        if (isLit) scene.Glow(light, 70 * size, Tint.White, 0.9f);
        // The factors match the slant of the glass: 21 becomes about 17 below and 24 above, so the
        // outer bars run along its edges.
        foreach (float x in new[] { -21f, 0, 21 }) scene.Line(iron, 3.4f * size, P(x * 0.8f, -258), P(x * 1.12f, -328));
        scene.Fill(Shape.Pieces([P(-29, -327), P(-19, -346), P(0, -366), P(19, -346), P(29, -327)], [P(29, -327), P(-29, -327)]), iron);
        scene.Box(foot.X - 22 * size, foot.Y - 262 * size, 44 * size, 8 * size, iron, 3);
        scene.Pencil.Dot(P(0, -372), 6 * size, iron);
    }

    /// <summary>A rope from one side of the picture to the other, with the cabins that ride on it.</summary>
    /// <param name="cabins">How far along the rope each hangs, from 0 to 1.</param>
    public static void DrawCable(
        Scenery scene, float from, float to, float sag, float width, params ReadOnlySpan<(float Share, float Size, Tint Colour)> cabins)
    {
        // The sag is a parabola, zero at both ends and full in the middle: from 200 to 300 with a
        // sag of 40 gives 290 at t 0.5. The ends lie at x -20 and 1620.
        Vector2 At(float t) => new(-20 + 1640 * t, float.Lerp(from, to, t) + sag * 4 * t * (1 - t));
        // A dark rope would vanish in the night.
        Tint rope = scene.Hour.Near.Mix(scene.Hour.Cloud, scene.Hour.IsDark ? 0.5f : 0);
        scene.Line(rope, width, At(0), At(0.25f), At(0.5f), At(0.75f), At(1));
        scene.Line(rope.Light.Fade(0.5f), width * 0.3f, At(0), At(0.25f), At(0.5f), At(0.75f), At(1));
        // Cabins use the same function as the rope, so they stay on it when it is moved. Without
        // cabins the rope is drawn alone.
        foreach ((float share, float size, Tint colour) in cabins) DrawCabin(scene, At(share), size, colour);
    }

    /// <summary>A cabin that hangs from its cable at a point.</summary>
    private static void DrawCabin(Scenery scene, Vector2 at, float size, Tint colour)
    {
        Vector2 P(float x, float y) => at + new Vector2(x, y) * size;
        // The arm ends at 44, 2 inside the body that starts at 42, so the body painted over it
        // leaves no gap.
        scene.Line(scene.Hour.Near, 6 * size, P(0, 0), P(0, 44));
        scene.Box(at.X - 15 * size, at.Y - 6 * size, 30 * size, 11 * size, scene.Hour.Near, 4 * size);
        SKPath body = Shape.Box(at.X - 62 * size, at.Y + 42 * size, 124 * size, 98 * size, 24 * size);
        scene.Fill(body, colour);
        scene.Pencil.Within(body, () =>
        {
            // The bands are wider than the body, 180 against 124, and rely on Within to cut them
            // to its rounded outline.
            scene.Box(at.X - 90 * size, at.Y + 108 * size, 180 * size, 40 * size, colour.Shade);
            scene.Box(at.X - 90 * size, at.Y + 104 * size, 180 * size, 7 * size, Tint.White);
            scene.Box(at.X - 62 * size, at.Y, 14 * size, 200 * size, colour.Shade.Fade(0.7f));
            scene.Box(at.X - 62 * size, at.Y + 42 * size, 124 * size, 7 * size, colour.Light.Fade(0.7f));
        });
        Tint glass = scene.Hour.Lit > 0.3f ? scene.Hour.Glow.Light : Tint.Of("#d9f2fb");
        for (int i = 0; i < 3; i++) scene.Box(at.X + (-52 + i * 36) * size, at.Y + 56 * size, 31 * size, 40 * size, glass, 7 * size);
    }
}
