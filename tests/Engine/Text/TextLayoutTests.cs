/*
 * Runs TextLayout through wrapping, measuring, alignment, fonts and odd input. Each test calls Set
 * and then reads Lines, Glyphs, the preferred size or a caret, which describe the latest Set,
 * since one layout serves the whole test. Widths are mostly given in ems of 20 units, where a
 * Japanese character is one em wide. LinesOf turns glyph ranges back into pieces of the source
 * string for comparison.
 */
namespace Velmo.Engine.Tests.Texts;

public class TextLayoutTests
{
    private const float Em = 20;
    private static readonly TextStyle Plain = new(Font.Medium, Em);
    private readonly TextLayout layout = new();

    [Theory]
    [InlineData("月ゆき三号エレベーター、出発。", 5, "月ゆき三号", "エレベー", "ター、出", "発。")] // ー and 、 never begin a line.
    [InlineData("「港」と「灯」をかぞえて", 4, "「港」と", "「灯」を", "かぞえて")]
    [InlineData("あいう「えお", 4, "あいう", "「えお")]
    [InlineData("Last Ferry, First Light", 5, "Last ", "Ferry, ", "First ", "Light")]
    [InlineData("one\ntwo\r\nthree\n", 9, "one", "two", "three", "")]
    [InlineData("港　の灯", 2, "港　", "の灯")] // The wide space takes a character's room, but none at a line's end.
    [InlineData("well-known", 4, "well-", "known")]
    [InlineData("1,182,450点", 3, "1,182", ",450", "点")] // A number breaks only where nothing else helps.
    [InlineData("𠮷野家𠮷野家", 2, "𠮷野", "家𠮷", "野家")]
    [InlineData("港", 0, "港")]
    [InlineData("", 5, "")]
    public void Lines_break_where_a_reader_expects_it(string text, float ems, params string[] lines)
    {
        // Five ems are 100 units, room for five Japanese characters. The height of 0 shows that
        // lines are not dropped for want of room.
        layout.Set(text, Plain with { IsWrapped = true }, new Vector2(ems * Em, 0));
        Assert.Equal(lines, LinesOf(text));
    }

    [Theory]
    [InlineData("月ゆき Last Ferry 1,182,450")]
    [InlineData("<color=#ff5599>12</color>/<size=28>50</size> AVATAR")]
    [InlineData("ends with spaces   ")]
    public void A_box_as_wide_as_the_text_holds_it_in_one_line(string text)
    {
        for (float size = 10; size < 200; size += 0.7f)
        {
            TextStyle style = Plain with { Size = size, IsWrapped = true, HasMarkup = true };
            // PreferredWidth does not depend on the box, so a narrow one serves to measure.
            layout.Set(text, style, new Vector2(10, 0));
            float width = layout.PreferredWidth;
            layout.Set(text, style, new Vector2(width, 0));

            // A width that came out short by a rounding error would wrap the end of the text; the
            // many sizes give such errors a chance to show.
            Assert.Equal(1, layout.Lines.Length);
            Assert.Equal(width, layout.Lines[0].Width, 0.01f);
            TextGlyph last = layout.Glyphs[^1];
            Assert.Equal(width, last.X + last.Advance, 0.01f);
        }
    }

    [Fact]
    public void Lines_stand_apart_by_the_font_times_the_spacing()
    {
        layout.Set("一\n二", Plain, default);
        float first = layout.Lines[0].Baseline, second = layout.Lines[1].Baseline, loose = layout.PreferredHeight;
        Assert.Equal(Font.Medium.Face.LineHeight * Em, first - second, 0.001f);
        layout.Set("一\n二", Plain with { LineSpacing = 0.5f }, default);
        // Two lines have one gap between them, so half the spacing takes half a line from the
        // height.
        Assert.Equal(Font.Medium.Face.LineHeight * Em / 2, loose - layout.PreferredHeight, 0.001f);
    }

    [Theory]
    [InlineData(TextAlignment.TopLeft, 0, 1)]
    [InlineData(TextAlignment.Center, 0.5f, 0.5f)]
    [InlineData(TextAlignment.BottomRight, 1, 0)]
    public void A_text_sits_in_its_box_as_told(TextAlignment alignment, float across, float up)
    {
        var box = new Vector2(300, 100);
        layout.Set("港の灯", Plain with { Alignment = alignment }, box);
        Rect line = layout.CaretAt(0);
        // The factors are the shares of the free room that lie left of and below the text. A text
        // 60 wide in the box of 300 has 240 free, so Center begins at 120.
        Assert.Equal((box.X - layout.PreferredWidth) * across, line.Min.X, 0.001f);
        Assert.Equal((box.Y - layout.PreferredHeight) * up, line.Min.Y, 0.001f);
    }

    [Fact]
    public void Digits_have_one_width_and_icons_stand_among_letters()
    {
        foreach (Font font in new[] { Font.Medium, Font.ExtraBold })
        {
            layout.Set("0123456789", new TextStyle(font, Em), default);
            foreach (TextGlyph digit in layout.Glyphs) Assert.Equal(layout.Glyphs[0].Advance, digit.Advance);
        }

        layout.Set(Icon.Parse("heart") + "あ", Plain, default);
        // The icon is as wide as one character, though it comes from another face.
        Assert.Equal(2 * Em, layout.PreferredWidth, 0.01f);
        Assert.NotEqual(layout.Glyphs[0].Face, layout.Glyphs[1].Face);
        Assert.Throws<FormatException>(() => Icon.Parse("no-such-icon"));
    }

    [Fact]
    public void A_character_that_no_font_has_leaves_a_box()
    {
        layout.Set("□", Plain, default);
        ushort box = layout.Glyphs[0].Id;
        layout.Set("한", Plain, default);
        Assert.Equal(box, layout.Glyphs[0].Id);
    }

    [Fact]
    public void A_font_of_ones_own_borrows_what_it_lacks()
    {
        using Stream data = typeof(Font).Assembly.GetManifestResourceStream("lucide.ttf")!;
        byte[] file = new byte[data.Length];
        data.ReadExactly(file);
        layout.Set(Icon.Parse("heart") + "あ", new TextStyle(Font.Read("signs", file), Em), default);
        // The icon is found in the given font; あ is not, and comes from Medium.
        Assert.Equal(["signs", Font.Medium.Name], layout.Glyphs.ToArray().Select(glyph => glyph.Face.Name));

        var error = Assert.Throws<InvalidDataException>(() => Font.Read("letters", new byte[500]));
        Assert.Contains("letters", error.Message);
    }

    [Fact]
    public void A_number_that_counts_allocates_nothing()
    {
        TextStyle style = Plain with { Alignment = TextAlignment.Right, IsWrapped = true };
        Span<char> digits = stackalloc char[16];
        long before = 0;
        for (int score = 0; score < 20_000; score++)
        {
            // The first 10,000 rounds let buffers grow and code be compiled; only the rest is
            // measured.
            if (score == 10_000) before = GC.GetAllocatedBytesForCurrentThread();
            (1_000_000 + score * 37).TryFormat(digits, out int length, "N0");
            // Numbers run to 1,739,963, nine characters, and stay a span, as a string would itself
            // allocate.
            layout.Set(digits[..length], style, new Vector2(400, 50));
        }

        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    [Theory]
    [InlineData("\ud83d")] // Half a character.
    [InlineData("\udc00\ud83d\udc00")]
    [InlineData("\0\a\u001b[31m\u202e\u200f\ufeff")]
    [InlineData("e\u0301\u0301\u0301\u0301")]
    [InlineData("한국어 😀👨‍👩‍👧 עברית")]
    [InlineData("<color=#ff")]
    [InlineData("\r\r\n\n\r")]
    public void Text_of_players_may_hold_anything(string part)
    {
        foreach (int times in new[] { 1, 20_000 })
        {
            string text = string.Concat(Enumerable.Repeat(part, times));
            layout.Set(text, Plain with { IsWrapped = true, HasMarkup = true }, new Vector2(100, 100));
            Assert.True(float.IsFinite(layout.PreferredWidth) && float.IsFinite(layout.PreferredHeight));
            // The index may point behind the last character, so text.Length itself is allowed.
            Assert.InRange(layout.IndexAt(new Vector2(50, 50)), 0, text.Length);
            Assert.Equal(0, layout.CaretAt(text.Length).Width);
        }
    }

    private string[] LinesOf(string text)
    {
        var lines = new List<string>();
        foreach (TextLine line in layout.Lines)
        {
            // End is the first glyph after the line. A line break has a glyph that belongs to no
            // line, so for "one" that is the \n at index 3 and the piece stops before it. An empty
            // line has no first glyph and starts at the text's end, so only the last line may be
            // empty here.
            int start = line.First < line.End ? layout.Glyphs[line.First].Index : text.Length;
            int end = line.End < layout.Glyphs.Length ? layout.Glyphs[line.End].Index : text.Length;
            // The \r of \r\n still belongs to its line.
            lines.Add(text[start..end].TrimEnd('\r'));
        }

        return [.. lines];
    }
}
