/*
 * Checks how stepped seconds become sixtieth steps, game time and capped frame times. The clock is
 * driven through Step, which raises real time and then runs one frame.
 */
namespace Velmo.Engine.Tests.Frame;

public class FrameClockTests : GameTest
{
    [Theory]
    [InlineData(30, 30)]
    [InlineData(55, 55)]
    [InlineData(60, 60)]
    [InlineData(66, 66)] // within a tenth of a sixtieth: every frame carries a step
    [InlineData(90, 60)]
    [InlineData(144, 60)]
    [InlineData(240, 60)]
    public void Formulas_per_frame_run_about_sixty_times_a_second(int framesPerSecond, int stepsPerSecond)
    {
        // Ten seconds in all: 144 frames a second give 1440 frames but about 600 steps.
        Step(framesPerSecond * 10, 1.0 / framesPerSecond);
        Assert.InRange(Game.Clock.SixtiethSteps, stepsPerSecond * 10 - 2, stepsPerSecond * 10 + 2);
    }

    [Fact]
    public void A_minimised_game_stands_still_while_real_time_goes_on()
    {
        Step();
        double before = Time.Now;
        double realBefore = Time.RealtimeSinceStartup;

        Game.Pause();
        // 600 frames of a sixtieth are the ten seconds that only real time gains.
        Step(600);
        Game.Resume();

        Assert.Equal(before, Time.Now);
        Assert.Equal(10, Time.RealtimeSinceStartup - realBefore, 6);
    }

    [Fact]
    public void A_hitch_counts_a_third_of_a_second_at_most()
    {
        Time.TimeScale = 2;
        Step(1, seconds: 7);
        // The scale applies after the cap: 7 s become 1/3 s, then 2/3 s.
        Assert.Equal(1 / 3f, Time.UnscaledDeltaTime);
        Assert.Equal(2 / 3f, Time.DeltaTime);
        Time.TimeScale = 9;
        Assert.Equal(5, Time.TimeScale);
    }
}
