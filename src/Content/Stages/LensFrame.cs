using System.Text;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>Soft things in the corners of the picture, right before the lens. A song's page names them: "frame: blossoms".</summary>
internal static class LensFrame
{
    /// <summary>A window of 16:9, and around it what wider and higher ones see besides.</summary>
    private const int Width = 640, Height = 360, Margin = 80;

    private static readonly Dictionary<string, Action<Pencil>> All = new() { ["blossoms"] = DrawBlossoms, ["bulbs"] = DrawBulbs, ["drops"] = DrawDrops };

    public static IEnumerable<string> Words => All.Keys;

    /// <summary>The game holds it so that it is as high as the picture.</summary>
    public static IEnumerable<(string File, byte[] Data)> Files(string word)
    {
        using SKImage picture = Picture.Draw(Width + 2 * Margin, Height + 2 * Margin, canvas =>
        {
            canvas.Translate(Margin, Margin);
            Picture.Soften(canvas, word == "drops" ? 1.2f : 5, () => All[word](new Pencil(canvas, 1)));
        });
        return
        [
            ("frame.png", Picture.Png(picture)), StageFiles.Material("frame", "Velmo/Default", "_MainTex frame"), StageFiles.Model(StageFrame.Panel()),
            ("decoration.xml", Encoding.UTF8.GetBytes("""<Part><MeshRenderer mesh="panel" sharedMaterial="frame" sortingOrder="20" rotation="0 180 0" scale="4.4444 2.8889 1"/></Part>""")),
        ];
    }

    private static void DrawBlossoms(Pencil pencil)
    {
        foreach ((Vector2 at, float size, int colour) in (ReadOnlySpan<(Vector2, float, int)>)
        [
            (new(20, 330), 62, 0), (new(94, 352), 40, 2), (new(0, 262), 36, 4), (new(628, 26), 58, 3), (new(566, 6), 36, 0), (new(640, 92), 34, 2), (new(612, 350), 44, 1),
            (new(-56, 318), 56, 1), (new(-34, 404), 66, 3), (new(70, 424), 54, 0), (new(672, 408), 52, 0),
            (new(692, 44), 52, 4), (new(672, -40), 62, 1), (new(588, -52), 44, 2),
        ])
        {
            for (int i = 0; i < 3; i++) pencil.Fill(Motifs.Leaf(at + Motifs.Way(i * 70 - 60) * size * 0.9f, size * 0.55f, i * 70 - 60), Greenery.Leaf.Shade.Fade(0.85f));
            pencil.Fill(Motifs.Flower(at, size), Greenery.Blossoms[colour].Fade(0.92f));
            pencil.Dot(at, size * 0.24f, Tint.Of("#ffe08a"));
        }
    }

    /// <summary>A string of lamps, far out of focus.</summary>
    private static void DrawBulbs(Pencil pencil)
    {
        for (int i = -1; i < 13; i++)
        {
            float x = i * 58, y = 14 + 26 * MathF.Abs(MathF.Sin(i * 0.8f));
            pencil.Dot(new(x, y), 17 + (i + 3) % 3 * 4, Tint.Of(i % 3 == 0 ? "#ffb46a" : "#ffe0a0").Fade(0.42f));
            pencil.Stroke(Shape.Oval(x, y, 17 + (i + 3) % 3 * 4, 17 + (i + 3) % 3 * 4), Tint.Of("#fff2d0").Fade(0.35f), 2);
        }
    }

    /// <summary>Rain on the glass.</summary>
    private static void DrawDrops(Pencil pencil)
    {
        for (int i = 0; i < 90; i++)
        {
            // None in the middle, where people and notes are.
            Vector2 at = new(i * 97 % (Width + 2 * Margin) - Margin, i * 61 % (Height + 2 * Margin) - Margin);
            if (MathF.Abs(at.X - 320) < 190 && at.Y > 40) continue;
            float size = 3 + i * 5 % 8;
            pencil.Fill(Motifs.Drop(at, size), Tint.White.Fade(0.2f));
            pencil.Stroke(Motifs.Drop(at, size), Tint.White.Fade(0.34f), 1.2f);
            pencil.Dot(at + new Vector2(-size * 0.2f, size * 0.1f), size * 0.2f, Tint.White.Fade(0.8f));
        }
    }
}
