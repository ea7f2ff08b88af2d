/*
 * Plays small charts by hand through the live logic and checks what answers a touch: lights,
 * sounds and vibration. The constructor loads silent cues, records each sound that SoundManager is
 * asked for and puts a FieldView below the logic. Seen, Heard and Lights turn that into short
 * texts and lists to compare. Tests that follow lights or loops over time also move the field and
 * step the game after each frame of logic.
 */
using Kt.NativePlugin;
using static Velmo.Engine.TouchPhase;

namespace Velmo.Client.Tests;

/// <summary>Charts played by hand, with every sound that notes make.</summary>
public sealed class TapEffectTests : LiveTest
{
    /// <summary>
    /// Has room from the start, so that recording a sound does not allocate during the garbage
    /// test.
    /// </summary>
    private readonly List<string> sounds = new(1000);
    private readonly FieldView view;

    public TapEffectTests()
    {
        SilentSounds.Load([.. TapSounds.Cues.Where(static cue => cue != LiveSoundDefine.SE_LIVE_LONG)]);
        // The sound of a hold gets a long cue of its own, so that it is still playing when the
        // loops are counted.
        var loop = new CueSource(LiveSoundDefine.SE_LIVE_LONG, new float[480_000], 1) { Encoding = CueEncoding.Pcm };
        SoundManager.Instance.Load("loop", new CueSheetWriter().Add(loop).ToArray());
        SoundManager.Instance.Asked += sounds.Add;
        view = new SceneObject("field").AddComponent<FieldView>();
        view.Field.Setup(BootData.LiveSettingData);
        view.Field.CreateNotes(BootData.LiveSettingData, []);
    }

    protected override LiveViewBase[] Views => [view];

    /// <summary>
    /// In the order of the scene, which the expected texts rely on. Effects with nothing on show
    /// are left out.
    /// </summary>
    private HitEffect[] Lights =>
        [.. view.Field.SceneObject.GetComponentsInChildren<HitEffect>().Where(static effect => effect.Shown.Any())];

    private string Seen => string.Join(' ', Lights.Select(static effect => effect.SceneObject.Name)).Replace("fx_", "", StringComparison.Ordinal);

    private string Heard => string.Join(' ', sounds).Replace("se_live_", "", StringComparison.Ordinal);

    /// <summary>Two notes at 2 s, on lanes 0 and 6, each touched at a time of its own.</summary>
    [Theory]
    [InlineData("11", "11", 2, "perfect")]
    [InlineData("11", "11", 2.07, "perfect")]
    [InlineData("11", "11", 2.1, "perfect good")]
    [InlineData("11", "21", 2, "perfect critical")]
    [InlineData("21", "21", 2, "critical")]
    public void Two_notes_played_together_sound_once_if_they_sound_alike(string left, string right, float second, string heard)
    {
        Start($"#00112:{left}\n#00118:{right}");
        Frame(1.9f);
        Frame(2, (Began, 0));
        // The first note has sounded at 2. A second touch at 2.07 adds nothing, one at 2.1 is
        // heard as good, and a critical note is heard beside a normal one even at the same moment.
        Frame(second, (Began, 6));
        Assert.Equal(heard, Heard);
    }

    /// <summary>A note at 2 s, touched at a time of its own.</summary>
    [Theory]
    [InlineData("11", 2, "lane_default note_normal_aura note_normal_gen", "perfect", Haptic.Tap.Medium)]
    [InlineData("11", 2.06, "lane_default note_normal_aura_Great note_normal_gen_Great", "great", Haptic.Tap.Medium)]
    [InlineData("11", 2.1, "lane_default note_normal_aura_Good note_normal_gen_Good", "good", Haptic.Tap.Medium)]
    [InlineData("11", 2.12, "lane_default note_normal_aura note_normal_gen", "", Haptic.Tap.Medium)]
    [InlineData("21", 2.1, "lane_critical note_critical_normal_aura note_critical_normal_gen", "critical", Haptic.Tap.Light)]
    [InlineData("11", 2.2, "lane_tap", "tap", null)]
    public void Each_judgement_has_its_lights_its_sound_and_its_touch(string note, float time, string seen, string heard, Haptic.Tap? felt)
    {
        Haptic.Tap? tap = null;
        Haptic.Device = it => tap = it;
        // At 2.12 the touch still lights the note but makes no sound. At 2.2 it misses the note
        // and counts as a tap on an empty lane, without vibration. A critical note sounds the same
        // even when late.
        Start($"#00112:{note}");
        Frame(1.9f);
        Frame(time, (Began, 0));
        // The device is static, so it is taken away before the check, which may throw, and cannot
        // reach into other tests.
        Haptic.Device = null;
        Assert.Equal((seen, heard, felt), (Seen, Heard, tap));
    }

    [Fact]
    public void A_flick_cuts_the_air_where_it_goes()
    {
        // Both lines describe the same place and time and become one critical flick.
        Start("#00118:21\n#00158:41");
        Frame(1.9f);
        Logic.OnUpdate(2);
        // The finger first begins and then moves with the same id, and the second call completes
        // the flick.
        for (int i = 0; i < 2; i++) Logic.OnInput(At(i == 0 ? Began : Moved, 6, 2, 0, new Vector2(9, 9)));
        Assert.Equal("lane_critical_flick note_critical_flick_aura note_critical_flick_gen note_critical_flick_flash", Seen);
        // The flash comes last among the lights and is the one that carries the direction.
        Assert.Equal(NoteDirection.Right, Lights[^1].Shown.Single().Direction);
    }

    [Fact]
    public void A_hold_sounds_while_it_is_held()
    {
        Start("#001320:13000023");
        Play(1.9f);
        Assert.Equal("", Heard);
        Play(2.01f, Began);
        Assert.Equal("perfect long", Heard);
        Play(2.02f, Stationary);
        Assert.Equal(1, CountLoops());
        // A second finger on the same hold must not start another loop.
        Frame(2.03f, (Stationary, 0), (Began, 1));
        Assert.Equal("perfect long", Heard);

        // For a third of a second no finger is there, and the loop ends although the hold goes on
        // until 3.5 s.
        for (int frame = 0; frame < 20; frame++) Play(2.1f + frame / 60f);
        Assert.Equal(0, CountLoops());
        Play(2.5f, Began);
        // Taking the hold up again starts the loop but is not judged again, so there is no second
        // perfect.
        Assert.Equal("perfect long long", Heard);
        Assert.Equal(1, CountLoops());

        // The finger still holds here, so it is Clear that ends the loop.
        view.Field.Clear();
        Assert.Equal(0, CountLoops());

        // Without a phase the frame has no touch. The field moves after the logic, so it shows the
        // state of this same frame.
        void Play(float time, TouchPhase? phase = null)
        {
            if (phase is { } touch) Frame(time, (touch, 0));
            else Frame(time);
            view.Field.MoveNotes(time);
            Step();
        }

        // The numbers of the few sounds here are small.
        static int CountLoops() => Enumerable.Range(1, 10_000)
            .Count(static id => SoundManager.Instance.GetPlayback((uint)id) is { Status: not PlaybackStatus.Removed });
    }

    [Fact]
    public void A_finger_that_slides_over_empty_lanes_sounds_on_each_new_one()
    {
        // The only note is in bar 9, far from the touches at 1 s, so all of them fall on empty
        // lanes.
        Start("#00912:11");
        foreach ((TouchPhase phase, float lane) in (ReadOnlySpan<(TouchPhase, float)>)[(Began, 2), (Stationary, 2), (Moved, 3), (Moved, 2)])
        {
            Frame(1, (phase, lane));
            Step();
        }

        // The press and the two moves sound and the resting finger does not. Lane 2 sounds again
        // because the finger had left it.
        Assert.Equal("tap tap tap", Heard);
        Step();
        // A frame has passed without word of the finger, and its move to lane 5 stays silent.
        Frame(1, (Moved, 5));
        Assert.Equal("tap tap tap", Heard);
    }

    [Fact]
    public void A_hit_is_seen_for_a_third_of_a_second_and_leaves_no_garbage()
    {
        Start(string.Concat(Enumerable.Range(1, 4).Select(static bar => $"#{bar:000}12:1111111111111111\n#{bar:000}350:13000023\n")));
        AwaitWords();
        long before = 0;
        for (int frame = 0; frame < 9 * 60; frame++)
        {
            // By now each judgement's word has been seen.
            if (frame == 6 * 60) before = GC.GetAllocatedBytesForCurrentThread();
            float time = frame / 60f;
            Logic.OnUpdate(time);
            // One finger taps lane 0 on each seventh frame and a second rests on lane 3, so taps
            // and holds both keep making lights.
            Logic.OnInput(At(frame % 7 == 0 ? Began : Ended, 0, time));
            Logic.OnInput(At(Stationary, 3, time, 1));
            view.Field.MoveNotes(time);
            Step();
        }

        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        // Lights at the end show that the measured three seconds were not idle. After 18 more
        // frames, 0.3 s, they are gone.
        Assert.NotEmpty(Lights);
        Step(18);
        Assert.Empty(Lights);
    }
}
