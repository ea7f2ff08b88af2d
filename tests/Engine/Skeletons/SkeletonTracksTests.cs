/*
 * Plays short animations on tracks and checks the resulting bone angles and the events raised on
 * the way. The constructor builds one skeleton with four animations and collects completions and
 * signals in heard; xUnit makes a new instance for each test, so no state carries over. Time moves
 * only through tracks.Advance, and the bones follow only when the skeleton is posed from the
 * tracks, which After does in that order.
 */
namespace Velmo.Engine.Tests.Skeletons;

public class SkeletonTracksTests
{
    private readonly SkeletonData data;
    private readonly SkeletonTracks tracks;
    private readonly Skeleton skeleton;
    private readonly List<string> heard = [];

    public SkeletonTracksTests()
    {
        // Animated angles add to the setup pose: bone 1 stands at 10, so "wait" shows 50, "walk"
        // 90 and "back" 240. Bone 2 starts at 0.
        data = SkeletonTests.Data([new SkelBone(), new SkelBone { rotation = 10 }, new SkelBone()], static file =>
        {
            file.slots.Add(new SkelSlot());
            file.events.Add(new SkelEvent { name = "step" });
            file.animationList.animations =
            [
                Turn("wait", (1, 40)), Turn("walk", (1, 80), (2, 60)), Turn("back", (1, 230)), Turn("face", (2, 30)),
            ];
            file.animationList.animations[1].events.frames = [new() { f_time = 0 }, new() { f_time = 0.5f }];
        });
        tracks = new SkeletonTracks(data);
        skeleton = new Skeleton(data);
        tracks.Completed += entry => heard.Add($"end of {entry.Animation.Name}");
        tracks.Signalled += (_, signal) => heard.Add(signal.Name);
    }

    [Fact]
    public void One_animation_takes_over_from_another_without_a_jump_or_a_dip()
    {
        tracks.Play(0, "wait", loops: true, mixDuration: 0.2f);
        Assert.Equal(50, After(0), 0.01); // nothing to come from

        tracks.Play(0, "walk", loops: true, mixDuration: 0.2f);
        Assert.Equal(50, After(0), 0.01);
        // Half of the mix has passed: bone 1 is midway between 50 and 90, bone 2 midway between
        // its setup pose and 60.
        Assert.Equal(70, After(0.1f), 0.01);
        Assert.Equal(30, AngleOf(2), 0.01);
        tracks.Play(0, "wait", loops: true, mixDuration: 0.2f); // before the other one was through
        Assert.Equal(70, After(0), 0.01);
        // The new mix starts from the blended 70 and is over after 0.2 seconds. "wait" has no
        // timeline for bone 2, which must return to its setup pose.
        Assert.Equal(50, After(0.25f), 0.01);
        Assert.Equal(0, AngleOf(2), 0.01);
    }

    [Fact]
    public void While_two_animations_mix_an_arm_never_changes_the_way_round()
    {
        tracks.Play(0, "wait", loops: true);
        tracks.Play(0, "back", loops: true, mixDuration: 1);
        float before = After(0);
        for (int i = 1; i < 10; i++)
        {
            float now = After(0.1f);
            // From 50 to 240 is 190 degrees one way and 170 the other, so a tenth of the mix turns
            // the arm by 17 or 19. A change of way in the middle would jump by 180. The remainder
            // keeps the wrap at 180 degrees from looking like a jump.
            Assert.InRange(Math.Abs(MathF.IEEERemainder(now - before, 360)), 5, 25);
            before = now;
        }
    }

    [Fact]
    public void A_higher_track_lies_over_the_lower_ones()
    {
        tracks.Play(0, "walk", loops: true);
        tracks.Play(1, "face", loops: true);
        After(0.1f);
        // Track 1 turns just bone 2, so bone 1 still shows "walk" from track 0.
        Assert.Equal((90, 30), (MathF.Round(AngleOf(1)), MathF.Round(AngleOf(2))));

        tracks.Clear(1);
        After(0.1f);
        Assert.Equal(60, AngleOf(2), 0.01);
    }

    [Fact]
    public void Ends_and_signals_are_told_once_each_time_round()
    {
        tracks.Play(0, "walk", loops: true);
        for (int i = 0; i < 15; i++) tracks.Advance(0.1f);
        // In 1.5 seconds the signals at 0 and 0.5 come twice and the end once. Sorting leaves
        // their sequence out of this check.
        Assert.Equal(["end of walk", "step", "step", "step", "step"], heard.Order());

        heard.Clear();
        // Starting at 0.5 skips the signal at 0; without looping, the end is told once although
        // time runs on past it.
        tracks.Play(0, "walk", loops: false)!.TrackTime = 0.5;
        for (int i = 0; i < 15; i++) tracks.Advance(0.1f);
        Assert.Equal(["step", "end of walk"], heard);
        Assert.Null(tracks.Play(0, "fly", loops: true));
    }

    /// <summary>An animation of one second that keeps bones turned.</summary>
    private static SkelAnimation Turn(string name, params (int Bone, float Degrees)[] bones)
    {
        // Equal angles at 0 and 1 keep the bone still while giving the animation its length.
        var animation = new SkelAnimation { s_name = name };
        foreach ((int bone, float degrees) in bones)
        {
            var timeline = new SkelAnimationBoneTimeline { frames = [new() { f_rotation = degrees }, new() { f_time = 1, f_rotation = degrees }] };
            animation.bone.timelineSets.Add(new SkelAnimationBoneTimelineSet { vi_boneIndex = bone, timelines = { timeline } });
        }

        return animation;
    }

    /// <summary>
    /// Passing 0 poses again without time going by, which shows the state right after a Play.
    /// </summary>
    private float After(float seconds)
    {
        tracks.Advance(seconds);
        skeleton.Pose(tracks);
        return AngleOf(1);
    }

    private float AngleOf(int bone) => SkeletonTests.AngleOf(skeleton.Bones[bone]);
}
