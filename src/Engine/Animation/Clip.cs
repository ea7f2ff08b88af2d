namespace Velmo.Engine;

/// <summary>One property that a clip moves: on which object, of which component, and a curve for each of its numbers.</summary>
/// <param name="Path">Names from the animated object down, such as "window/title"; empty for the object itself.</param>
/// <param name="Component">The component's class name. "Transform" is the placement, "SceneObject" the object ("Active").</param>
/// <param name="Curves">One for each number of the value; none leaves that number alone.</param>
public sealed record ClipTrack(string Path, string Component, string Property, Curve?[] Curves);

/// <summary>Calls a component operation by name when the clip passes its time.</summary>
public readonly record struct ClipEvent(float Time, string Operation, string? Value = null);

/// <summary>Movement over time, for any object whose parts have the names that it asks for.</summary>
public sealed class Clip : EngineObject
{
    public Clip(string name, float length, bool loops = false)
    {
        Name = name;
        Length = length;
        Loops = loops;
    }

    public float Length { get; }

    public bool Loops { get; }

    public List<ClipTrack> Tracks { get; } = [];

    public List<ClipEvent> Events { get; } = [];
}
