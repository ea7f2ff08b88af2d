namespace Velmo;

/// <summary>What stands in brackets: a face, a gesture, a sound or an effect.</summary>
/// <param name="At">Before which letter of the line; 0 with its beginning.</param>
public sealed record ScriptCue(int At)
{
    /// <summary>None is whoever speaks.</summary>
    public ScriptPerson? Person { get; init; }

    public string Face { get; init; } = "";

    public ScriptGesture? Gesture { get; init; }

    public string Sound { get; init; } = "";

    public string Effect { get; init; } = "";

    public bool IsOfPerson => Face.Length > 0 || Gesture is not null;
}
