/*
 * Draws the small pictures that fly over a stage and writes the template parts that use them. One
 * name links it all: it is the key in Pictures, the sharedMaterial that Part writes, and the name
 * of the picture and material files. Part turns a flight into attributes, split at semicolons and
 * line ends, so each entry needs a word, a space and a value, and no word may come twice. Once a
 * template is complete, FilesOf searches it for these names and yields files for those it finds.
 */
using System.Xml.Linq;
using SkiaSharp;
using Velmo.Content.Drawing;

namespace Velmo.Content.Stages;

/// <summary>Small things that fly over a stage: their pictures, and the parts of a template that let them fly.</summary>
internal static class Specks
{
    /// <summary>
    /// A new name needs an entry in Pictures too. Without one, FilesOf passes over it silently and
    /// FileOf throws.
    /// </summary>
    public const string Spark = "spark", Water = "water", Lantern = "lantern", Scrap = "scrap", Petal = "petal", Note = "note", Ring = "ring", Moth = "moth", Letter = "letter", Bird = "bird";

    /// <summary>
    /// The drawings use plain numbers for a square of 64 with its middle at 32, so a change here
    /// alone would leave them off centre.
    /// </summary>
    private const int Size = 64;

    /// <summary>
    /// These get _Shine 1 in their material, and the other pictures 0.3.
    /// </summary>
    private static readonly string[] Shining = [Spark, Lantern, Note, Ring];

    private static readonly Dictionary<string, Action<Pencil>> Pictures = new()
    {
        [Spark] = static pencil => DrawGlow(pencil, 30),
        [Water] = static pencil => pencil.Fill(Shape.Oval(32, 32, 13, 22), SKColors.White.WithAlpha(150)),
        [Lantern] = DrawLantern,
        [Scrap] = static pencil => pencil.Fill(Shape.Box(6, 14, 52, 36, 3), SKColors.White),
        [Petal] = static pencil => pencil.Fill(Shape.Pieces([new(32, 58), new(10, 36), new(22, 8)], [new(22, 8), new(32, 16)], [new(32, 16), new(42, 8)], [new(42, 8), new(54, 36), new(32, 58)]), SKColors.White),
        [Note] = DrawNote,
        [Ring] = static pencil =>
        {
            // Radii 10, 19 and 28 with alpha 200, 140 and 80: the rings fade outwards, and the
            // widest, with half its stroke, ends at 29.2, inside the picture.
            for (int i = 0; i < 3; i++) pencil.Stroke(Shape.Oval(32, 32, 10 + i * 9, 10 + i * 9), SKColors.White.WithAlpha((byte)(200 - i * 60)), 2.4f);
        },
        [Moth] = static pencil =>
        {
            // The wings are mirrored about x = 32: 19 and 45 are both 13 away, 23 and 41 both 9.
            // The body comes after them so that it covers where they meet.
            pencil.Fill(Shape.Union(Motifs.Leaf(new(19, 28), 18, -150), Motifs.Leaf(new(45, 28), 18, -30), Motifs.Leaf(new(23, 42), 12, 130), Motifs.Leaf(new(41, 42), 12, 50)), SKColors.White);
            pencil.Fill(Shape.Oval(32, 34, 3, 11), new SKColor(190, 160, 170));
        },
        [Letter] = static pencil =>
        {
            pencil.Fill(Shape.Box(4, 14, 56, 38, 3), SKColors.White);
            pencil.Stroke(Shape.Polygon(new(4, 15), new(32, 37), new(60, 15)), new SKColor(190, 170, 200), 3);
            // Drawn last, on the point where the fold's two lines meet, so that it covers their
            // corner as a seal.
            pencil.Fill(Motifs.Heart(new(32, 37), 7), new SKColor(255, 90, 130));
        },
        [Bird] = static pencil =>
        {
            pencil.Fill(Shape.Polygon(new(4, 30), new(30, 34), new(62, 26), new(40, 46), new(24, 46)), SKColors.White);
            // The shaded wing lies over the body and under the white one, which is drawn after it.
            pencil.Fill(Shape.Polygon(new(30, 34), new(16, 4), new(44, 31)), new SKColor(225, 215, 240));
            pencil.Fill(Shape.Polygon(new(34, 34), new(34, 8), new(50, 30)), SKColors.White);
        },
    };

    /// <summary>What a stage alone has. Songs let it come and go by this name.</summary>
    public static XElement Wonder(string picture, string flight) => Part("Wonder", picture, flight);

    /// <summary>Coloured paper. It falls behind people, so that no piece crosses a face.</summary>
    public static XElement Paper() => Part("Paper", Scrap, """
        count 80; from -5 4.6 -2.6; to 5 6 -0.9; way 0 -0.62 0; spread 0.12 0.16 0.05; sway 0.16; spin 0.6; life 9; size 0.026
        colors #ff6fae, #ffd76a, #5fe6d8, #8aa4ff, #d08aff
        """);

    /// <param name="flight">How they fly, in the words of the component: "count 90; life 12".</param>
    public static XElement Part(string name, string picture, string flight) => StageFiles.Part(
        "MeshRenderer", name,
        [
            ("class", "StageWonder"), ("sharedMaterial", picture), ("sortingOrder", "4"),
            .. flight.Split([';', '\n'], StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries).Select(static it => it.Split(' ', 2)).Select(static it => (it[0], it[1])),
        ]);

    /// <summary>The pictures and materials of what a template lets fly.</summary>
    public static IEnumerable<(string File, byte[] Data)> FilesOf(XElement template)
    {
        // Descendants leaves out the template's own root, so a part has to lie inside it to be
        // found. However many parts share a picture, its files come once.
        foreach (string name in Pictures.Keys.Where(name => template.Descendants().Any(part => part.Attribute("sharedMaterial")?.Value == name)))
        {
            yield return FileOf(name);
            yield return StageFiles.Material(name, "Velmo/StageSpecks", $"_MainTex {name}", Shining.Contains(name) ? "_Shine 1" : "_Shine 0.3");
        }
    }

    public static (string File, byte[] Data) FileOf(string name)
    {
        using SKImage picture = Picture.Draw(Size, Size, canvas => Pictures[name](new Pencil(canvas, 1)));
        // The name becomes the file name that the material's _MainTex line refers to. The PNG
        // bytes are made before the image is disposed.
        return ($"{name}.png", Picture.Png(picture));
    }

    private static void DrawGlow(Pencil pencil, float radius)
    {
        // With a radius of 30 the alpha is 230 at 7.2 pixels, 60 at 12.6 and 0 at the rim. Clamp
        // carries that last, clear colour into the corners; a radius above 32 would be cut off at
        // the edges.
        using var shader = SKShader.CreateRadialGradient(new SKPoint(32, 32), radius, [SKColors.White, SKColors.White.WithAlpha(230), SKColors.White.WithAlpha(60), SKColors.White.WithAlpha(0)], [0, 0.24f, 0.42f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = shader };
        pencil.Canvas.DrawRect(0, 0, Size, Size, paint);
    }

    private static void DrawNote(Pencil pencil)
    {
        pencil.Fill(Motifs.NoteHead(new(24, 46), 11), SKColors.White);
        pencil.Fill(Shape.Box(32, 12, 3.4f, 34), SKColors.White);
        // Three curves, each starting where the one before ended, and the last returns to (33,
        // 10). That edge lies within the stem, which spans 32 to 35.4, so no gap shows.
        pencil.Fill(Shape.Pieces([new(33, 10), new(50, 22), new(46, 36)], [new(46, 36), new(44, 26), new(33, 22)], [new(33, 22), new(33, 10)]), SKColors.White);
    }

    private static void DrawLantern(Pencil pencil)
    {
        // The glow goes down first, so that the lantern, its flame and its base stay crisp on top
        // of it.
        using (var shader = SKShader.CreateRadialGradient(new SKPoint(32, 34), 31, [SKColors.White.WithAlpha(120), SKColors.White.WithAlpha(0)], SKShaderTileMode.Clamp))
        using (var paint = new SKPaint { Shader = shader }) pencil.Canvas.DrawRect(0, 0, Size, Size, paint);
        pencil.Fill(Shape.Box(21, 18, 22, 31, 8), new SKColor(255, 214, 170));
        pencil.Fill(Shape.Oval(32, 39, 7, 9), SKColors.White);
        pencil.Fill(Shape.Box(25, 47, 14, 3, 1), new SKColor(150, 90, 90));
    }
}
