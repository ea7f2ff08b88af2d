/*
 * Plays short charts through the whole logic and checks what it reports to View: hits, misses,
 * scores, life and the end of the live. Start sets up a chart, Frame moves time on and passes in
 * touches, and View.Told keeps the reports in order. The first report is the spawn of the note, so
 * tests of a hit look at the second.
 */
using static Velmo.Engine.TouchPhase;
using static Velmo.NoteResult;

namespace Velmo.Client.Tests;

public sealed class LiveLogicTests : LiveTest
{
    private const string TapAtTwo = "#00112:11";

    /// <summary>A tap at 2 s on lane 0; the last frame is 0.005 s early.</summary>
    [Theory]
    [InlineData(Began, 0f, true)]
    [InlineData(Began, 1f, true)]
    [InlineData(Began, 1.01f, false)]
    [InlineData(Moved, 0f, false)]
    [InlineData(Stationary, 0f, false)]
    [InlineData(Ended, 0f, false)]
    public void A_tap_takes_a_new_touch_near_it(TouchPhase phase, float lane, bool isHit)
    {
        Start(TapAtTwo);
        Frame(1.98f);
        Frame(1.995f, (phase, lane));
        // 0.005 s is within the half frame, about 0.008 s, that JustPerfect allows. A touch that
        // hits nothing is reported with its rounded lane, so 1.01 reads 1.
        Assert.Equal(isHit ? "Normal JustPerfect" : $"unpicked {MathF.Round(lane)}", View.Told[1]);
    }

    [Fact]
    public void A_tap_reports_in_the_order_that_scores_need()
    {
        Start(TapAtTwo);
        // The first touch uses up the tap, so the second one on the same lane finds nothing.
        Frame(2, (Began, 0), (Began, 0));
        Assert.Equal(["spawn Normal", "Normal JustPerfect", "combo 1", "score +442000", "unspawn Normal", "unpicked 0"], View.Told);
        Frame(2.01f);
        Frame(2.02f);
        Assert.Equal(LiveResult.AllParfect, Logic.Result);
    }

    [Fact]
    public void A_tap_that_nobody_plays_is_missed_a_frame_after_its_time_has_run_out()
    {
        Start(TapAtTwo);
        // The window closes 7.5 frames after the tap, at 2.125 s. The frame at 2.13 is the first
        // one past it, and the next one reports the miss.
        Frame(2.12f);
        Frame(2.13f);
        Assert.Equal(["spawn Normal"], View.Told);
        Frame(2.14f);
        Assert.Equal(["Normal Miss", "combo 0", "score +0", "life 920", "unspawn Normal"], View.Told[1..]);
    }

    /// <summary>Taps on lanes 4 and 6, the second one a 64th of a bar later where it says so.</summary>
    [Theory]
    [InlineData("11", 5.2f, 6)]
    [InlineData("11", 5f, 4)]
    [InlineData("0011", 5.9f, 4)]
    public void Of_two_notes_the_nearer_in_time_is_hit_then_the_nearer_on_the_field(string second, float lane, int hit)
    {
        Data.normalNoteOffsetX = 2;
        // The bar is padded to 64 pairs, so 0011 puts the second tap at 2 + 2/64 = 2.031 s. With
        // both at 2 s, a touch at 5.2 is nearer to lane 6, and the tie at 5 goes to lane 4.
        Start($"#00116:11\n#00118:{second}{string.Concat(Enumerable.Repeat("00", 64 - second.Length / 2))}");
        Frame(2, (Began, lane));
        Assert.Equal(hit, Assert.Single(Notes, note => note.State == NoteState.Done).LaneStart);
    }

    /// <summary>
    /// Lanes are 1.19 apart, so lane 11 lies at 13.09. Places a little outside are drawn to the
    /// outermost lane, and those farther off, to the side or in height, give -1.
    /// </summary>
    [Theory]
    [InlineData(-1.79f, 0f, 0f)]
    [InlineData(-1.81f, 0f, -1f)]
    [InlineData(2.5f * 1.19f, 2.5f, 2.5f)]
    [InlineData(13.09f + 1.7f, -2.4f, 11f)]
    [InlineData(13.09f + 2f, 0f, -1f)]
    [InlineData(0f, 2.6f, -1f)]
    public void Places_become_lanes(float x, float y, float lane) =>
        Assert.Equal(lane, Start(TapAtTwo).GetJudgmentLane(LiveConfig.JudgmentPositions[0] + new Vector2(x, y)), 0.0001f);

    [Fact]
    public void Lost_life_ends_the_live_once_and_can_be_bought_back()
    {
        var ends = new List<string>();
        Start("#00112:11111111111111111111111111111111");
        Logic.OnFailure += () => ends.Add("failure");
        Logic.OnFinished += () => ends.Add("finished");
        // Sixteen taps go unplayed at 80 life each, so the thirteenth miss uses up the 1000.
        for (float time = 0; time < 4; time += 0.05f) Frame(time);
        Assert.Equal(["failure"], ends);
        Assert.Equal((0, 16), (View.Life, View.Score.totalComboCount));
        Logic.Continue();
        Assert.Equal((1000, LiveResult.None), (View.Life, Logic.Result));
        for (float time = 4; time < 5; time += 0.05f) Frame(time);
        Assert.Equal(LiveResult.Clear, Logic.Result);
        Assert.Equal(["failure", "finished"], ends);
    }

    /// <summary>
    /// The second chart holds only a skill mark, which is an event and no note.
    /// </summary>
    [Theory]
    [InlineData("")]
    [InlineData("#00112:41")]
    public void A_chart_without_notes_cannot_be_played(string lines) => Assert.Throws<InvalidDataException>(() => Start(lines));
}
