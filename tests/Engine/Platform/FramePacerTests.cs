/*
 * Drives FramePacer with a clock made of a plain number: its wait function only adds to that
 * number, so the tests take no real time.
 */
namespace Velmo.Engine.Tests.Platform;

public class FramePacerTests
{
    private double now = 100;

    [Theory]
    [InlineData(60, 0.004, 1 / 60.0)] // Fast work waits.
    [InlineData(30, 0.004, 1 / 30.0)]
    [InlineData(60, 0.025, 0.025)] // Slow work does not.
    public void Frames_come_at_the_wanted_rate(double rate, double work, double expected)
    {
        FramePacer pacer = CreatePacer();
        double sum = 0;
        for (int i = 0; i < 100; i++)
        {
            // At 60 a second and 4 ms of work, the pacer has to wait about 12.7 ms in each frame.
            sum += pacer.NextFrame(rate);
            now += work;
        }

        Assert.Equal(expected, sum / 100, 3);
    }

    [Fact]
    public void The_first_frame_after_a_pause_is_a_normal_one()
    {
        FramePacer pacer = CreatePacer();
        pacer.NextFrame(60);
        now += 600;
        // Restart makes the pacer forget the 600 s, so they do not count as the length of a frame.
        pacer.Restart();
        Assert.Equal(1 / 60.0, pacer.NextFrame(60), 9);
    }

    private FramePacer CreatePacer() => new(() => now, seconds => now += seconds);
}
