/*
 * Checks which tags TextLayout takes as markup and that TextMarkup.Escape keeps a name from acting
 * as one. Read lays a text out and spells each glyph as its letter, size and colour, so a
 * recognised tag leaves no letters of its own while a refused one appears letter by letter.
 * Colours of six or eight digits are taken, one of three is not, and closing a tag brings back
 * what held before it.
 */
namespace Velmo.Engine.Tests.Texts;

public class TextMarkupTests
{
    private readonly TextLayout layout = new();

    /// <summary>Each letter is followed by its size where that is not 20, and by its colour where it has one.</summary>
    [Theory]
    [InlineData("<color=#ff5599>a</color>b", "a(#ff5599ff) b")]
    [InlineData("<color=#FF559980>a</color>b", "a(#ff559980) b")]
    [InlineData("<size=28>a<color=#000000>b</color></size>c", "a28 b28(#000000ff) c")]
    [InlineData("<color=#111111>a<color=#222222>b</color>c</color>d", "a(#111111ff) b(#222222ff) c(#111111ff) d")]
    [InlineData("<size=30>a", "a30")] // Typed out letter by letter, a text lacks its end for a while.
    [InlineData("a</color>", "a < / c o l o r >")]
    [InlineData("<b>a", "< b > a")]
    [InlineData("<color=red>", "< c o l o r = r e d >")]
    [InlineData("<color=#f59>", "< c o l o r = # f 5 9 >")]
    [InlineData("<size=-5>", "< s i z e = - 5 >")]
    [InlineData("<size=1e9>", "< s i z e = 1 e 9 >")]
    [InlineData("<size=99999>", "< s i z e = 9 9 9 9 9 >")]
    [InlineData("<size=NaN>", "< s i z e = N a N >")]
    public void Only_colour_and_size_are_tags(string text, string letters) => Assert.Equal(letters, Read(text, hasMarkup: true));

    [Fact]
    public void Markup_can_be_off() => Assert.Equal("< s i z e = 2 8 > a", Read("<size=28>a", hasMarkup: false));

    [Theory]
    [InlineData("<size=200>BIG</size>")]
    [InlineData("</color><color=#00000000>")]
    [InlineData("a < b, <<color=#ff0000>")]
    public void An_escaped_name_shows_as_it_was_written(string name)
    {
        var style = new TextStyle(Font.Medium, 20);
        layout.Set(name, style, default);
        float width = layout.PreferredWidth;

        layout.Set($"<color=#ff5599>{TextMarkup.Escape(name)}</color>", style with { HasMarkup = true }, default);
        Assert.Equal(width, layout.PreferredWidth, 0.01f);
        // A colour tag in the name would change the red of 1, a size tag the 20, and a closing tag
        // would leave later glyphs without a colour, so that Value throws.
        foreach (TextGlyph glyph in layout.Glyphs) Assert.Equal((20f, 1f), (glyph.Size, glyph.Color!.Value.R));
    }

    private string Read(string text, bool hasMarkup)
    {
        layout.Set(text, new TextStyle(Font.Medium, 20) { HasMarkup = hasMarkup }, default);
        var letters = new List<string>();
        // Index counts in the source with its tags: the a of "<size=28>a" is at 9.
        foreach (TextGlyph glyph in layout.Glyphs)
            letters.Add($"{text[glyph.Index]}{(glyph.Size == 20 ? "" : $"{glyph.Size}")}{(glyph.Color is { } color ? $"({Code(color)})" : "")}");
        return string.Join(' ', letters);
    }

    /// <summary>
    /// Channels are cut to whole numbers, so 0.5 gives 127, written 7f.
    /// </summary>
    private static string Code(Color color) =>
        $"#{(int)(color.R * 255):x2}{(int)(color.G * 255):x2}{(int)(color.B * 255):x2}{(int)(color.A * 255):x2}";
}
