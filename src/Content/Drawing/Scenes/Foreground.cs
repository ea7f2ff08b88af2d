/*
 * Paints the last layer, in front of everything else, chosen by a name such as "leaves" or
 * "drums". ScenePainter turns the softness from BlurOf into pixels and calls Draw inside that blur
 * with the camera left out, so coordinates here belong to the frame. Small motifs are painted
 * right in Draw, bigger ones in a method of their own, while Dark, Lit and Near fit colours to the
 * hour. Scattered motifs draw on the random numbers that earlier layers share, so a change there
 * moves them too.
 */
using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>Draws what stands right before the viewer, at the edges of a picture, so that one looks past it.</summary>
internal static partial class Foreground
{
    private static readonly Tint[] Bright = [Tint.Of("#ff6fae"), Tint.Of("#ffd76a"), Tint.Of("#5fe6d8"), Tint.Of("#8aa4ff")];

    /// <summary>How far out of focus it is. Drums stand at the drummer's hands, all else at the viewer's nose.</summary>
    public static float BlurOf(string kind) => kind switch
    {
        "drums" => 0.8f,
        "porthole" or "car" or "window" or "table" or "desk" => 0,
        _ => 6,
    };

    /// <summary>
    /// An unknown name fails here, while BlurOf gives it 6, so a new motif needs a case here and,
    /// if 6 is too soft, one there as well.
    /// </summary>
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
                    // Even numbers go left and odd ones right, five against four. As Bright has
                    // four colours, the left gets only its first and third, the right its second
                    // and fourth.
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
                DrawCymbal(scene, new Vector2(95, 690), 12);
                DrawCymbal(scene, new Vector2(1190, 660), -14);
                DrawDrum(scene, 300, 862, 180);
                DrawDrum(scene, 980, 866, 180);
                // Comes last because it stands before the other two: its shell reaches from 475 to
                // 805 and covers 5 units of each neighbour, which end at 480 and begin at 800.
                DrawDrum(scene, 640, 905, 165);
                break;
            case "gears":
                scene.Fill(Motifs.Gear(new Vector2(1570, 930), 250, 13), Near(scene, Tint.Of("#b98a4a")));
                scene.Fill(Motifs.Gear(new Vector2(-10, 60), 190, 11), Near(scene, Tint.Of("#8a6a5a")));
                break;
            case "porthole": DrawPorthole(scene); break;
            case "car": DrawCar(scene); break;
            case "window": DrawWindow(scene); break;
            case "table":
                DrawTable(scene, isDesk: false);
                DrawMug(scene, new Vector2(1180, 842), Tint.Of("#5fc4b8"));
                DrawMug(scene, new Vector2(1345, 862), Tint.Of("#ffb35a"));
                break;
            case "bench": DrawTable(scene, isDesk: false); break;
            case "desk": DrawTable(scene, isDesk: true); break;
            case "ropes":
                scene.Line(Dark(scene), 30, [new(-60, 1040), new(90, 480), new(170, -60)]);
                scene.Line(Dark(scene), 22, [new(110, 1040), new(170, 480), new(196, -60)]);
                break;
            case "curtain":
                foreach (int side in new[] { 0, 1 })
                {
                    for (int i = 0; i < 3; i++)
                    {
                        // The right side mirrors the left about x 800: folds start at -50, 24 and
                        // 98, and at 1650, 1576 and 1502. At the top each is 96 wide but only 74
                        // from the next, so the later one overlaps it by 22.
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

    /// <summary>
    /// The size is half the drum's width, and y is the height of its skin. The order runs from back
    /// to front: the rim hides the upper ends of the screws, and the smaller skin, 9 units higher,
    /// leaves steel in sight at the sides and in front.
    /// </summary>
    private static void DrawDrum(Scenery scene, float x, float y, float size)
    {
        Tint shell = Near(scene, Tint.Of("#ff5f8c")), steel = Near(scene, Tint.Of("#e4e6f4")), skin = Near(scene, Tint.White);
        SKPath body = Shape.Pieces(
            [new(x - size, y), new(x + size, y)], [new(x + size, y), new(x + size, 1000)], [new(x + size, 1000), new(x - size, 1000)]);
        scene.Pencil.Part(body, shell, size * 0.16f);
        scene.Box(x + size * 0.55f, y, size * 0.12f, 200, shell.Light.Fade(0.55f));
        // Places across the drum as shares of its half width; beyond -1 or 1 the root below has no
        // value. With y 862 and size 180, the screw at 0.1 starts near 905 and the one at 0.9 near
        // 881.
        foreach (float turn in new[] { -0.84f, -0.4f, 0.1f, 0.56f, 0.9f })
        {
            // Screws hold the skin; those in the middle lie lower.
            float top = y + size * 0.24f * MathF.Sqrt(1 - turn * turn);
            scene.Pencil.Tone(Shape.Box(x + turn * size - 6, top, 12, 54, 5), steel, 4);
        }
        scene.Pencil.Part(Shape.Oval(x, y + 9, size * 1.02f, size * 0.25f), steel, 7);
        scene.Pencil.Part(Shape.Oval(x, y, size * 0.97f, size * 0.22f), skin, 9);
        scene.Pencil.Stroke(Shape.Oval(x, y, size * 0.5f, size * 0.11f), skin.Shade.Fade(0.7f), 3);
    }

    /// <summary>
    /// The stand goes first, so the plate covers its upper end. Plate lifts an oval and then turns
    /// it about the same point, which keeps rings and dome in place on the metal at any tilt.
    /// </summary>
    private static void DrawCymbal(Scenery scene, Vector2 at, float tilt)
    {
        Tint brass = Near(scene, Tint.Of("#ffcf5a"));
        SKPath Plate(float width, float height, float up) =>
            Shape.Oval(at.X, at.Y - up, width, height).Turned(SKMatrix.CreateRotationDegrees(tilt, at.X, at.Y));
        scene.Line(Dark(scene), 10, at, new(at.X, 1000));
        scene.Pencil.Part(Plate(180, 19, 0), brass, 7);
        foreach (float ring in new[] { 130f, 84 }) scene.Pencil.Stroke(Plate(ring, 12 * ring / 130, 1), brass.Shade.Fade(0.8f), 2.5f);
        scene.Pencil.Part(Plate(34, 11, 9), brass.Light.Mix(brass, 0.5f), 4);
    }

    private static Tint Dark(Scenery scene) => scene.Hour.Near.Shade.Mix(scene.Hour.Near, 0.4f);

    /// <summary>
    /// The darker the sky, the more of the hour's colour goes in: a share of 0.08 where L of the
    /// first sky colour is 1, and 0.7 where it is 0.
    /// </summary>
    private static Tint Lit(Scenery scene, Tint colour) => colour.Mix(scene.Hour.Near, 0.62f * (1 - scene.Hour.Sky[0].L) + 0.08f);

    /// <summary>Things that stand in the person's own light keep more of their colour.</summary>
    private static Tint Near(Scenery scene, Tint colour) => colour.Mix(scene.Hour.Near, 0.3f * (1 - scene.Hour.Sky[0].L));

    private static void Leaves(Scenery scene, Tint green)
    {
        foreach (int side in new[] { -1, 1 })
        {
            var root = new Vector2(side < 0 ? -90 : 1690, 1060);
            for (int i = 0; i < 7; i++)
            {
                // From the one that stands to the one that lies, each bowing outwards.
                float turn = -90 - side * (2 + i * 12), length = scene.Next(380, 500) - i * 26;
                // On the left turn runs from -88 to -16, on the right from -92 to -164, and the
                // tip goes 16 further the same way, which bends the leaf. The last leaf of a side
                // is 224 to 344 long.
                Vector2 middle = root + Motifs.Way(turn) * length * 0.55f, tip = root + Motifs.Way(turn - side * 16) * length;
                Tint colour = Lit(scene, i % 2 == 0 ? green : green.Shade);
                scene.Pencil.Brush(colour, 92, Taper.Both, root, middle, tip);
                scene.Pencil.Brush(colour.Light.Fade(0.3f), 9, Taper.End, root, middle, tip);
            }
        }
    }
}
