/*
 * Plays timelines written as text and checks what they do to a lamp over time. The constructor
 * binds the name Lamp to an object with a Bell, whose Ring method the marks call by name, so Rung
 * lists the tones in the order they were called. Play reads a text, hands it to the director and
 * starts it; Step and StepTo then move time forward.
 */
using System.Text;

namespace Velmo.Engine.Tests;

public sealed class TimelineTests : GameTest
{
    private readonly TimelineDirector director;
    private readonly SceneObject lamp;
    private readonly Bell bell;

    public TimelineTests()
    {
        lamp = new SceneObject("lamp");
        director = new SceneObject("show").AddComponent<TimelineDirector>();
        bell = lamp.AddComponent<Bell>();
        director.Bind("Lamp", lamp);
    }

    [Fact]
    public void Clips_blend_where_they_overlap_stay_in_gaps_and_call_their_marks_once()
    {
        // A clip's line gives its start, length and name, and times below it count from that
        // start. One clip holds the height at 1 and the other at 3; at 1.5 they are half blended,
        // which makes 2.
        Play("""
            length 5
            animation Lamp
              0 2 rise
                Transform.LocalPosition 0:0 2:0 | 0:1 2:1
                mark 0 Ring a
                mark 2 Ring b
              1 2 fall
                Transform.LocalPosition 0:0 2:0 | 0:3 2:3
                mark 0 Ring c
            """);
        (double Time, float Height)[] seen = [(0.5, 1), (1.5, 2), (2.5, 3), (4, 3)];
        foreach ((double time, float height) in seen)
        {
            StepTo(time);
            // StepTo may pass its time by a part of a frame, in which the blend moves on, hence
            // the tolerance.
            Assert.Equal(height, lamp.Transform.LocalPosition.Y, 0.06f);
        }

        Assert.Equal("a c b", string.Join(' ', bell.Rung));
    }

    [Theory]
    [InlineData(TimelineEnd.Stop, false, 0, 1)]
    [InlineData(TimelineEnd.Hold, true, 1, 1)]
    [InlineData(TimelineEnd.Loop, true, 0.5, 2)]
    public void A_timeline_stops_holds_or_begins_anew(TimelineEnd end, bool isPlaying, double time, int rung)
    {
        director.End = end;
        Play("length 1\nanimation Lamp\n  0 1 wave\n    mark 0.2 Ring a");
        // The first step shows time 0, and 90 more of a sixtieth of a second reach 1.5. Loop is
        // then at 0.5 and has passed 0.2 twice.
        Step(91);
        Assert.Equal((isPlaying, rung), (director.IsPlaying, bell.Rung.Count));
        Assert.Equal(time, director.Time, 0.001);
    }

    [Fact]
    public void A_jump_shows_its_moment_and_nothing_on_the_way_and_a_leader_says_the_time()
    {
        Play("length 100\nanimation Lamp\n  0 100 rise\n    Transform.LocalPosition 0:0:1:1 100:100:1:1\n    mark 10 Ring a\n    mark 60 Ring b");
        Step();
        director.Time = 50;
        Step();
        // The jump passes the mark at 10 without calling it.
        Assert.Equal((50, 0), (lamp.Transform.LocalPosition.X, bell.Rung.Count));

        director.Pause();
        director.Time = 20;
        Step(5);
        // While paused, a new time moves nothing until Evaluate.
        Assert.Equal(50, lamp.Transform.LocalPosition.X);
        director.Evaluate();
        Assert.Equal(20, lamp.Transform.LocalPosition.X, 0.001f);

        double song = 59.99;
        director.Leader = () => song;
        director.Play();
        Step();
        song = 60.01;
        Step();
        Assert.Equal(60.01f, lamp.Transform.LocalPosition.X, 0.001f);
        // The song goes from 59.99 to 60.01, across the mark at 60.
        Assert.Equal(["b"], bell.Rung);
    }

    [Theory]
    [InlineData("", "it has no length")]
    [InlineData("animation Lamp", "the length comes first")]
    [InlineData("length 2\n  0 1 wave", "it belongs to no track")]
    [InlineData("length 2\nsmell Lamp", "write the kind of a track")]
    [InlineData("length 2\nanimation Lamp\n  0 NaN wave", "\"NaN\" is no time")]
    [InlineData("length 2\nanimation Lamp\n  0 1 wave", "there is no such movement")]
    [InlineData("length 2\nanimation Lamp\n  0 1 wave under hat", "\"under\" means nothing here")]
    [InlineData("length 2\nanimation Lamp\n  0 1 wave\n    nonsense", "moves nothing")]
    public void A_damaged_file_names_its_line(string text, string fault) =>
        Assert.Contains(fault, Assert.Throws<FormatException>(() => Read(text)).Message);

    [Fact]
    public void Playing_allocates_nothing()
    {
        Play("length 100\nanimation Lamp\n  0 50 rise\n    Transform.LocalPosition 0:0 50:50\n  50 50 fall\n    Transform.LocalPosition 0:50 50:0");
        Step(10);
        long before = GC.GetAllocatedBytesForCurrentThread();
        Step(60);
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
    }

    /// <summary>
    /// The folder offers no movement, so a clip with no lines below it cannot be read.
    /// </summary>
    private static TimelineAsset Read(string text) => TimelineFile.Read(new FolderAssets("nothing"), "show", Encoding.UTF8.GetBytes(text));

    private void Play(string text)
    {
        director.Timeline = Read(text);
        director.Play();
    }

    /// <summary>
    /// Needs a director that is playing and a time it can reach, or the loop does not end.
    /// </summary>
    private void StepTo(double time)
    {
        while (director.Time < time) Step();
    }

    public sealed class Bell : Component
    {
        public List<string> Rung { get; } = [];

        public void Ring(string tone) => Rung.Add(tone);
    }
}
