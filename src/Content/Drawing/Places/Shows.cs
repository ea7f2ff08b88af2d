namespace Velmo.Content.Drawing;

/// <summary>Where the units perform: each has a stage that tells of its home.</summary>
internal static partial class Shows
{
    public static readonly Place Festival = new(DrawFestival, new Vector2(1130, 260));
    public static readonly Place Bower = new(DrawBower, new Vector2(1080, 330), DrawMeadow);
    public static readonly Place Neon = new(DrawNeon, new Vector2(1190, 300));
    public static readonly Place Theatre = new(DrawTheatre, new Vector2(1060, 330), DrawFootlights);
    public static readonly Place Signal = new(DrawSignal, new Vector2(1060, 380));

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
        for (int i = 0; i < 6; i++) bursts.Add(
            (new Vector2(i * 290 + scene.Next(-70, 70), scene.Next(60, 430)), scene.Next(70, 190), Bright[(int)scene.Next(0, 5.99f)]));
        foreach ((Vector2 at, float size, Tint colour) in bursts) DrawBurst(scene, at, size, colour);
        Town.DrawRow(scene, -20, 1620, Horizon + 6, 84, 0.5f);
        Sea.Draw(scene, Horizon, 880, 1130);
        foreach ((Vector2 at, float size, Tint colour) in bursts) Sea.DrawShine(scene, at.X, Horizon, 860, colour, size);
        Sea.DrawFerry(scene, new Vector2(scene.Next(1150, 1500), 712), 1.05f);
        Ferry.DrawPlanks(scene, 866, Tint.Of("#b98a6a"));
        for (int i = 0; i < 9; i++)
        {
            var at = new Vector2(scene.Next(20, 1580), scene.Next(330, 620));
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
                Vector2 way = Motifs.Way(i * 360f / 22 + ring * 8);
                float far = size * (1 - ring * 0.28f) * scene.Next(0.88f, 1.04f);
                Vector2 end = at + way * far + new Vector2(0, far * far * 0.0004f);
                scene.Pencil.Brush(
                    (ring == 1 ? Tint.White : colour).Fade(0.85f), size * 0.02f, Taper.Start, at + way * far * 0.45f,
                    at + way * far * 0.75f, end);
                scene.Pencil.Dot(end, size * 0.016f, colour.Light);
            }
        }
    }

    /// <summary>An arch of flowers in the evening.</summary>
    private static void DrawBower(Scenery scene)
    {
        const float Horizon = 650;
        Sky.Draw(scene, Horizon, 0.9f, new Vector2(1080, 330));
        Sky.DrawHills(scene, Horizon, 170, 0.15f);
        Sky.DrawHills(scene, Horizon + 50, 120, 0.4f);
        Tint green = Tint.Of("#5fae74").Mix(scene.Hour.Near, scene.Hour.Sky[0].L < 0.4f ? 0.52f : 0.18f);
        scene.Gradient(
            Shape.Pieces([new(-20, 730), new(420, 690), new(900, 720), new(1620, 680)], [new(1620, 1000), new(-20, 1000)]), 690, 986,
            green.Light.Mix(green, 0.6f), green.Shade);
        foreach ((float width, float thick) in new[] { (560f, 62f), (620, 48) })
        {
            for (int i = 0; i <= 40; i++)
            {
                Vector2 way = Motifs.Way(180 + i * 4.5f), at = new Vector2(860, 560) + way * new Vector2(width, 500);
                if (i % 40 == 0) at.Y += 60;
                scene.Fill(
                    Motifs.Leaf(at, thick * scene.Next(0.8f, 1.3f), scene.Next(0, 360)), green.Mix(green.Shade.Shade, scene.Next(0, 0.8f)));
                if (i % 2 == 0) Plants.DrawBlossom(scene, at + new Vector2(scene.Next(-30, 30), scene.Next(-26, 26)), scene.Next(17, 33));
            }
        }
        foreach (float x in new[] { 270f, 1450 })
        {
            for (int i = 0; i < 8; i++) Plants.DrawBush(scene, new Vector2(x + scene.Next(-60, 60), 940 - i * 52), 130, green, i % 2 == 0);
        }
        for (int i = 0; i < 12; i++)
        {
            float x = 420 + i * 82;
            var at = new Vector2(x, 120 + MathF.Abs(i - 5.5f) * MathF.Abs(i - 5.5f) * 6 + scene.Next(60, 150));
            scene.Line(green.Shade, 3, new(x, 60), at);
            scene.Glow(at, 80, scene.Hour.Glow, 0.8f);
            scene.Fill(Motifs.Drop(at, 15), scene.Hour.Glow.Light);
        }
    }

    private static void DrawMeadow(Scenery scene)
    {
        Tint green = Tint.Of("#4f9a6a").Mix(scene.Hour.Near, scene.Hour.Sky[0].L < 0.4f ? 0.5f : 0.2f);
        for (int i = 0; i < 60; i++)
        {
            float x = i * 28 + scene.Next(-20, 20), tall = scene.Next(40, 100);
            scene.Pencil.Brush(
                green.Mix(green.Light, scene.Next(0, 0.35f)), 11, Taper.End, new(x, 1000), new(x + 5, 1000 - tall * 0.6f),
                new(x + scene.Next(-30, 30), 1000 - tall));
            if (i % 5 == 0) Plants.DrawBlossom(scene, new Vector2(x, 975 - tall * 0.4f), 19);
        }
    }
}
