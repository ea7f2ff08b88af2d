/*
 * Renders a Text on a canvas and reads single pixels to see whether its paint ends where the
 * layout says. The points given to At count from the middle of the picture with y upwards, while
 * the layout counts a baseline from the bottom of its box and Skia's outline boxes grow downwards,
 * so the tests convert between the three.
 */
using SkiaSharp;

namespace Velmo.Engine.Tests.Texts;

public class TextDrawingTests() : DrawingTest(200, 100)
{
    [Theory]
    [InlineData(24)]
    [InlineData(40)]
    [InlineData(64)]
    public void Letters_and_outline_end_where_they_were_measured(float size)
    {
        Text text = new SceneObject("sign", isRect: true).AddComponent<Canvas>().SceneObject.AddComponent<Text>();
        text.Content = "■■";
        (text.FontSize, text.IsWrapped, text.Alignment) = (size, false, TextAlignment.Center);
        text.Color = new Color(1, 0, 0);
        (text.OutlineWidth, text.OutlineColor) = (6, new Color(0, 0, 1));
        Step();

        // The right square, as the font has it, counted from the middle of the text.
        TextGlyph square = text.Layout.Glyphs[1];
        using SKPath outline = square.Face.Outline(square.Id, size)!;
        SKRect box = outline.TightBounds;
        float right = text.PreferredWidth / 2 - square.Advance + box.Right;
        float baseline = text.Layout.Lines[0].Baseline - text.RectTransform.Size.Y / 2;
        int row = (int)(baseline - box.MidY);

        Assert.Equal("#ff0000ff", At((int)(right - 1.5f), row));
        // The outline is 6 wide: 1.5 and 4.5 outside the edge are blue, 7.5 is past it.
        Assert.Equal("#0000ffff", At((int)(right + 1.5f), row));
        Assert.Equal("#0000ffff", At((int)(right + 4.5f), row));
        Assert.Equal("#00000000", At((int)(right + 7.5f), row));
        Assert.Equal("#ff0000ff", At((int)right - 5, (int)(baseline - box.Top - 1.5f)));
        Assert.Equal("#0000ffff", At((int)right - 5, (int)(baseline - box.Top + 1.5f)));
    }

    [Fact]
    public void Letters_that_are_not_typed_yet_keep_their_places()
    {
        Text text = new SceneObject("sign", isRect: true).AddComponent<Canvas>().SceneObject.AddComponent<Text>();
        (text.Content, text.FontSize, text.IsWrapped, text.Alignment, text.VisibleLength) = ("■■", 64, false, TextAlignment.Center, 1);
        Step();
        (int left, int row) = ((int)(-text.PreferredWidth / 4), 0);
        // A quarter of the full width left of the middle is the middle of the first square. Were
        // only the visible part laid out, that square would stand in the middle of the box.
        Assert.Equal("#ffffffff", At(left, row));
        Assert.Equal("#00000000", At(-left, row));

        text.VisibleLength = 2;
        Step();
        Assert.Equal("#ffffffff", At(-left, row));
    }
}
