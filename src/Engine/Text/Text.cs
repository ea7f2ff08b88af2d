namespace Velmo.Engine;

/// <summary>Writes a text into its rectangle. Its sizes are right as soon as it is set.</summary>
public class Text : Graphic, ILayoutSize
{
    private readonly TextLayout layout = new();
    private char[] letters = [];
    private int length;
    private string? content = "";
    private Icon icon;
    private TextStyle style = new(Font.Medium, 32) { IsWrapped = true, HasMarkup = true, Alignment = TextAlignment.Left };
    private TextEffects effects = new();

    /// <summary>What it says. None is the empty text.</summary>
    public string Content
    {
        get => content ??= new string(letters, 0, length);
        set
        {
            SetContent(value);
            content = value ?? "";
        }
    }

    /// <summary>Writes an icon in place of words.</summary>
    public Icon Icon
    {
        get => icon;
        set
        {
            icon = value;
            Content = value.ToString();
        }
    }

    public Font Font { get => style.Font; set => SetStyle(style with { Font = value }); }

    public float FontSize { get => style.Size; set => SetStyle(style with { Size = value }); }

    public TextAlignment Alignment { get => style.Alignment; set => SetStyle(style with { Alignment = value }); }

    /// <inheritdoc cref="TextStyle.IsWrapped"/>
    public bool IsWrapped { get => style.IsWrapped; set => SetStyle(style with { IsWrapped = value }); }

    /// <inheritdoc cref="TextStyle.LineSpacing"/>
    public float LineSpacing { get => style.LineSpacing; set => SetStyle(style with { LineSpacing = value }); }

    /// <inheritdoc cref="TextStyle.HasMarkup"/>
    public bool HasMarkup { get => style.HasMarkup; set => SetStyle(style with { HasMarkup = value }); }

    /// <inheritdoc cref="TextEffects.OutlineWidth"/>
    public float OutlineWidth { get => effects.OutlineWidth; set => Set(ref effects, effects with { OutlineWidth = value }); }

    public Color OutlineColor { get => effects.OutlineColor; set => Set(ref effects, effects with { OutlineColor = value }); }

    /// <inheritdoc cref="TextEffects.Shadow"/>
    public Shadow Shadow { get => effects.Shadow; set => Set(ref effects, effects with { Shadow = value }); }

    /// <summary>So many UTF-16 units are seen; the others keep their places. For a text that is typed: no word jumps to the next line.</summary>
    public int VisibleLength
    {
        get => layout.VisibleLength;
        set
        {
            if (layout.VisibleLength == value) return;
            layout.VisibleLength = value;
            MarkChanged();
        }
    }

    public float PreferredWidth => Layout.PreferredWidth;

    /// <summary>At the present width of the rectangle, if lines are broken there.</summary>
    public float PreferredHeight => Layout.PreferredHeight;

    /// <summary>Where each letter stands, counted from the lower left corner of the rectangle: for carets, selections and touches.</summary>
    public TextLayout Layout
    {
        get
        {
            layout.Set(letters.AsSpan(0, length), style, RectTransform.Size);
            return layout;
        }
    }

    /// <summary>Sets the text without making a string: a number may change in every frame and leave no garbage.</summary>
    public void SetContent(ReadOnlySpan<char> text)
    {
        if (text.SequenceEqual(letters.AsSpan(0, length))) return;
        if (letters.Length < text.Length) letters = new char[Math.Max(text.Length, letters.Length * 2)];
        text.CopyTo(letters);
        length = text.Length;
        content = null;
        MarkResized();
    }

    protected override void Draw(DrawList list) =>
        Layout.Draw(list, Transform.LocalToWorld, RectTransform.Rect.Min, DrawnColor, effects, Material);

    private void SetStyle(in TextStyle value)
    {
        if (value == style) return;
        style = value;
        MarkResized();
    }
}
