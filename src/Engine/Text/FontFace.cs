using System.Text;
using SkiaSharp;
using HarfBuzz = HarfBuzzSharp;

namespace Velmo.Engine;

/// <summary>One font file: its measures, how words are shaped with it, its outlines. Lengths are shares of the font size.</summary>
public sealed class FontFace
{
    private readonly SKTypeface typeface;
    private readonly HarfBuzz.Font shaper;
    private readonly HarfBuzz.Buffer word = new();
    private readonly float unit;

    // The shaper reads from the file for as long as it lives.
    private readonly SKData file;

    /// <param name="shift">Raises its glyphs; icons sink a little, to the middle of the letters beside them.</param>
    public FontFace(string name, Stream data, float shift = 0)
    {
        Name = name;
        Shift = shift;
        file = SKData.Create(data);
        typeface = SKTypeface.FromData(file) ?? throw new InvalidDataException($"The font \"{name}\" cannot be read.");
        using var blob = new HarfBuzz.Blob(file.Data, (int)file.Size, HarfBuzz.MemoryMode.ReadOnly);
        using var face = new HarfBuzz.Face(blob, 0);
        shaper = new HarfBuzz.Font(face);
        shaper.SetFunctionsOpenType();
        unit = 1f / face.UnitsPerEm;

        using var measures = new SKFont(typeface, 1);
        Ascent = -measures.Metrics.Ascent;
        Descent = measures.Metrics.Descent;
        LineHeight = Ascent + Descent + measures.Metrics.Leading;
    }

    public string Name { get; }

    /// <summary>From the baseline to the top of a line.</summary>
    public float Ascent { get; }

    /// <summary>From the baseline down to the bottom of a line.</summary>
    public float Descent { get; }

    /// <summary>From one baseline to the next.</summary>
    public float LineHeight { get; }

    internal float Shift { get; }

    public bool Has(Rune character) => shaper.TryGetNominalGlyph((uint)character.Value, out _);

    /// <summary>Adds the glyphs of a word, or of a part of one that starts at <paramref name="index"/>.</summary>
    internal void Shape(ReadOnlySpan<char> letters, int index, List<ShapedGlyph> glyphs)
    {
        word.ClearContents();
        word.AddUtf16(letters);
        word.GuessSegmentProperties();
        word.Direction = HarfBuzz.Direction.LeftToRight;
        shaper.Shape(word);

        ReadOnlySpan<HarfBuzz.GlyphInfo> infos = word.GetGlyphInfoSpan();
        ReadOnlySpan<HarfBuzz.GlyphPosition> positions = word.GetGlyphPositionSpan();
        for (int i = 0; i < infos.Length; i++)
        {
            var offset = new Vector2(positions[i].XOffset * unit, positions[i].YOffset * unit + Shift);
            glyphs.Add(new ShapedGlyph(this, (ushort)infos[i].Codepoint, index + (int)infos[i].Cluster, positions[i].XAdvance * unit, offset));
        }
    }

    /// <summary>The outline of a glyph at a font size, Y down. Can be called from any thread.</summary>
    internal SKPath? Outline(ushort glyph, float size)
    {
        using var font = new SKFont(typeface, size) { Hinting = SKFontHinting.None, Subpixel = true, LinearMetrics = true };
        return font.GetGlyphPath(glyph);
    }
}
