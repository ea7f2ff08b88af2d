/*
 * Feeds short score texts to ChartReader and checks the points, holds, events and times that come
 * out. Read puts the same two tempo lines before each text, so a bar lasts two seconds unless a
 * test changes the tempo, and it gathers the reported faults in a list. Pieces that cannot be
 * placed end up in that list, while lines that make no sense throw. Join then turns the points of
 * a chart into notes with their ticks.
 */
using Velmo.SUS;

namespace Velmo.Model.Tests.Charts;

public sealed class ChartReaderTests
{
    private const string Tempo = "#BPM01: 120\n#00008:01\n";

    private static (Chart Chart, List<string> Faults) Read(string lines)
    {
        var faults = new List<string>();
        return (ChartReader.Read(Tempo + lines, faults.Add), faults);
    }

    [Fact]
    public void Pieces_share_their_bar_and_lanes_count_from_two()
    {
        // Two pairs of digits split bar 1 into halves, at 2 and 3 seconds. The second digit of a
        // pair is the width, and lane digit 2 becomes lane 0.
        Chart chart = Read("#00112:1314").Chart;
        Assert.Equal([(2f, 0, 3), (3f, 0, 4)], chart.Points.Select(point => (chart.TimeOf(point), point.Lane, point.Width)));
    }

    [Fact]
    public void A_hold_gets_the_ticks_between_its_ends()
    {
        Chart chart = Read("#001320:13002300").Chart;
        ChartNote hold = Assert.Single(chart.Join(8));
        Assert.Equal(3f, chart.TimeOf(hold.End!));
        // Join(8) steps by an eighth of a bar, here 0.25 seconds. Start, end and the three ticks
        // between them make five judgements.
        Assert.Equal([(1, 2.25f), (2, 2.5f), (3, 2.75f)], hold.Ticks.Select(tick => (tick.rhythm, tick.time)));
        Assert.Equal(5, hold.JudgedCount);
    }

    /// <summary>
    /// The order of lines can matter: the same two marks of kind 3 give a Connection with skip or a
    /// plain Skip, depending on which is read first. An empty expectation means that the line is
    /// passed over without a point and without an exception.
    /// </summary>
    [Theory]
    [InlineData("#00012:11\n#00052:11", "Flick Default Default Linear")]
    [InlineData("#00012:21\n#00052:31", "Flick Critical Left Linear")]
    [InlineData("#00012:21\n#000320:11", "Long Critical Default Linear")]
    [InlineData("#00052:21\n#000320:11", "Long Default Default EaseOut")]
    [InlineData("#00052:61\n#000320:51", "Hidden Default Default EaseIn")]
    [InlineData("#00052:11", "Flick Default Default Linear")]
    [InlineData("#00012:31\n#000320:31", "Connection Default Default Linear skip")]
    [InlineData("#000320:31\n#00012:31", "Skip Default Default Linear")]
    [InlineData("#0001A:11", "")]
    [InlineData("#00022:11", "")]
    [InlineData("#00002:4", "")]
    public void Marks_on_one_spot_make_one_point(string lines, string expected) => Assert.Equal(expected, string.Join(", ", Read(lines).Chart.Points.Select(
        point => $"{point.Category} {point.Type} {point.Direction} {point.LineType}{(point.IsSkip ? " skip" : "")}")));

    [Fact]
    public void Marks_on_other_lanes_or_at_equal_fractions()
    {
        Assert.Equal(2, Read("#00015:11\n#00056:11").Chart.Points.Count);
        // The second of two pieces and the third of four both lie at half the bar, so fractions
        // must be compared by value for them to merge.
        Assert.Single(Read("#00012:0011\n#00052:00001100").Chart.Points);
    }

    /// <summary>
    /// Lanes run from 0 to 11. Digit 2 with width d would reach 13 lanes from lane 0, and digit e
    /// would start at lane 12. A tempo must be defined before the line that uses it, so the BPM02
    /// that follows its use comes too late.
    /// </summary>
    [Theory]
    [InlineData("#00012:1d", "レーン右端が無効なエリア. 小節:0")]
    [InlineData("#0001d:1c", "レーン右端が無効なエリア. 小節:0")]
    [InlineData("#0011e:11", "レーン左端が無効なエリア. 小節:1")]
    [InlineData("#00012:10", "ノーツの長さが不正. 小節:0")]
    [InlineData("#00408:02\n#BPM02: 60", "BPM設定が不正02. 小節:4")]
    [InlineData("#00408:1", "BPM設定が不正1. 小節:4")]
    public void Impossible_pieces_are_reported_and_left_out(string line, string fault)
    {
        (Chart chart, List<string> faults) = Read(line);
        Assert.Equal(fault, Assert.Single(faults));
        Assert.Empty(chart.Points);
        // The one tempo left is that of the opening lines; a faulty change of tempo adds nothing.
        Assert.Single(chart.Tempo.Bpms);
    }

    [Theory]
    [InlineData("#000a2:11")]
    [InlineData("#00012:a1")]
    [InlineData("#00012:110")]
    [InlineData("#BPM02: fast")]
    [InlineData("#BPM02: -60")]
    public void A_line_that_makes_no_sense_fails_the_chart(string line) =>
        Assert.StartsWith("Line 3: ", Assert.Throws<FormatException>(() => Read(line)).Message);

    [Fact]
    public void Skills_and_fever_stand_beside_the_notes()
    {
        Chart chart = Read("#0021f:1020\n#00114:4100\n#0025f:10\n#0021f:0040").Chart;
        // Events come out by bar and not by line: the skill of bar 1 is read second but stands
        // first. The four marks on lane f give just two events.
        Assert.Equal([(1, EventType.Skill), (2, EventType.FeverBegin), (2, EventType.FeverStart)], chart.Events.Select(mark => (mark.Bar, mark.EventType)));
        Assert.Empty(chart.Points);
    }

    [Fact]
    public void Times_follow_changes_of_tempo_both_ways()
    {
        TempoMap tempo = Read("#BPM02: 60\n#00208:02").Chart.Tempo;
        // Two bars at 120 take four seconds, and bar 2 at 60 takes four more.
        Assert.Equal([4f, 8f], [tempo.GetTimeFromBar(2, 0), tempo.GetTimeFromBar(3, 0)]);

        MusicScoreInfo place = tempo.GetMusicScoreInfoFromTime(5);
        // Second 5 lies one second into bar 2, which lasts four: a progress of 0.25, or step 2 of
        // 8.
        Assert.Equal((2, 2, 8, 0.25f), (place.bar, place.rhythm, place.beat, place.barProgress));
        place = tempo.GetMusicScoreInfoFromTime(-1);
        // A time before the start stays in bar 0 at step 0, but the time itself is kept negative.
        Assert.Equal((0, 0, -1f), (place.bar, place.rhythm, place.time));
    }

    [Fact]
    public void A_hold_that_begins_before_another_ended_ends_it()
    {
        List<ChartNote> notes = Read("#000320:11001100\n#001320:2100").Chart.Join(8);
        Assert.Equal(2, notes.Count);
        Assert.Same(notes[1].Start, notes[0].End);
        // Both holds last one second and have three ticks. The point they share counts for the
        // second hold alone, which gives 4 and 5.
        Assert.Equal([4, 5], notes.Select(note => note.JudgedCount));
    }
}
