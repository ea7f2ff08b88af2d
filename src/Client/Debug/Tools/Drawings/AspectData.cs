/*
 * Holds a window's size and labels it, such as "Wide" above "(2400×1080)".
 */
namespace Velmo.IllustViewer;

/// <summary>A shape of window.</summary>
public readonly record struct AspectData(string Name, Vector2 Aspect)
{
    public string Label => FormattableString.Invariant($"{Name}\n({Aspect.X}×{Aspect.Y})");
}
