using SkiaSharp;
using Velmo.Shared;

namespace Velmo.Content.Drawing;

/// <summary>A square of 100 units to draw a jacket on.</summary>
/// <param name="pixels">Its width in the picture.</param>
internal sealed class Sleeve(SKCanvas canvas, string seed, int pixels)
{
    private SeededRandom random = new(Seeds.Of(seed));

    public Pencil Pencil { get; } = new(canvas, 1);

    public float Next(float from, float to) => from + (to - from) * random.NextFloat();

    public void Fill(SKPath shape, SKColor colour) => Pencil.Fill(shape, colour);

    public void Box(float x, float y, float width, float height, SKColor colour, float corner = 0) => Fill(
        Shape.Box(x, y, width, height, corner), colour);

    public void Disc(float x, float y, float radius, SKColor colour) => Fill(Shape.Oval(x, y, radius, radius), colour);

    public void Line(SKColor colour, float width, params ReadOnlySpan<Vector2> points) => Pencil.Stroke(Shape.Curve(points), colour, width);

    /// <summary>The ground, from top to bottom.</summary>
    public void Sky(params ReadOnlySpan<string> colours)
    {
        var tints = new SKColor[colours.Length];
        for (int i = 0; i < tints.Length; i++) tints[i] = Tint.Of(colours[i]);
        Pencil.Fill(
            Shape.Box(0, 0, 100, 100), SKShader.CreateLinearGradient(
                new SKPoint(0, 0), new SKPoint(0, 100), tints, SKShaderTileMode.Clamp));
    }

    public void Glow(float x, float y, float radius, Tint colour, float strength = 0.8f)
    {
        using SKShader light = SKShader.CreateRadialGradient(
            new SKPoint(x, y), radius, [colour.Fade(strength), colour.Fade(strength * 0.4f), colour.Fade(0)], [0, 0.4f, 1],
            SKShaderTileMode.Clamp);
        Pencil.Fill(Shape.Oval(x, y, radius, radius), light, SKBlendMode.Screen);
    }

    /// <summary>Wedges of light that turn about a place.</summary>
    public void Rays(float x, float y, int count, SKColor colour)
    {
        for (int i = 0; i < count; i++)
        {
            float turn = i * 360f / count, width = 180f / count;
            Fill(
                Shape.Polygon(
                    new Vector2(x, y), new Vector2(x, y) + Motifs.Way(turn) * 150, new Vector2(x, y) + Motifs.Way(turn + width) * 150),
                colour);
        }
    }

    /// <summary>Draws with the brushes of places. A place's unit is a tenth of the sleeve's.</summary>
    public void Scene(string hour, Action<Scenery> draw)
    {
        canvas.Save();
        canvas.Scale(0.1f);
        draw(new Scenery(canvas, Hour.Of(hour), seed));
        canvas.Restore();
    }

    /// <summary>A singer, from words such as "pose wave mood joy at 40 eyes 30 size 0.3", in the light of an hour.</summary>
    /// <param name="lamp">Where the light stands.</param>
    public void Person(int id, string words, string hour, Vector2 lamp)
    {
        var actor = Actor.Read(new PageLine($"actor {words}", default), TraitsReader.All[id]);
        float unit = pixels / 100f;
        SKMatrix place = SKMatrix.CreateScale(unit, unit).PreConcat(actor.Matrix());
        using SKImage figure = Picture.Draw(pixels, pixels, figures =>
        {
            figures.SetMatrix(in place);
            actor.Painter(figures, lamp.X < actor.Face.X ? -1 : 1, Hour.Of(hour).Glow).Draw();
        });
        canvas.Save();
        canvas.ResetMatrix();
        Lighting.Lay(canvas, figure, Hour.Of(hour), lamp * unit, actor.Face * unit, actor.Scale * unit);
        canvas.Restore();
    }
}
