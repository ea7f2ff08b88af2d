/*
 * Counts living particles after a known number of frames and checks the short notation for values
 * that vary. Make hands out a stopped, empty system with fixed settings. Each test then changes
 * what it needs, calls Play and steps the game, 60 frames to the second.
 */
namespace Velmo.Engine.Tests.Particles;

public class ParticleSystemTests : GameTest
{
    [Fact]
    public void Rate_bursts_and_lifetime_make_the_swarm()
    {
        ParticleSystem system = Make(new SceneObject("sparks"));
        system.Rate = 60;
        system.Bursts = [new Burst(0, 5), new Burst(0.5f, 10)];
        system.Play();
        Step();
        // The burst of 5 at time 0 and the first of 60 particles a second.
        Assert.Equal(6, system.Count);
        Step(29);
        // After 30 frames, half a second: 30 from the rate, 5 and 10 from the bursts.
        Assert.Equal(45, system.Count);
        Step(30);
        Assert.InRange(system.Count, 74, 75); // sums of frame times miss a round number by a hair
        Step(200);
        Assert.InRange(system.Count, 59, 61); // a second's worth, the bursts are gone
    }

    [Fact]
    public void A_loop_repeats_its_bursts_and_slow_time_repeats_nothing()
    {
        ParticleSystem system = Make(new SceneObject("pulse"));
        (system.Loops, system.Duration, system.Lifetime, system.Rate) = (true, 0.5f, 100, 0);
        system.Bursts = [new Burst(0, 1)];
        system.Play();
        Step(95); // 0, 0.5, 1 and 1.5 s have passed
        Assert.Equal(4, system.Count);
        // The system is still playing, but its time stands still, so the burst must not fire again
        // in any of the 60 frames.
        Time.TimeScale = 0;
        Step(60);
        Assert.Equal(4, system.Count);
    }

    [Fact]
    public void Stopping_lets_particles_live_out_or_clears_them_children_included()
    {
        var root = new SceneObject("root");
        ParticleSystem parent = Make(root), child = Make(new SceneObject("child", root));
        parent.Play();
        Step(30);
        Assert.True(child.Count > 0 && parent.IsPlaying);
        parent.Stop();
        Assert.False(parent.IsPlaying);
        Assert.True(parent.HasLife);
        parent.Pause();
        // Two seconds, twice the lifetime: particles do not age during a pause.
        Step(120);
        Assert.True(parent.HasLife);
        parent.Pause(false);
        // One frame more than the lifetime of a second, which covers the rounding in summed frame
        // times.
        Step(61);
        Assert.False(parent.HasLife);

        parent.Play();
        Step(30);
        parent.Stop(clear: true);
        // Checked without a step in between, so clearing takes effect at once and reaches the
        // child.
        Assert.Equal(0, child.Count);
    }

    /// <summary>
    /// In the last case the first curve gives 2 at time 0.5, halfway from 0 to 4, and chance 0.5
    /// then lands halfway between 2 and 10, at 6.
    /// </summary>
    [Theory]
    [InlineData("2", 0.3f, 0.9f, 2)]
    [InlineData("1..3", 0, 0.5f, 2)]
    [InlineData("0:0:4 1:4:4", 0.5f, 0, 2)]
    [InlineData("0:0:4 1:4:4..0:10", 0.5f, 0.5f, 6)]
    public void Spreads_are_written_briefly(string text, float time, float chance, float value) =>
        Assert.Equal(value, Spread.Parse(text).At(time, chance), 4);

    private static ParticleSystem Make(SceneObject on)
    {
        ParticleSystem system = on.AddComponent<ParticleSystem>();
        // Empties the new system before it is set up, so counting starts with the test's own call
        // to Play.
        system.Stop(clear: true);
        (system.Seed, system.Lifetime, system.Duration) = (7, 1, 20);
        return system;
    }
}
