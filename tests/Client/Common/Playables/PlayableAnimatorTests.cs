/*
 * Checks how PlayableAnimator plays, blends and layers clips, by reading the values they leave on
 * a small scene object. SetUp initializes the player, registers clips on layer 0 and finishes the
 * setup; a test then calls ChangeAnimation and runs frames with Step. Clips drive Face.Smile, so a
 * blend shows as a plain number that can be worked out from weights and time. A frame lasts 1/60
 * second, so 30 steps cover a change of half a second.
 */
namespace Velmo.Client.Tests;

public sealed class PlayableAnimatorTests : ClientTest
{
    /// <summary>
    /// Decimal places to compare where the moment of a frame shifts the value a little; steady
    /// values are compared to four.
    /// </summary>
    private const int Near = 2;

    private readonly Face face;
    private readonly PlayableAnimator player;
    private readonly Animator animator;
    private readonly List<string> ends = [];

    public PlayableAnimatorTests()
    {
        var person = new SceneObject("person");
        _ = new SceneObject("head", person);
        (face, animator, player) = (person.AddComponent<Face>(), person.AddComponent<Animator>(), person.AddComponent<PlayableAnimator>());
        // The rest value, set before the player is set up. Smile returns to it when no layer
        // drives it.
        face.Smile = 0.2f;
    }

    /// <summary>
    /// 150 frames are 2.5 seconds of a one-second clip. A loop stands at 0.5 in its third round and
    /// has reported ends 1 and 2; a clip that stops stays at 1.0 and reports once.
    /// FollowAnimationClip leaves the choice to the clip's own flag.
    /// </summary>
    [Theory]
    [InlineData(PlayableAnimatorLoopType.Loop, false, 150, 0.5, "1 2")]
    [InlineData(PlayableAnimatorLoopType.FollowAnimationClip, true, 150, 0.5, "1 2")]
    [InlineData(PlayableAnimatorLoopType.FollowAnimationClip, false, 150, 1.0, "1")]
    [InlineData(PlayableAnimatorLoopType.Clamp, true, 150, 1.0, "1")]
    public void A_clip_ends_as_it_is_asked_to(PlayableAnimatorLoopType type, bool loops, int frames, double time, string reported)
    {
        SetUp(1, Rising("wave", 1, loops));
        player.ChangeAnimation(0, "wave", 0, type);
        Step(frames);
        Assert.Equal(time, player.GetAnimationTime(0), 1.01 / 60);
        Assert.Equal(reported, string.Join(' ', ends));
        // The rising clip's value equals its time. The remainder by 1.02 leaves a stopped clip's
        // 1.0 as it is, where a remainder by 1 would turn it into 0.
        Assert.Equal((float)player.GetAnimationTime(0) % 1.02f, face.Smile, Near);
    }

    [Fact]
    public void A_clip_begins_at_a_share_of_itself_and_jumps_by_seconds_when_asked_for_again()
    {
        SetUp(1, Rising("long", 4));
        // On a new clip startTime is a share: 0.5 of 4 seconds is 2. For the clip already playing
        // it means seconds, hence the 0.5 further down, unless rewinding is off and the time
        // stays. No frame runs between, so the times are exact.
        player.ChangeAnimation(0, "long", 0.5f, startTime: 0.5f);
        Assert.Equal(2, player.GetAnimationTime(0));
        player.ChangeAnimation(0, "long", 0.5f, startTime: 0.5f, isSameAnimationRewind: false);
        Assert.Equal(2, player.GetAnimationTime(0));
        player.ChangeAnimation(0, "long", 0.5f, startTime: 0.5f);
        Assert.Equal(0.5, player.GetAnimationTime(0));
        player.SetAnimationNormalizeTime(0, 0.25f);
        Assert.Equal((1, 0.25f), (player.GetAnimationTime(0), player.GetAnimationNormalizeTime(0)));
    }

    [Fact]
    public void While_clips_change_no_value_dips_towards_rest()
    {
        SetUp(1, Still("a", 1), Still("b", 1), Still("c", 0.5f));
        player.ChangeAnimation(0, "a", 0);
        Step();
        player.ChangeAnimation(0, "b", 0.5f, 0.2f);
        // Both clips hold 1, so Smile stays at 1 only if their weights add up to 1 in each frame.
        // A gap would let the rest value of 0.2 show through.
        for (int i = 0; i < 36; i++)
        {
            Step();
            Assert.Equal(1, face.Smile, 4);
        }

        // Back again before it has gone: from where it is, not from nothing.
        player.ChangeAnimation(0, "c", 0.5f);
        // Half of the change: 0.5 × 1 + 0.5 × 0.5 = 0.75. The turn back to b must start from this
        // mixture, so one frame later the value has hardly moved.
        Step(15);
        Assert.Equal(0.75f, face.Smile, Near);
        player.ChangeAnimation(0, "b", 0.5f);
        Step();
        Assert.Equal(0.75f, face.Smile, 0.01f);
        Step(40);
        Assert.Equal(1, face.Smile, 4);
    }

    [Fact]
    public void A_layer_that_goes_uncovers_what_lies_beneath_and_at_last_the_rest()
    {
        SetUp(2, Still("body", 0.4f));
        player.RegisterAnimationClip(1, Still("face", 1));
        player.ChangeAnimation(0, "body", 0);
        player.ChangeAnimation(1, "face", 0);
        Step(2);
        Assert.Equal(1, face.Smile, 4);
        player.ChangeAnimationOff(1, 0.5f);
        // Halfway out, the upper layer still gives half: 0.5 × 1 + 0.5 × 0.4 = 0.7. When it is
        // gone the body's 0.4 remains, and without the body the rest value of 0.2.
        Step(15);
        Assert.Equal(0.7f, face.Smile, Near);
        Step(16);
        Assert.Equal(0.4f, face.Smile, 4);
        player.ChangeAnimationOff(0, 0.1f);
        Step(10);
        Assert.Equal(0.2f, face.Smile, 4);
        Assert.Equal("", player.GetCurrentAnimationName(0));
    }

    [Fact]
    public void Layers_mask_add_and_weigh_and_rotations_turn_the_short_way()
    {
        Clip Turned(string name, string angle) => new(name, 1, loops: true)
        {
            Tracks = { new ClipTrack("head", "Transform", "LocalEulerAngles", [null, null, Curve.Parse($"0:{angle}")]) },
        };
        SetUp(2, Turned("left", "170"), Turned("right", "-170"));
        player.RegisterAnimationClip(1, Still("more", 0.5f));
        Transform head = face.SceneObject.FindByPath("head")!.Transform;
        player.ChangeAnimation(0, "left", 0);
        player.ChangeAnimation(1, "more", 0);
        player.SetLayerAdditive(1, true);
        player.SetLayerWeight(1, 0.5f);
        Step();
        // Nothing else drives Smile, so the layer starts from the rest value and adds half of its
        // distance from it: 0.2 + 0.5 × (0.5 - 0.2) = 0.35.
        Assert.Equal(0.35f, face.Smile, 4);
        // The mask confines the layer to head, which its clip does not touch, so Smile falls back
        // to 0.2.
        player.SetLayerMask(1, new ClipMask("head"));
        player.ChangeAnimation(0, "right", 0.5f);
        Step(15);
        Assert.Equal(0.2f, face.Smile, 4);
        // Halfway from 170 to -170 the short way passes 180, the long way 0. Either sign of 180 is
        // the same angle.
        Assert.Equal(180, MathF.Abs(head.LocalEulerAngles.Z), 0.5f);
    }

    [Fact]
    public void Marks_call_once_each_time_also_at_the_very_beginning()
    {
        Clip blink = Still("blink", 1);
        blink.Events.AddRange([new ClipEvent(0, "Call", "begin"), new ClipEvent(0.01f, "Call", "soon")]);
        SetUp(1, blink);
        player.ChangeAnimation(0, "blink", 0.2f, PlayableAnimatorLoopType.Loop);
        // 125 frames are a little over two seconds, so the clip begins three times, and each
        // beginning must call both marks once, the one at time 0 included.
        Step(125);
        Assert.Equal("begin soon begin soon begin soon", string.Join(' ', face.Calls));
    }

    [Fact]
    public void Few_places_serve_many_clips_and_one_pause_needs_one_resume()
    {
        // Ten clips share two places, and a new one comes every two frames while a change takes
        // 18. Places are thus reused before their clips have faded out, and the newest clip must
        // still win.
        player.Initialize("few", 1, PlayableAnimator.InputPlayableUseType.Recycle, recycleSlot: 2);
        foreach (int i in Enumerable.Range(0, 10)) player.RegisterAnimationClip(0, Still($"{i}", i));
        player.FinalizeSetup(animator);
        foreach (int i in Enumerable.Range(0, 10))
        {
            player.ChangeAnimation(0, $"{i}", 0.3f);
            Step(2);
            Assert.Equal($"{i}", player.GetCurrentAnimationName(0));
        }

        player.Pause();
        player.Pause();
        float shown = face.Smile;
        Step(30);
        Assert.Equal(shown, face.Smile);
        // One resume undoes both pauses, so pauses are not counted. The 30 frames after it outlast
        // the change, leaving clip 9 alone.
        player.Resume();
        Step(30);
        Assert.Equal(9, face.Smile, 4);
    }

    [Fact]
    public void Whoever_is_in_a_hurry_leaves_nothing_behind()
    {
        SetUp(1, [.. Enumerable.Range(0, 12).Select(static i => Still($"{i}", i))]);
        foreach (int i in Enumerable.Range(0, 12))
        {
            player.ChangeAnimation(0, $"{i}", 0.5f);
            Step();
        }

        // Each change needs 30 frames but is cut off after one, so many are under way together.
        // Once the last has run its time, any weight left from the others would pull Smile below
        // 11.
        Step(31);
        Assert.Equal(11, face.Smile, 4);
    }

    [Fact]
    public void Wrong_names_and_layers_are_told()
    {
        SetUp(1, Still("a", 1));
        // This overload only returns null for an unknown name; the one with a fourth number also
        // writes an error.
        Assert.Null(player.ChangeAnimation(0, "b", 0));
        Assert.Empty(TakeErrors());
        Assert.Null(player.ChangeAnimation(0, "b", 0, 0f));
        Assert.Null(player.ChangeAnimation(1, "a", 0));
        // Layer 4 does not exist: speed falls back to 1 and weight to 0, each with an error.
        // Together with the change on layer 1 these are errors 1 to 3; the fifth comes from the
        // manual clock.
        Assert.Equal(1, player.GetSpeed(4));
        Assert.Equal(0, player.GetLayerWeight(4));
        player.SetTimeUpdateMode(ClipClock.Manual);
        string[] errors = TakeErrors();
        Assert.Equal(5, errors.Length);
        Assert.Contains("b is not Found.", errors[0], StringComparison.Ordinal);
        Assert.All(errors[1..4], static line => Assert.Contains("layerIndex is overflow.", line, StringComparison.Ordinal));
    }

    private static Clip Still(string name, float smile) => new(name, 1, loops: true)
    {
        Tracks = { new ClipTrack("", "Face", "Smile", [Curve.Parse(FormattableString.Invariant($"0:{smile}"))]) },
    };

    /// <summary>
    /// The value equals the time in seconds, so Smile shows where the clip stands. The invariant
    /// format keeps a decimal point whatever the machine's culture.
    /// </summary>
    private static Clip Rising(string name, float length, bool loops = false) => new(name, length, loops)
    {
        Tracks = { new ClipTrack("", "Face", "Smile", [Curve.Parse(FormattableString.Invariant($"0:0:1 {length}:{length}:1"))]) },
    };

    /// <summary>
    /// Clips go to layer 0 only, and only its ends are noted; a test that uses layer 1 registers
    /// its clips there afterwards.
    /// </summary>
    private void SetUp(int layers, params Clip[] clips)
    {
        player.Initialize("test", layers);
        foreach (Clip clip in clips) player.RegisterAnimationClip(0, clip);
        player.FinalizeSetup(animator);
        player.RegisterAnimationFinishCallBack(0, (_, count) => ends.Add($"{count}"));
    }

    /// <summary>
    /// Tracks and marks find this type and its members by the strings Face, Smile and Call, so a
    /// renaming here must reach those too.
    /// </summary>
    private sealed class Face : Component
    {
        public float Smile { get; set; }

        public List<string> Calls { get; } = [];

        public void Call(string what) => Calls.Add(what);
    }
}
