namespace Velmo.Content.Drawing;

/// <summary>Half widths of a body and the length of its legs, for a head of 100 units.</summary>
internal sealed record Build
{
    public float Neck { get; init; } = 12.5f;
    public float Shoulders { get; init; } = 45;
    public float Ribs { get; init; } = 35;
    public float Waist { get; init; } = 27;
    public float Hips { get; init; } = 37;
    public float Legs { get; init; } = 1;
}
