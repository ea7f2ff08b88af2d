using SkiaSharp;

namespace Velmo.Content.Drawing;

/// <summary>A cogwheel of a clock. All have teeth of one size, so any two can turn each other.</summary>
/// <param name="Turn">The angle of its first tooth, in degrees.</param>
internal readonly record struct Wheel(Vector2 At, int Teeth, float Turn = 0)
{
    /// <summary>What one tooth adds to a radius.</summary>
    private const float Tooth = 10;

    private float Radius => Teeth * Tooth;

    private float Pitch => 360f / Teeth;

    /// <summary>The wheel that this one turns.</summary>
    /// <param name="degrees">In which direction it lies.</param>
    public Wheel Next(int teeth, float degrees)
    {
        var next = new Wheel(At + Motifs.Way(degrees) * (Radius + teeth * Tooth), teeth);
        // A tooth of one reaches into a gap of the other.
        float share = 0.5f - (degrees - Turn) / Pitch;
        return next with { Turn = degrees + 180 - next.Pitch * share };
    }

    /// <param name="isFree">Hangs in the air and throws no shadow on a wall.</param>
    public void Draw(Scenery scene, Tint metal, bool isFree = false)
    {
        SKPath body = Outline();
        for (int i = 0; i < 5; i++) body = body.Op(Gap(Turn + i * 72), SKPathOp.Difference);
        if (!isFree) scene.Fill(body.Moved(-12, 20), metal.Line.Fade(0.4f));
        scene.Pencil.Part(body, metal, 9);
        scene.Pencil.Stroke(Shape.Oval(At.X, At.Y, Radius * 0.81f, Radius * 0.81f), metal.Light.Fade(0.45f), 4);
        scene.Pencil.Part(Shape.Oval(At.X, At.Y, Radius * 0.17f, Radius * 0.17f), metal.Light.Mix(metal, 0.5f), 5);
        scene.Pencil.Dot(At, Radius * 0.06f, metal.Line);
    }

    private SKPath Outline()
    {
        (float Turn, float Reach)[] tooth = [(-0.31f, -0.9f), (-0.17f, 0.85f), (0.17f, 0.85f), (0.31f, -0.9f)];
        var points = new Vector2[Teeth * 4];
        for (int i = 0; i < points.Length; i++)
        {
            (float turn, float reach) = tooth[i % 4];
            points[i] = At + Motifs.Way(Turn + (i / 4 + turn) * Pitch) * (Radius + reach * Tooth);
        }
        return Shape.Polygon(points);
    }

    /// <summary>What is left out between two spokes.</summary>
    private SKPath Gap(float degrees)
    {
        var points = new Vector2[18];
        for (int i = 0; i < 9; i++)
        {
            points[i] = At + Motifs.Way(degrees + 8 + i * 7) * Radius * 0.7f;
            points[17 - i] = At + Motifs.Way(degrees + 14 + i * 5.5f) * Radius * 0.28f;
        }
        return Shape.Polygon(points);
    }
}
