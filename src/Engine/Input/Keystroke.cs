namespace Velmo.Engine;

/// <summary>A key that went down, or text that was typed; both come in one list, in the order in which the hand made them.</summary>
/// <param name="Key"><see cref="Key.None"/> for text.</param>
/// <param name="Letter">What the key writes on the user's keyboard, in lower case: for shortcuts such as Ctrl + C.</param>
/// <param name="Text">Typed or composed text; none for a key.</param>
/// <param name="IsRepeat">The key is being held and repeats itself.</param>
/// <param name="Time">On the clock of <see cref="Time.RealtimeSinceStartup"/>.</param>
public readonly record struct Keystroke(Key Key, char Letter, string? Text, bool IsRepeat, double Time)
{
    /// <summary>Shift was held. A quick hand has let go of it before the frame comes.</summary>
    public bool HasShift { get; init; }

    /// <summary>Ctrl or the system's key was held.</summary>
    public bool IsCommand { get; init; }

    /// <summary>What the key would have written in a field. Only while none was open, since then no text comes.</summary>
    public char Written { get; init; }
}
