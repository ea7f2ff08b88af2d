/*
 * Runs an AreaClock frame by frame and checks which minutes are called and what time counts. At a
 * TimeScale of 1 a real second is 600 seconds of the town, so a usual frame of 1/60 s is worth 10.
 * The clock stands still until TimeScale is set, which the tests do after Init.
 */
namespace Velmo.Client.Tests;

public class AreaClockTests : ClientTest
{
    private readonly AreaClock clock;
    private readonly List<string> heard = [];

    public AreaClockTests() => clock = new SceneObject("clock").AddComponent<AreaClock>();

    /// <summary>Seconds after midnight, the seconds of the town in each frame, and who is called.</summary>
    [Theory]
    [InlineData(9 * 3600 + 3510, "160", "hour 9:59 10:00 10:01")]
    [InlineData(10 * 3600 + 65, "110 10", "10:02 10:03")]
    [InlineData(86340 - 130, "80 40 20", "23:57 23:58 hour 0:00")]
    [InlineData(86340 - 130, "200", "hour 23:57 23:58 0:00 0:01")]
    public void Calls_each_minute_that_passes_once(double start, string frames, string expected)
    {
        clock.Init(start, () => heard.Add("hour"));
        for (int minute = 0; minute < 24 * 60; minute++)
            clock.AddTimeEvent(minute / 60, minute % 60, (h, m) => heard.Add($"{h}:{m:00}"));
        // What the first frame may call belongs to the start and is thrown away.
        Step();
        heard.Clear();

        clock.TimeScale = 1;
        // 9:58:30 and 160 seconds make 10:01:10, so 9:59, 10:00 and 10:01 are passed in one frame.
        // The day ends at 86340 seconds, so 0:00 follows 23:58.
        foreach (string seconds in frames.Split(' ')) Step(1, int.Parse(seconds) / 600.0);
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void Only_time_in_which_it_runs_counts()
    {
        clock.Init(3600, null);
        Step(60);
        clock.TimeScale = 1;
        Step(60);
        Assert.Equal(4200, clock.ClockTime, 0.01);

        clock.SceneObject.SetActive(false);
        Step(60);
        clock.SceneObject.SetActive(true);
        Game.Pause();
        RealTime += 100;
        Game.Resume();
        Step(6);
        // 3600 + 600 + 60: neither the inactive second nor the 100 seconds of the pause are added.
        // The 10 is the share of one frame.
        Assert.Equal((4260, 10), (Math.Round(clock.ClockTime), Math.Round(clock.ProgressTime)));
    }

    [Fact]
    public void Who_does_not_listen_any_more_is_not_called()
    {
        AreaClock.ClockEventHandler first = (_, _) => heard.Add("first"), second = (_, _) => heard.Add("second");
        clock.Init(0, null);
        clock.AddTimeEvent(0, 1, first);
        clock.AddTimeEvent(0, 1, second);
        clock.RemoveTimeEvent(0, 1, first);
        // Nobody listens at 0:02, and removing a handler there must do no harm.
        clock.RemoveTimeEvent(0, 2, first);
        clock.TimeScale = 1;
        Step(1, 0.15);
        Assert.Equal(["second"], heard);
    }
}
