/*
 * Checks that TextLayout translates between places in a string and points in its box, both ways,
 * and that a selection gets its rectangles. Heights grow upwards, so y 90 in a box of 100 lies in
 * the first line.
 */
namespace Velmo.Engine.Tests.Texts;

public class TextCaretTests
{
    private static readonly TextStyle Style = new(Font.Medium, 20) { IsWrapped = true };
    private readonly TextLayout layout = new();

    /// <summary>
    /// Places count UTF-16 units, so 𠮷 fills 0 and 1 and the next place is 2. The last place is the
    /// text's length.
    /// </summary>
    [Theory]
    [InlineData("office 港\n\nか\u3099く", new[] { 0, 1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 12, 13 })] // Within "ffi", not between か and its mark.
    [InlineData("𠮷a", new[] { 0, 2, 3 })]
    [InlineData("", new[] { 0 })]
    public void A_tap_on_the_caret_finds_its_place_again(string text, int[] places)
    {
        layout.Set(text, Style, new Vector2(300, 200));
        foreach (int place in places)
        {
            Rect caret = layout.CaretAt(place);
            Assert.Equal(place, layout.IndexAt(caret.Center));
        }
    }

    [Fact]
    public void A_tap_beside_the_text_finds_the_nearest_place()
    {
        layout.Set("あいうえお", Style, new Vector2(60, 100)); // Two lines: あいう, えお.
        Assert.Equal(0, layout.IndexAt(new Vector2(-50, 500)));
        Assert.Equal(2, layout.IndexAt(new Vector2(500, 90))); // Place 3 is the beginning of the second line.
        Assert.Equal(5, layout.IndexAt(new Vector2(500, -500)));
    }

    [Fact]
    public void A_selection_has_a_box_in_each_line()
    {
        layout.Set("あいうえお", Style, new Vector2(60, 100));
        var rects = new List<Rect>();
        layout.AddRects(1, 4, rects);
        // い and う fill 20 to 60 in the upper line, え fills 0 to 20 in the lower.
        Assert.Equal([(20f, 60f), (0f, 20f)], rects.Select(rect => (rect.Min.X, rect.Max.X)));
        Assert.Equal(rects[0].Min.Y - Font.Medium.Face.LineHeight * 20, rects[1].Min.Y, 0.001f);
    }
}
