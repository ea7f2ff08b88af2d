/*
 * Measures one layout object when its text, its width or nothing changes. The object stays the
 * same between calls, so its last state decides what it can reuse.
 */
using BenchmarkDotNet.Attributes;

namespace Velmo.Engine.Bench.Texts;

/// <summary>Lays out a paragraph of 400 characters in both scripts, as a story or a notice has it.</summary>
[MemoryDiagnoser]
[ShortRunJob]
public class Paragraph
{
    /// <summary>
    /// Eight times 58 characters make 464, cut to 400.
    /// </summary>
    private static readonly string Words = string.Concat(Enumerable.Repeat("港の灯をかぞえて、最後のフェリーを待つ。The last ferry leaves at first light. ", 8))[..400];
    private static readonly TextStyle Style = new(Font.Medium, 32) { IsWrapped = true, HasMarkup = true };

    private readonly TextLayout layout = new();
    private int width;

    [Benchmark]
    public float NewText()
    {
        // The empty text keeps the next call from finding its text unchanged.
        layout.Set("", Style, default);
        layout.Set(Words, Style, new Vector2(900, 400));
        return layout.PreferredHeight;
    }

    [Benchmark]
    public float NewWidth()
    {
        // The mask lets the width go from 900 to 963 and round again, so it differs in each call.
        layout.Set(Words, Style, new Vector2(900 + (++width & 63), 400));
        return layout.PreferredHeight;
    }

    [Benchmark]
    public float SameText()
    {
        layout.Set(Words, Style, new Vector2(900, 400));
        return layout.PreferredHeight;
    }
}
