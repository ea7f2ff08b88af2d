namespace Velmo.Engine;

/// <summary>Writing text with the system's help: composition, and a keyboard on screens that have none.</summary>
public sealed class TextEntry
{
    /// <summary>On while a text field is being edited. Only then do keystrokes carry text.</summary>
    public bool IsOn { get; set; }

    /// <summary>The field that is being edited; there is only one.</summary>
    internal InputField? Field { get; set; }

    /// <summary>The keys of this frame belong to the field, also the one that closes it.</summary>
    internal bool HasKeys { get; set; }

    /// <summary>The field on the screen, in pixels: the system shows its suggestions beside it.</summary>
    public Rect Area { get; set; }

    /// <summary>Text that is being composed and belongs to the field only once it is typed. Shown at the caret, underlined.</summary>
    public string Composition { get; set; } = "";

    /// <summary>Where the caret stands within the composition.</summary>
    public int CompositionCaret { get => Math.Clamp(field, 0, Composition.Length); set; }
}
