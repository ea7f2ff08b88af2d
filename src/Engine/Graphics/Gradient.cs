namespace Velmo.Engine;

/// <summary>A colour that changes along a line. A plain colour converts to it.</summary>
/// <param name="Angle">Where the line leads, in degrees: 0 up, 90 to the right, 180 down, 135 to the lower right corner.</param>
public readonly record struct Gradient(Color From, Color To, float Angle = 180)
{
    public static implicit operator Gradient(Color color) => new(color, color);

    /// <summary>The colour at a place from the middle of a box. It goes on past the ends, so that corners outside the box fit.</summary>
    public Color At(Vector2 place, Vector2 boxSize)
    {
        if (From == To) return From;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(Angle));
        float length = MathF.Abs(boxSize.X * sin) + MathF.Abs(boxSize.Y * cos);
        float t = 0.5f + (place.X * sin + place.Y * cos) / MathF.Max(length, float.Epsilon);
        return Color.From(From.ToVector4() + (To.ToVector4() - From.ToVector4()) * t);
    }
}
