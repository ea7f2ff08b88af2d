/*
 * Builds a chart bar by bar from the sections of a real song and checks that ChartReport names
 * where it falls behind the music, and nothing else.
 */
using Velmo.Content.Charts;
using Velmo.Content.Music;

namespace Velmo.Content.Tests;

/// <summary>
/// At 96 beats a minute a bar lasts 2.5 s, so two taps a bar give 0.8 notes a second and one gives
/// 0.4. Sixteen pairs in a bar lie 0.156 s apart, which is within the 200 ms.
/// </summary>
public sealed class ChartReportTests
{
    /// <summary>Each bar of the verse and of both choruses has the same taps.</summary>
    [Theory]
    [InlineData("8:13", "2:13001300", "2:13001300", "")]
    [InlineData("8:13", "2:13001300", "2:13000000", "the last chorus has 0.4 notes a second, the first one 0.8")]
    [InlineData("8:00", "2:13001300", "2:13001300", "the voice begins 30.0 s before the first note")]
    [InlineData("8:13130000000000000000000000000000", "2:13001300", "2:13001300", "8 notes come on the spot of the one before, within 200 ms")]
    public void What_falls_behind_is_named(string verse, string first, string last, string fault)
    {
        Score score = Composer.Compose(SongReader.ReadAll().Single(page => page.Name == "greenhouse_weather"));
        string chart = string.Join('\n',
        [
            "#BPM01: 96", "#00008:01", .. Taps(SectionKind.Verse, verse), .. Taps(SectionKind.Chorus, first), .. Taps(SectionKind.Last, last), "",
        ]);

        // The faults are joined into one text, so a second, unexpected one fails the case too.
        Assert.Equal(fault, string.Join("; ", ChartReport.Of(score, chart).Faults()));

        IEnumerable<string> Taps(SectionKind kind, string taps) => score.Sections.Where(section => section.Kind == kind)
            .SelectMany(section => Enumerable.Range(section.FirstBar, section.Bars)).Select(bar => $"#{bar:000}1{taps}");
    }
}
