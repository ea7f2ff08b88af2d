/*
 * Gets the boxes of two character ranges from the text's layout and adds them to the draw list,
 * followed by the caret. Boxes count from the Min corner of the text's rectangle and follow the
 * text's transform, not this object's.
 */
namespace Velmo.Engine;

/// <summary>What shows behind the letters of a text that is being edited: selection, caret and the line under a composition.</summary>
internal sealed class TextMarks : Graphic
{
    private const float CaretWidth = 3, LineWidth = 2;

    /// <summary>
    /// Shared by both ranges, so it is emptied before each is collected; otherwise the selection
    /// would be drawn again as lines.
    /// </summary>
    private readonly List<Rect> boxes = [];

    public Text Text { get; set; } = null!;

    public (int Start, int End) Selection { get; set; }

    public (int Start, int End) Composition { get; set; }

    public Color SelectionColor { get; set; }

    /// <summary>The caret's box; none while it blinks.</summary>
    public Rect? Caret { get; set; }

    protected override void Draw(DrawList list)
    {
        boxes.Clear();
        Text.Layout.AddRects(Selection.Start, Selection.End, boxes);
        foreach (Rect box in boxes) Draw(list, box, SelectionColor.WithAlpha(SelectionColor.A * GroupAlpha), 4);

        boxes.Clear();
        Text.Layout.AddRects(Composition.Start, Composition.End, boxes);
        foreach (Rect box in boxes) Draw(list, box with { Size = new Vector2(box.Width, LineWidth) }, DrawnColor, 0);
        if (Caret is not { } caret) return;
        // Centres the caret on its box's Min edge: at 10 it reaches from 8.5 to 11.5.
        Draw(list, new Rect(caret.Min - new Vector2(CaretWidth / 2, 0), new Vector2(CaretWidth, caret.Height)), DrawnColor, 1);
    }

    private void Draw(DrawList list, Rect box, Color color, float corner)
    {
        Vector2 center = Text.RectTransform.Rect.Min + box.Center;
        // The left matrix applies first: the box is moved within the text, then taken to the
        // world.
        Matrix4x4 toWorld = Matrix4x4.CreateTranslation(new Vector3(center, 0)) * Text.Transform.LocalToWorld;
        list.AddShape(Shape.Box(box.Size, corner), toWorld, color);
    }
}
