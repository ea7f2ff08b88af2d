/*
 * Carries scroll offsets as doubles, so that a far offset and an origin can be added or subtracted
 * before the small result is rounded to floats.
 */
namespace Velmo.Engine;

/// <summary>How far a content has moved, exact also where a list of 100,000 rows ends.</summary>
public readonly record struct ScrollPosition(double X, double Y)
{
    public double this[int axis] => axis == 0 ? X : Y;

    public ScrollPosition With(int axis, double value) => axis == 0 ? this with { X = value } : this with { Y = value };

    public static implicit operator ScrollPosition(Vector2 value) => new(value.X, value.Y);

    /// <summary>
    /// Explicit because it rounds: near 100,000 a float moves in steps of 1/128.
    /// </summary>
    public static explicit operator Vector2(ScrollPosition value) => new((float)value.X, (float)value.Y);

    public static ScrollPosition operator +(ScrollPosition a, ScrollPosition b) => new(a.X + b.X, a.Y + b.Y);

    public static ScrollPosition operator -(ScrollPosition a, ScrollPosition b) => new(a.X - b.X, a.Y - b.Y);
}
