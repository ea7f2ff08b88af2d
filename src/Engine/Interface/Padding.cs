namespace Velmo.Engine;

/// <summary>Gaps between a rectangle and what lies in it.</summary>
public readonly record struct Padding(float Left, float Right, float Top, float Bottom)
{
    public Padding(float all) : this(all, all, all, all)
    {
    }

    internal Vector2 Size => new(Left + Right, Top + Bottom);
}
