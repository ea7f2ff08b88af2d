/*
 * Paints the settings of the shows as Place values, each joining a draw method to a point and, for
 * two of them, to a second drawing. DrawFestival and DrawBower work from back to front: Sky.Draw
 * first, since it covers the picture, then hills, water and whatever stands nearer. Changing that
 * order changes what hides what. Colours mostly bend towards the scene's Hour, and scene.Next
 * scatters positions and sizes, so the fixed numbers are centres and ranges rather than exact
 * places.
 */
namespace Velmo.Content.Drawing;

/// <summary>Where the units perform: each has a stage that tells of its home.</summary>
internal static partial class Shows
{
    /// <summary>
    /// The point is the centre of the largest burst, and DrawFestival writes the same numbers
    /// again, so move both together.
    /// </summary>
    public static readonly Place Festival = new(DrawFestival, new Vector2(1130, 260));
    /// <summary>
    /// DrawBower passes this same point to Sky.Draw as the noon sun.
    /// </summary>
    public static readonly Place Bower = new(DrawBower, new Vector2(1080, 330), DrawMeadow);
    public static readonly Place Neon = new(DrawNeon, new Vector2(1190, 300));
    public static readonly Place Theatre = new(DrawTheatre, new Vector2(1060, 330), DrawFootlights);
    public static readonly Place Signal = new(DrawSignal, new Vector2(1060, 380));

    /// <summary>
    /// Static fields are set in the order they are written, so this array is still null while the
    /// places above are built. Reading it is fine once a draw method runs later. The draws of 0 to
    /// 5.99 below are cut to an index from 0 to 5, so they must change with the number of colours.
    /// </summary>
    private static readonly Tint[] Bright = [
        Tint.Of("#ff6fae"), Tint.Of("#ffd76a"), Tint.Of("#5fe6d8"), Tint.Of("#8aa4ff"), Tint.Of("#ff9a6a"), Tint.Of("#d08aff")];

    /// <summary>Fireworks over the water, seen from the ferry's bow.</summary>
    private static void DrawFestival(Scenery scene)
    {
        const float Horizon = 640;
        Sky.Draw(scene, Horizon, 0.5f);
        Sky.DrawHills(scene, Horizon, 120, 0.2f);
        // The largest one gives the light, the others burst where they like.
        var bursts = new List<(Vector2 At, float Size, Tint Colour)> { (new Vector2(1130, 260), 250, Bright[(int)scene.Next(0, 5.99f)]) };
        // Centres lie 290 apart and shift by up to 70, which spreads the six over the width
        // without an even grid.
        for (int i = 0; i < 6; i++) bursts.Add(
            (new Vector2(i * 290 + scene.Next(-70, 70), scene.Next(60, 430)), scene.Next(70, 190), Bright[(int)scene.Next(0, 5.99f)]));
        foreach ((Vector2 at, float size, Tint colour) in bursts) DrawBurst(scene, at, size, colour);
        Houses.DrawRow(scene, -20, 1620, Horizon + 6, 84, 0.5f);
        Sea.Draw(scene, Horizon, 880, 1130);
        // Needs the same list as the bursts, so that each reflection has its burst's x, colour and
        // size, and must follow Sea.Draw or the water would cover it.
        foreach ((Vector2 at, float size, Tint colour) in bursts) Sea.DrawShine(scene, at.X, Horizon, 860, colour, size);
        Sea.DrawFerry(scene, new Vector2(scene.Next(1150, 1500), 712), 1.05f);
        Ferry.DrawPlanks(scene, 866, Tint.Of("#b98a6a"));
        for (int i = 0; i < 9; i++)
        {
            var at = new Vector2(60 + i * 180 + scene.Next(-50, 50), scene.Next(330, 600));
            float size = scene.Next(13, 27);
            scene.Glow(at, size * 4.5f, scene.Hour.Glow, 0.8f);
            scene.Fill(
                Shape.Box(
                    at.X - size * 0.7f, at.Y - size, size * 1.4f, size * 2, size * 0.45f), Tint.Of(i % 2 == 0 ? "#ffb45a" : "#ff8a7a"));
            scene.Fill(Shape.Oval(at.X, at.Y + size * 0.4f, size * 0.4f, size * 0.5f), Tint.Of("#fff0b8"));
        }
    }

    private static void DrawBurst(Scenery scene, Vector2 at, float size, Tint colour)
    {
        scene.Glow(at, size * 1.5f, colour, 0.65f);
        for (int ring = 0; ring < 3; ring++)
        {
            for (int i = 0; i < 22; i++)
            {
                // Rays stand 360 / 22, about 16.4 degrees, apart. Turning each ring by 8 more puts
                // its rays near the gaps of the one before.
                Vector2 way = Motifs.Way(i * 360f / 22 + ring * 8);
                float far = size * (1 - ring * 0.28f) * scene.Next(0.88f, 1.04f);
                // The fall grows with the square of the reach: 25 down at 250, but 4 at 100. Only
                // the tip gets it, so long rays bend and short ones stay nearly straight.
                Vector2 end = at + way * far + new Vector2(0, far * far * 0.0004f);
                scene.Pencil.Brush(
                    (ring == 1 ? Tint.White : colour).Fade(0.85f), size * 0.02f, Taper.Start, at + way * far * 0.45f,
                    at + way * far * 0.75f, end);
                scene.Pencil.Dot(end, size * 0.016f, colour.Light);
            }
        }
    }

    /// <summary>An arch of flowers in the evening, with a path down to the sea.</summary>
    private static void DrawBower(Scenery scene)
    {
        const float Horizon = 600;
        Sky.Draw(scene, Horizon, 0.9f, new Vector2(1080, 330));
        Sky.DrawHills(scene, Horizon, 150, 0.12f);
        Sea.Draw(scene, Horizon, 740, 1080);
        Sea.DrawSailboat(scene, new Vector2(980, 640), 0.6f, scene.Hour.Sky[^1]);
        Tint green = Tint.Of("#5fae74").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.52f : 0.18f);
        scene.Gradient(
            Shape.Pieces([new(-20, 660), new(420, 690), new(900, 712), new(1620, 650)], [new(1620, 1000), new(-20, 1000)]), 660, 986,
            green.Light.Mix(green, 0.5f).Mix(scene.Hour.Far, 0.25f), green, green.Shade);
        Tint path = Tint.Of("#f4dcb4").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.5f : 0.12f);
        // The left edge is listed downwards and the right edge upwards, so the outline runs round
        // without crossing. It widens from 32 at y 708 to 680 at y 1000, which makes the path seem
        // to come nearer.
        scene.Gradient(
            Shape.Pieces(
                [new(940, 708), new(1010, 760), new(850, 840), new(560, 1000)],
                [new(1240, 1000), new(1150, 850), new(1120, 760), new(972, 708)]),
            708, 986, path.Mix(scene.Hour.Far, 0.25f), path);
        Plants.DrawBed(
            scene, green.Mix(scene.Hour.Far, 0.35f), (new Vector2(60, 740), 130), (new Vector2(330, 736), 90),
            (new Vector2(1330, 724), 100),
            (new Vector2(1540, 736), 150));
        DrawArch(scene, green);
    }

    private static void DrawArch(Scenery scene, Tint green)
    {
        // Up one post, over the top and down the other.
        Vector2 At(float t)
        {
            // The posts take a quarter of t each, with t mirrored by the Min: t 0 and 1 give y
            // 1000, t 0.25 and 0.75 give y 510.
            if (t is < 0.25f or > 0.75f) return new Vector2(t < 0.5f ? 262 : 1458, 1000 - 1960 * MathF.Min(t, 1 - t));
            (float sin, float cos) = MathF.SinCos((t - 0.25f) * 2 * MathF.PI);
            // Half an ellipse that joins the posts without a gap: t 0.25 gives (262, 510), t 0.5
            // the top at (860, 90), t 0.75 (1458, 510). Changing the radii or centre means
            // changing the posts too.
            return new Vector2(860 - 598 * cos, 510 - 420 * sin);
        }
        var line = new Vector2[41];
        for (int i = 0; i < line.Length; i++) line[i] = At(i / 40f);
        scene.Line(Tint.Of("#a8785a").Mix(scene.Hour.Near, 0.3f), 26, line);
        // From t 0.3 to 0.7 the lights stay on the curved part, evenly on both sides of the top.
        for (int i = 0; i < 11; i++)
        {
            Vector2 from = At(0.3f + i * 0.04f), to = from + new Vector2(0, scene.Next(70, 170));
            scene.Line(green.Shade, 3, from, to);
            scene.Glow(to, 90, scene.Hour.Glow, 0.8f);
            scene.Fill(Motifs.Drop(to, 15), scene.Hour.Glow.Light);
        }
        // Dividing by 209 lets the last leaf reach t 1. The mix share is 0 to 0.3, 0.35 to 0.65 or
        // 0.7 to 1, by i % 3, so it stays within 0 and 1.
        for (int i = 0; i < 210; i++)
        {
            Vector2 at = At(i / 209f) + new Vector2(scene.Next(-42, 42), scene.Next(-34, 34));
            // Those behind are dark, the last ones catch the light.
            Tint leaf = green.Shade.Shade.Mix(green.Light.Mix(green, 0.6f), i % 3 * 0.35f + scene.Next(0, 0.3f));
            scene.Fill(Motifs.Leaf(at, scene.Next(30, 52), scene.Next(0, 360)), leaf);
            if (i % 5 == 0) Plants.DrawBlossom(scene, at + new Vector2(scene.Next(-20, 20), scene.Next(-20, 20)), scene.Next(17, 32));
        }
    }

    private static void DrawMeadow(Scenery scene)
    {
        Tint green = Tint.Of("#4f9a6a").Mix(scene.Hour.Near, scene.Hour.IsDark ? 0.5f : 0.2f);
        for (int i = 0; i < 60; i++)
        {
            float x = i * 28 + scene.Next(-20, 20), tall = scene.Next(40, 100);
            scene.Pencil.Brush(
                green.Mix(green.Light, scene.Next(0, 0.35f)), 11, Taper.End, new(x, 1000), new(x + 5, 1000 - tall * 0.6f),
                new(x + scene.Next(-30, 30), 1000 - tall));
            // A blossom sits below its blade's tip: at a height of 100 the tip is at 900 and the
            // blossom at 935.
            if (i % 5 == 0) Plants.DrawBlossom(scene, new Vector2(x, 975 - tall * 0.4f), 19);
        }
    }
}
