namespace Velmo.Content.Concerts;

/// <summary>A value on its slow way while a shot lasts.</summary>
internal readonly record struct Sweep(float From, float To)
{
    public static implicit operator Sweep(float still) => new(still, still);

    public static implicit operator Sweep((float From, float To) way) => new(way.From, way.To);

    public float At(float share) => float.Lerp(From, To, share);
}
