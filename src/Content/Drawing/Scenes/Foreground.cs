using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what stands right before the viewer, at the edges of a picture, so that one looks past it.</summary>
internal static class Foreground
{
    private static readonly Tint[] Bright = [Tint.Of("#ff6fae"), Tint.Of("#ffd76a"), Tint.Of("#5fe6d8"), Tint.Of("#8aa4ff")];

    public static void Draw(Scenery scene, string kind)
    {
        switch (kind)
        {
            case "leaves": Leaves(scene, Tint.Of("#2f7a62")); break;
            case "flowers":
                Leaves(scene, Tint.Of("#3f8a6a"));
                foreach ((float x, float y, float size) in new[] { (90f, 870f, 78f), (250, 950, 54), (1530, 900, 88), (1370, 975, 52) })
                {
                    scene.Fill(Motifs.Flower(new Vector2(x, y), size), Lit(scene, Tint.Of(x is < 200 or > 1500 ? "#ff9cb8" : "#fff2d8")));
                    scene.Fill(Shape.Oval(x, y, size * 0.28f, size * 0.28f), Lit(scene, Tint.Of("#ffc24a")));
                }
                break;
            case "bulbs":
                for (int i = 0; i < 7; i++)
                {
                    var at = new Vector2(-40 + i * 280, 30 + 60 * MathF.Cos(i * 1.9f));
                    scene.Glow(at, 190, scene.Hour.Glow, 0.9f);
                    scene.Pencil.Dot(at, 40, scene.Hour.Glow.Light.Fade(0.8f));
                }
                break;
            case "lights":
                for (int i = 0; i < 9; i++)
                {
                    bool isLeft = i % 2 == 0;
                    var at = new Vector2(isLeft ? scene.Next(-30, 330) : scene.Next(1270, 1630), scene.Next(620, 980));
                    scene.Pencil.Dot(at, scene.Next(34, 92), Bright[i % Bright.Length].Fade(0.42f));
                }
                break;
            case "rail":
                scene.Line(Dark(scene), 46, [new(-40, 900), new(1640, 965)]);
                scene.Line(Dark(scene), 34, [new(190, 880), new(170, 1020)]);
                scene.Line(Dark(scene), 34, [new(1390, 940), new(1380, 1020)]);
                break;
            case "drums":
                foreach ((float x, float y, float size) in new[] { (300f, 862f, 180f), (980, 866, 180), (640, 905, 165) })
                {
                    scene.Fill(Shape.Box(x - size, y, size * 2, 200), Lit(scene, Tint.Of("#ff5f8c")));
                    scene.Fill(Shape.Oval(x, y, size, size * 0.24f), Lit(scene, Tint.Of("#d8dcf0")));
                    scene.Fill(Shape.Oval(x, y - 6, size * 0.92f, size * 0.2f), Lit(scene, Tint.White));
                }
                foreach ((float x, float y, float turn) in new[] { (95f, 690f, 12f), (1190, 660, -14) })
                {
                    scene.Line(Dark(scene), 10, [new(x, y), new(x, 1000)]);
                    scene.Fill(
                        Shape.Oval(x, y, 180, 17).Turned(SKMatrix.CreateRotationDegrees(turn, x, y)), Lit(scene, Tint.Of("#ffcf5a")));
                }
                break;
            case "gears":
                scene.Fill(Motifs.Gear(new Vector2(1570, 930), 250, 13), Lit(scene, Tint.Of("#b98a4a")));
                scene.Fill(Motifs.Gear(new Vector2(-10, 60), 190, 11), Lit(scene, Tint.Of("#8a6a5a")));
                break;
            case "ropes":
                scene.Line(Dark(scene), 30, [new(-60, 1040), new(90, 480), new(170, -60)]);
                scene.Line(Dark(scene), 22, [new(110, 1040), new(170, 480), new(196, -60)]);
                break;
            case "curtain":
                foreach (int side in new[] { 0, 1 })
                {
                    for (int i = 0; i < 3; i++)
                    {
                        float x = side == 0 ? i * 74 - 50 : 1650 - i * 74, way = side == 0 ? 1 : -1;
                        scene.Fill(
                            Shape.Pieces(
                                [new(x, -20), new(x + way * 96, -20)],
                                [new(x + way * 96, -20), new(x + way * (70 - i * 12), 420), new(x + way * 104, 1010)],
                                [new(x, 1010), new(x, -20)]),
                            Lit(scene, Tint.Of(i % 2 == 0 ? "#a83a5c" : "#7c2a50")));
                    }
                }
                break;
            default: throw new InvalidDataException($"Nothing named \"{kind}\" stands in front.");
        }
    }

    private static Tint Dark(Scenery scene) => scene.Hour.Near.Shade.Mix(scene.Hour.Near, 0.4f);

    private static Tint Lit(Scenery scene, Tint colour) => colour.Mix(scene.Hour.Near, 0.62f * (1 - scene.Hour.Sky[0].L) + 0.08f);

    private static void Leaves(Scenery scene, Tint green)
    {
        foreach (int side in new[] { -1, 1 })
        {
            var root = new Vector2(side < 0 ? -90 : 1690, 1060);
            for (int i = 0; i < 7; i++)
            {
                // From the one that stands to the one that lies, each bowing outwards.
                float turn = -90 - side * (2 + i * 12), length = scene.Next(380, 500) - i * 26;
                Vector2 middle = root + Motifs.Way(turn) * length * 0.55f, tip = root + Motifs.Way(turn - side * 16) * length;
                Tint colour = Lit(scene, i % 2 == 0 ? green : green.Shade);
                scene.Pencil.Brush(colour, 92, Taper.Both, root, middle, tip);
                scene.Pencil.Brush(colour.Light.Fade(0.3f), 9, Taper.End, root, middle, tip);
            }
        }
    }
}
