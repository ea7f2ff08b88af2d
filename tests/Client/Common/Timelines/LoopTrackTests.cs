/*
 * Checks that a LoopTrack clip holds the timeline by jumping back from its end to its start until
 * LoopWaitTimeline is triggered. Each test calls Wait, which plays a ten-second timeline with one
 * clip starting at second 2, and then moves time by hand or by Step.
 */
namespace Velmo.Client.Tests;

public sealed class LoopTrackTests : ClientTest
{
    private readonly TimelineDirector director;

    public LoopTrackTests() => director = new SceneObject("show").AddComponent<TimelineDirector>();

    [Theory]
    [InlineData(3, 4.99, 2.02)]
    [InlineData(0.5, 2.49, 2.52)]
    public void A_section_repeats_unless_it_is_shorter_than_a_second(double length, double before, double after)
    {
        Wait(length);
        director.Time = before;
        // The first frame after Play adds no time, so only the 0.03 s counts: 4.99 becomes 5.02,
        // less the clip's 3 seconds is 2.02. The half-second clip does not loop, and 2.49 simply
        // becomes 2.52.
        Step();
        Step(1, 0.03);
        Assert.Equal(after, director.Time, 0.001);
    }

    [Fact]
    public void Once_triggered_the_timeline_leaves_at_once_and_can_wait_again()
    {
        Wait(3);
        Step(200);
        Assert.InRange(director.Time, 0, 5);
        int heard = 0;
        LoopWaitTimeline waiting = director.SceneObject.GetComponent<LoopWaitTimeline>()!;
        waiting.OnTrigger += () => heard++;
        // Setting the trigger twice raises OnTrigger once. The next frame puts time exactly on the
        // clip's end, 2 + 3 = 5, and resets Trigger.
        waiting.Trigger = true;
        waiting.Trigger = true;
        Step();
        Assert.Equal((5.0, false, 1), (director.Time, waiting.Trigger, heard));
        Step(60);
        Assert.Equal(6, director.Time, 0.001);

        // Back inside the clip, 150 frames are 2.5 s: 3 becomes 5.5, which is past the end and
        // returns to about 2.5.
        director.Time = 3;
        Step(150);
        Assert.InRange(director.Time, 2, 5);
    }

    private void Wait(double length)
    {
        var loop = new LoopTrack();
        loop.Clips.Add(new TimelineClip("wait", 2, length));
        var timeline = new TimelineAsset(10);
        timeline.Tracks.Add(loop);
        director.Timeline = timeline;
        director.Play();
    }
}
