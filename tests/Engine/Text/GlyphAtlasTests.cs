/*
 * Checks that GlyphAtlas gives pictures places that neither leave their page nor overlap, and that
 * WarmUp loads beforehand what a layout will ask for. Both tests start with an empty atlas, since
 * xUnit builds the class anew for each, so the count of 8 comes from the warming up alone.
 */
namespace Velmo.Engine.Tests.Texts;

public class GlyphAtlasTests
{
    private readonly GlyphAtlas atlas = new();

    [Fact]
    public void Every_glyph_has_a_place_of_its_own()
    {
        var taken = new List<(Texture Page, PixelArea Area)>();
        for (ushort glyph = 20; glyph < 140; glyph++)
        {
            foreach (GlyphDetail detail in Enum.GetValues<GlyphDetail>())
            {
                (Texture? page, PixelArea area, _) = atlas.Find(Font.ExtraBold.Face, glyph, detail);
                if (page is null) continue;
                Assert.True(area.X + area.Width <= page.Width && area.Y + area.Height <= page.Height);
                Assert.DoesNotContain(taken, other => other.Page == page && Overlap(other.Area, area));
                taken.Add((page, area));
            }
        }

        Assert.NotEmpty(taken);
    }

    [Fact]
    public async Task Warming_up_brings_all_that_showing_the_text_needs()
    {
        await atlas.WarmUp("港 24", Font.Medium, 64, hasEffects: true);
        int count = atlas.Count;
        var layout = new TextLayout();
        layout.Set("港 24", new TextStyle(Font.Medium, 64), default);
        foreach (TextGlyph glyph in layout.Glyphs)
        {
            atlas.Find(glyph.Face, glyph.Id, GlyphDetail.Large);
            atlas.Find(glyph.Face, glyph.Id, GlyphDetail.Wide);
        }

        // Four characters, the space among them, at two details each.
        Assert.Equal(8, count);
        Assert.Equal(count, atlas.Count);
    }

    /// <summary>
    /// Areas that only touch do not overlap: one from 0 to 10 and one from 10 to 20 fail at 10 &lt;
    /// 10.
    /// </summary>
    private static bool Overlap(PixelArea a, PixelArea b) =>
        a.X < b.X + b.Width && b.X < a.X + a.Width && a.Y < b.Y + b.Height && b.Y < a.Y + a.Height;
}
