using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Areas.Worlds;

/// <summary>What all Velmo worlds are built of: it is always evening there, and light has all colours.</summary>
internal static class WorldKit
{
    public const float Width = 3600, Front = 752, Low = 1420;

    public static readonly Tint[] Bright = [Tint.Of("#ff6fae"), Tint.Of("#ffd76a"), Tint.Of("#5fe6d8"), Tint.Of("#8aa4ff"), Tint.Of("#ff9a6a"), Tint.Of("#d08aff")];

    public static readonly Tint Dark = Tint.Of("#4c4a7a"), Warm = Tint.Of("#ffb765");

    public static AreaBook Open(string name, float earliest, float latest, float horizon, bool hasSky = true) => new(name)
    {
        Middle = 1800, Bounds = new SKRect(0, -340, Width, 1410), Horizon = horizon, Shore = Front + 30, HasSky = hasSky, Hours = (earliest, latest),
    };

    /// <summary>A shape that shines in its own colour.</summary>
    public static void Shine(Scenery scene, LightBook lights, SKPath shape, Tint colour, float halo = 24, float strength = 0.95f)
    {
        scene.Fill(shape, colour.Light.Mix(colour, 0.5f));
        lights.Add(shape, colour, 0.08f, halo, strength);
    }

    /// <summary>A tube of light along a line.</summary>
    public static void Tube(Scenery scene, LightBook lights, Tint colour, float width, params Vector2[] line) => Shine(scene, lights, new Ribbon(line, width / 2, width / 2).Outline(), colour, width * 2.6f);

    public static SKPath Ring(Vector2 at, float radius, float width, float flat = 1) =>
        Shape.Oval(at.X, at.Y, radius, radius * flat).Op(Shape.Oval(at.X, at.Y, radius - width, radius * flat - width), SKPathOp.Difference);

    /// <summary>A floor of boards that run to one point at the horizon.</summary>
    public static void Boards(Scenery scene, Tint near, Tint far, float vanishing, float horizon, float wide)
    {
        scene.Gradient(Shape.Box(0, Front - 10, Width, Low - Front + 10), Front, 1320, far, near, near.Shade);
        float grow = (Low - horizon) / (Front - horizon);
        int count = (int)(Width / wide) + 2;
        for (int i = -count; i < count; i++)
        {
            float from = i * wide, to = from + wide - 3;
            if (vanishing + to * grow < 0 && vanishing + to < 0) continue;
            if (vanishing + from > Width && vanishing + from * grow > Width) continue;
            SKPath board = Shape.Polygon(new(vanishing + from, Front), new(vanishing + to, Front), new(vanishing + to * grow, Low), new(vanishing + from * grow, Low));
            scene.Fill(board, scene.Chance(0.5f) ? near.Light.Fade(scene.Next(0.03f, 0.2f)) : near.Shade.Fade(scene.Next(0.04f, 0.24f)));
            scene.Line(near.Line.Fade(0.3f), 2, new(vanishing + to, Front), new(vanishing + to * grow, Low));
        }
    }

    /// <summary>What stands at the back of the street throws this on the ground.</summary>
    public static void Shade(Scenery scene, float from, float to) =>
        scene.Melt(Shape.Box(from, Front, to - from, 42), Front, Front + 42, Tint.Of("#3a2f6a").Fade(0.5f), Tint.Of("#3a2f6a").Fade(0));

    /// <summary>A rope over the viewer's head with things on it.</summary>
    public static void Garland(Scenery scene, float span, float sag, int count, Action<Vector2, int> hang)
    {
        int number = 0;
        for (float start = -900; start < Width + 1000; start += span)
        {
            Vector2 On(float share) => new(start + share * span, -40 + 4 * sag * share * (1 - share));
            scene.Line(Dark, 6, [.. Enumerable.Range(0, 13).Select(i => On(i / 12f))]);
            for (int i = 1; i <= count; i++) hang(On(i / (count + 1f)), number++);
        }
    }
}
