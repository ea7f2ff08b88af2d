using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>
/// The pictures of all glyphs that were ever shown, side by side on large pages, so that texts share their draw calls. Nothing leaves:
/// even with every character of its fonts it stays smaller than one video.
/// </summary>
public sealed class GlyphAtlas
{
    private const int PageSize = 2048;

    // Smooth sampling at a picture's rim must not reach its neighbour.
    private const int Gap = 1;

    private readonly Dictionary<(FontFace Face, ushort Glyph, GlyphDetail Detail), AtlasGlyph> glyphs = [];
    private Texture? page;
    private ShelfPacker packer = new(0, 0);

    internal int Count => glyphs.Count;

    /// <summary>Draws the glyphs of a text on another thread, so that showing it later costs nothing. Ends when they are here.</summary>
    /// <param name="hasEffects">Whether it will have an outline or a shadow.</param>
    public async Task WarmUp(string text, Font font, float size, bool hasEffects = false)
    {
        var layout = new TextLayout();
        layout.Set(text, new TextStyle(font, size), default);
        var missing = new HashSet<(FontFace Face, ushort Glyph, GlyphDetail Detail)>();
        foreach (TextGlyph glyph in layout.Glyphs)
        {
            missing.Add((glyph.Face, glyph.Id, GlyphDetails.For(size)));
            if (hasEffects) missing.Add((glyph.Face, glyph.Id, GlyphDetail.Wide));
        }

        missing.ExceptWith(glyphs.Keys);
        var drawn = await OtherThreads.Do(() => missing.Select(key => (Key: key, Picture: GlyphPicture.Draw(key.Face, key.Glyph, key.Detail))).ToList());
        foreach (var (key, picture) in drawn)
            if (!glyphs.ContainsKey(key)) glyphs[key] = Place(picture);
    }

    internal AtlasGlyph Find(FontFace face, ushort glyph, GlyphDetail detail)
    {
        ref AtlasGlyph found = ref CollectionsMarshal.GetValueRefOrAddDefault(glyphs, (face, glyph, detail), out bool isKnown);
        if (!isKnown) found = Place(GlyphPicture.Draw(face, glyph, detail));
        return found;
    }

    private AtlasGlyph Place(GlyphPicture picture)
    {
        if (picture.Width == 0) return default;
        if (!packer.TryPlace(picture.Width + Gap, picture.Height + Gap, out PixelArea area))
        {
            page = new Texture(PageSize, PageSize, TextureFormat.R16);
            packer = new ShelfPacker(PageSize, PageSize);
            if (!packer.TryPlace(picture.Width + Gap, picture.Height + Gap, out area)) return default;
        }

        area = area with { Width = picture.Width, Height = picture.Height };
        page!.Write(area, MemoryMarshal.AsBytes<ushort>(picture.Texels));
        return new AtlasGlyph(page, area, picture.Corner);
    }
}
