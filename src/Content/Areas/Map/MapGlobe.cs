/*
 * Draws the glass globes that stand for other worlds on the map, each as images of its own. Draw
 * gives the open globe, DrawClosed the same one full of mist and DrawShine only a ring of light;
 * all three go through OnSheet and so have the same size and middle and can be laid over each
 * other. Inside the open globe a whole place is painted flat, bent by a mesh of triangles and then
 * covered by a figure. Stand and glass are shared by the open and the closed globe.
 */
using SkiaSharp;
using Velmo.Content.Drawing;
using Velmo.Content.Small;

namespace Velmo.Content.Areas.Map;

/// <summary>A Velmo world under glass: a whole place of the cards, bent, and somebody of the unit whose world it is.</summary>
internal sealed record MapGlobe(int Area, string Place, string Hour, string Stand, int Person, string Motion, float Moment)
{
    /// <summary>
    /// The sheet is 300 by 340 units, or 450 by 510 pixels. With Middle as origin it reaches from
    /// -150 to 190 in height, which holds the ball down to 130 and the stand below it, down to 176.
    /// </summary>
    private const float Radius = 130, Scale = 1.5f, Floor = 100, Tall = 172;
    private const int Width = 300, Height = 340, Middle = 150;

    /// <summary>
    /// Person is an index into the list of traits, so a change in the order of that list would put
    /// somebody else under the glass.
    /// </summary>
    public static readonly MapGlobe[] All =
    [
        new(7, "signal", "dusk", "#8a6fd0", 25, Manner.Wave, 0.5f), new(8, "festival", "dusk", "#e8604f", 13, Manner.Joy, 0.42f), new(9, "bower", "golden", "#4fae84", 5, Manner.Wave, 0.6f),
        new(10, "neon", "night", "#4a5fd0", 12, Manner.Joy, 0.5f), new(11, "theatre", "night", "#b8445f", 19, Manner.Wave, 0.5f), new(12, "cellar", "night", "#b8804a", 16, Manner.Joy, 0.45f),
    ];

    private static readonly SKPath Ball = Shape.Oval(0, 0, Radius, Radius).Shared();

    public SKImage Draw() => OnSheet(DrawWorld);

    /// <summary>While nobody may go there: the glass is full of mist.</summary>
    public SKImage DrawClosed() => OnSheet(scene =>
    {
        DrawStand(scene, Tint.Of(Stand).Mix(Tint.Of("#b9bcd8"), 0.62f), Tint.Of("#d9dcee"));
        scene.Gradient(Ball, -Radius, Radius, Tint.Of("#dfe4f6"), Tint.Of("#a4acd2"));
        scene.Pencil.Within(Ball, () =>
        {
            // The clouds reach past the rim and are cut off by the ball.
            for (int i = 0; i < 26; i++) scene.Pencil.Haze(new Vector2(scene.Next(-120, 120), scene.Next(-100, 120)), scene.Next(40, 84), scene.Next(20, 40), Tint.White.Fade(0.4f));
        });
        DrawGlass(scene);
    });

    /// <summary>The light that it throws around itself.</summary>
    public SKImage DrawShine() => OnSheet(scene =>
    {
        Tint light = Tint.Of(Stand).Light;
        using var paint = new SKPaint
        {
            Shader = SKShader.CreateRadialGradient(SKPoint.Empty, Middle, [light.Fade(0), light.Fade(0), light.Fade(0.9f), light.Fade(0)], [0, 0.8f, 0.87f, 1], SKShaderTileMode.Clamp),
        };
        // The radius of the gradient is 150: clear up to 120, strongest near 130, where the rim of
        // the ball is, and clear again at 150. The ring so fades out before the left, right and
        // upper edges of the sheet can cut it.
        scene.Canvas.DrawCircle(0, 0, Middle, paint);
    });

    private SKImage OnSheet(Action<Scenery> draw) => Picture.Draw((int)(Width * Scale), (int)(Height * Scale), canvas =>
    {
        // The scale comes first, so that the move counts in units: 150 units are 225 pixels.
        canvas.Scale(Scale);
        canvas.Translate(Middle, Middle);
        draw(new Scenery(canvas, Drawing.Hour.Of(Hour), Place));
    });

    private void DrawWorld(Scenery scene)
    {
        // The stand begins at 108 and the ball ends at 130, so the stand is painted first and the
        // ball sits in it.
        DrawStand(scene, Tint.Of(Stand), Tint.Of("#ffd98a"));
        scene.Pencil.Within(Ball, () =>
        {
            using SKImage place = Picture.Draw((int)Scenery.Width, (int)Scenery.Height, inside => PlaceBook.Of(Place).Behind(new Scenery(inside, Drawing.Hour.Of(Hour), Place)));
            // Only the place is bent. Shadow and figure come after it and keep their shape, though
            // all of them are cut by the ball.
            Bend(scene.Canvas, place);
            scene.Fill(Shape.Oval(0, Floor, 42, 10), Tint.Of("#1a1440").Fade(0.42f));
            scene.Canvas.Save();
            scene.Canvas.Translate(0, Floor);
            // The feet stand on Floor at 100 and the figure is 172 high, so its top lies near -72,
            // with room left under the glass.
            new SmallFigure(TraitsReader.All[Person]).Draw(scene.Canvas, Tall, Motion + "_f", Moment);
            scene.Canvas.Restore();
        });
        DrawGlass(scene);
    }

    private static void DrawStand(Scenery scene, Tint wood, Tint gold)
    {
        scene.Pencil.Part(
            Shape.Pieces([new(-84, 108), new(84, 108)], [new(84, 108), new(96, 136), new(104, 168)], [new(104, 168), new(-104, 168)], [new(-104, 168), new(-96, 136), new(-84, 108)]), wood, 10);
        scene.Box(-108, 160, 216, 16, wood.Light.Mix(wood, 0.4f), 8);
        scene.Box(-92, 124, 184, 5, gold, 2);
        scene.Pencil.Part(Motifs.NoteHead(new Vector2(0, 145), 15), gold, 3);
    }

    /// <summary>Glass shows a whole place, large in the middle and pressed together at its rim.</summary>
    private static void Bend(SKCanvas canvas, SKImage place)
    {
        // The mesh has 15 rings of 49 points, 735 in all, which has to stay within the range of
        // ushort, because the corners are stored as such.
        const int Rings = 14, Spokes = 48;
        var at = new List<SKPoint>();
        var from = new List<SKPoint>();
        var corners = new List<ushort>();
        for (int ring = 0; ring <= Rings; ring++)
        {
            // The last spoke repeats the direction of the first, so the circle closes without any
            // special case for the corners.
            for (int spoke = 0; spoke <= Spokes; spoke++)
            {
                // The ring at r takes its picture from bent. Halfway out that is only 0.31, so the
                // middle appears enlarged; at the rim it is exactly 1 but rises steeply, which
                // presses the outer part of the place together.
                float r = ring / (float)Rings, bent = 0.56f * r + 0.44f * r * r * r * r;
                Vector2 way = Motifs.Way(spoke * 360f / Spokes);
                // One unit more than the ball, so that no gap opens between the straight edges of
                // the mesh and the round limit.
                at.Add(way * r * (Radius + 1));
                from.Add(new Vector2(Scenery.Width / 2, Scenery.Height / 2 + 12) + way * new Vector2(770, 478) * bent);
                // Points on the last ring or the last spoke only close the cells before them and
                // begin none of their own.
                if (ring == Rings || spoke == Spokes) continue;
                // A ring outward is 49 points further on. For ring 1 and spoke 2 here is 51 and
                // next is 100, and the cell becomes the triangles 51, 100, 52 and 52, 100, 101.
                int here = ring * (Spokes + 1) + spoke, next = here + Spokes + 1;
                corners.AddRange([(ushort)here, (ushort)next, (ushort)(here + 1), (ushort)(here + 1), (ushort)next, (ushort)(next + 1)]);
            }
        }

        using SKShader picture = place.ToShader(SKShaderTileMode.Clamp, SKShaderTileMode.Clamp, new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        using var paint = new SKPaint { Shader = picture };
        using SKVertices mesh = SKVertices.CreateCopy(SKVertexMode.Triangles, [.. at], [.. from], null, [.. corners]);
        canvas.DrawVertices(mesh, SKBlendMode.Modulate, paint);
    }

    /// <summary>Darkest at its rim; light gathers opposite of the lamp.</summary>
    private static void DrawGlass(Scenery scene)
    {
        scene.Pencil.Within(Ball, () =>
        {
            // Clear up to 94 units from the middle, then a dark violet that is strongest near 121,
            // then a pale edge.
            scene.Pencil.Fill(Ball, SKShader.CreateRadialGradient(
                SKPoint.Empty, Radius, [SKColors.Transparent, SKColors.Transparent, new SKColor(40, 30, 90, 70), new SKColor(230, 240, 255, 190)], [0, 0.72f, 0.93f, 1], SKShaderTileMode.Clamp));
            // This glow lies low on the right, while the bright strokes below sit high on the
            // left. Screen can only brighten, so the world behind it stays visible.
            scene.Pencil.Fill(Ball, SKShader.CreateRadialGradient(new SKPoint(46, 74), 90, [new SKColor(255, 240, 220, 110), SKColors.Transparent], SKShaderTileMode.Clamp), SKBlendMode.Screen);
        });
        scene.Pencil.Stroke(Ball, Tint.White.Fade(0.9f), 5);
        scene.Pencil.Brush(Tint.White.Fade(0.85f), 17, Taper.Both, Motifs.Way(-166) * 108, Motifs.Way(-138) * 110, Motifs.Way(-108) * 108);
        scene.Fill(Shape.Oval(-28, -106, 9, 6).Turned(SKMatrix.CreateRotationDegrees(12, -28, -106)), Tint.White.Fade(0.85f));
    }
}
