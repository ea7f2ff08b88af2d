/*
 * Checks how Strain orders charts, not the values it gives. Of writes eight bars as SUS text,
 * reads them and returns their strain under the expert limits. The test then varies the lines and
 * compares the results.
 */
using Velmo.Content.Charts;
using Velmo.SUS;

namespace Velmo.Content.Tests;

public sealed class StrainTests
{
    private static readonly ChartLimits Limits = ChartLimits.All.Single(limits => limits.Difficulty == MusicDifficulty.expert);

    /// <summary>Each bar puts taps of three lanes on beats, left and right in turns.</summary>
    private static double Of(string left = "13001300", string right = "00130013", char leftLane = '4', char rightLane = '9', string more = "")
    {
        // Each pair of characters is one slot of the bar, so 13001300 has four slots and puts taps
        // of width 3 on beats 1 and 3. BAR in the extra line becomes the number of each bar.
        Chart chart = ChartReader.Read(string.Join('\n', ["#BPM01: 120", "#00008:01", .. Enumerable.Range(1, 8).SelectMany(bar =>
            (string[])[$"#{bar:000}1{leftLane}:{left}", $"#{bar:000}1{rightLane}:{right}", more.Replace("BAR", $"{bar:000}", StringComparison.Ordinal)])]));
        return Strain.Of(chart, chart.Join(ChartCheck.TicksPerBar), Limits);
    }

    [Fact]
    public void More_faster_finer_and_wider_spread_notes_are_harder()
    {
        double plain = Of();
        Assert.True(Of(left: "1300130013001300") > plain, "more notes");
        Assert.True(Of(left: "13130000", right: "00001313") > plain, "the same notes in quicker pairs for each hand");
        Assert.True(Of(left: "12001200", right: "00120012") > plain, "narrower notes");
        Assert.True(Of(more: "#BAR59:00110011") > plain, "flicks");
        Assert.True(Of(left: "13000000", more: "#BAR12:00001300") > plain, "a hand that moves");
        // The hold runs from beat 1 to beat 3, so the right hand's tap on beat 2 falls inside it.
        // The chart compared has a single tap on beat 1 instead.
        Assert.True(Of(left: "00", more: "#BAR340:13002300") > Of(left: "13000000"), "a hand beside a hold");
    }
}
