/*
 * Checks the arithmetic that turns a time into a place in a concert, with no scene involved. Part
 * lengths, bars and milliseconds go in as plain numbers, so each expected value can be worked out
 * by hand.
 */
namespace Velmo.Client.Tests;

public class ConcertClockTests
{
    private static readonly IState[] Evening = [.. ((long[])[900_000, 44_000, 133_000, 60_000]).Select(static length => new Part(length))];

    [Theory]
    [InlineData(-5_000, 0, -5_000)]
    [InlineData(899_999, 0, 899_999)]
    [InlineData(900_000, 1, -1_500)]
    [InlineData(946_200, 2, -800)]
    [InlineData(1_141_499, 3, 59_999)]
    [InlineData(1_141_500, 4, 0)]
    public void The_clock_alone_tells_which_part_is_on(long now, int part, long time)
    {
        // A gap of 1500 ms lies between two parts, and the next part counts up through it from
        // -1500. So 946,200 is 700 ms past the end of part 1 at 945,500, which gives part 2 at
        // -800.
        Assert.Equal((part, time), (StateExt.CalculateCurrentStateIndex(Evening, now, 1.5f), StateExt.CalculateCurrentStateTime(Evening, now, 1.5f)));
        Assert.Equal(1_141_500, StateExt.CalculateLiveTime(Evening, 1.5f));
    }

    [Fact]
    public void What_is_late_stands_where_it_would_have_been()
    {
        var tempo = new TempoMap([new BPMEvent(default, 150)]);
        var effect = new EffectEvent { bar = 4, barProgress = 0.5f, duration = 1.5f };
        MusicScoreInfo now = tempo.GetMusicScoreInfoFromTime(tempo.GetTimeFromBar(4, 0.5f) + 0.5f);

        // A bar at 150 BPM lasts 1.6 s, so 1.5 bars are 2.4 s, less the 0.5 s already gone.
        Assert.Equal(1.9, LiveState.GetEventDurationTime(effect, tempo) - LiveState.GetEventOffsetTime(effect, tempo, now), 3);
        // From bar 10.25 to 16.75 is 6.5 bars, or 1.625 loops of 4; the fraction is the progress.
        Assert.Equal(0.625, StageManager.ProgressOf(new StageEvent { bar = 10, barProgress = 0.25f, loopBars = 4 }, new MusicScoreInfo { bar = 16, barProgress = 0.75f, time = 1 }), 3);
    }

    [Theory]
    [InlineData(11_500, "00:11")]
    [InlineData(61_500, "01:01")]
    [InlineData(3_600_000, "60:00")]
    public void The_clock_at_the_door_counts_minutes_and_seconds(long left, string shown) => Assert.Equal(shown, GyroFrontView.TextOf(left));

    private sealed class Part(long length) : IState
    {
        /// <summary>
        /// The same for all parts, so the index expected above has to come from the place in the
        /// list.
        /// </summary>
        public int Index => 0;

        public long Duration => length;

        public int? StageId => null;

        public void PreLoad(int index, VirtualLiveController controller) { }

        public void Init(long timeMs) { }

        public void Execute(long timeMs) { }

        public void Uninit() { }

        public void FadeIn(float duration) { }

        public void FadeOut(float duration) { }

        public void Pause() { }

        public void Resume(long timeMs) { }
    }
}
