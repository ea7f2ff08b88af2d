namespace Velmo.Engine;

/// <summary>
/// A text that the player writes, also in Japanese. A click opens it; Enter, Escape or a press elsewhere closes it. Escape brings back
/// what it said before.
/// </summary>
public partial class InputField : Control
{
    private const char HiddenCharacter = '●';

    private readonly TextEditor editor = new();
    private Text? label;
    private SceneObject? placeholder, frame;
    private bool isHidden;

    /// <summary>Told at every change, by hand or by code.</summary>
    public Listeners<string> OnValueChanged { get; } = new();

    /// <summary>Told when Enter closes a field of one line, just before <see cref="OnEditEnded"/>.</summary>
    public Listeners<string> OnSubmitted { get; } = new();

    public Listeners<string> OnEditEnded { get; } = new();

    /// <summary>What it says. Text set by code is neither checked nor cut.</summary>
    public string Content
    {
        get => editor.Text;
        set
        {
            if (editor.Text == value) return;
            editor.SetText(value);
            Refresh();
            OnValueChanged.Invoke(value);
        }
    }

    /// <summary>Shows the content. A long one moves to keep the caret in view; a mask around it may cut it.</summary>
    public Text? Label
    {
        get => label;
        set
        {
            label = value;
            if (label is not null) label.HasMarkup = false;
            Refresh();
        }
    }

    /// <summary>Seen while there is no content.</summary>
    public SceneObject? Placeholder
    {
        get => placeholder;
        set
        {
            placeholder = value;
            Refresh();
        }
    }

    /// <summary>Seen while the field is open.</summary>
    public SceneObject? Frame
    {
        get => frame;
        set
        {
            frame = value;
            frame.OrNone()?.SetActive(IsEditing);
        }
    }

    /// <inheritdoc cref="TextEditor.Limit"/>
    public int CharacterLimit { get => editor.Limit; set => editor.Limit = value; }

    /// <inheritdoc cref="TextEditor.Check"/>
    public Func<string, int, char, char>? CharacterCheck { get => editor.Check; set => editor.Check = value; }

    /// <summary>Enter begins a new line.</summary>
    public bool IsMultiline { get => editor.AllowsLines; set => editor.AllowsLines = value; }

    /// <summary>Shows a dot for each character and gives nothing to the clipboard.</summary>
    public bool IsHidden
    {
        get => isHidden;
        set
        {
            isHidden = value;
            Refresh();
        }
    }

    public Color CaretColor { get; set; } = Color.Black;

    public Color SelectionColor { get; set; } = new(0.4f, 0.7f, 1, 0.5f);

    public bool IsEditing => Entry.Field == this;

    private static TextEntry Entry => Input.TextEntry;

    /// <summary>Opens the field, with the caret at the end.</summary>
    public void BeginEdit()
    {
        if (IsEditing || !IsUsable || label is null) return;
        Entry.Field?.EndEdit();
        Entry.Field = this;
        Entry.IsOn = true;
        Entry.Composition = "";
        before = editor.Text;
        openedIn = Time.Frame;
        place = label.RectTransform.AnchoredPosition;
        editor.MoveTo(editor.Text.Length, selects: false);
        marks = new SceneObject("marks", label.SceneObject.Parent, isRect: true).AddComponent<TextMarks>();
        marks.SceneObject.SiblingIndex = label.SceneObject.SiblingIndex;
        (marks.Text, marks.IsHitTarget) = (label, false);
        frame.OrNone()?.SetActive(true);
        ShowCaret();
    }

    /// <summary>Closes the field. What is still being composed stays as it is written.</summary>
    public void EndEdit()
    {
        if (!IsEditing) return;
        string composed = Entry.Composition;
        Close();
        if (composed.Length > 0) Edit(composed, static (it, text) => it.Write(text));
        OnEditEnded.Invoke(editor.Text);
    }

    protected override void OnDisabled() => EndEdit();

    private void Close()
    {
        Entry.Field = null;
        Entry.IsOn = false;
        Entry.Composition = "";
        marks.OrNone()?.SceneObject.Destroy();
        frame.OrNone()?.SetActive(false);
        if (label.IsAlive()) label.RectTransform.AnchoredPosition = place;
        Refresh();
    }

    /// <summary>Does something to the text, and tells if that changed it.</summary>
    private void Edit<T>(T value, Action<TextEditor, T> change)
    {
        string old = editor.Text;
        change(editor, value);
        ShowCaret();
        if (editor.Text != old) OnValueChanged.Invoke(editor.Text);
    }

    private void Refresh()
    {
        string composed = IsEditing ? Entry.Composition : "";
        if (label.IsAlive())
        {
            string text = editor.Text.Insert(editor.Caret, composed);
            label.Content = isHidden ? new string(HiddenCharacter, text.Length) : text;
        }

        placeholder.OrNone()?.SetActive(editor.Text.Length + composed.Length == 0);
    }
}
