/*
 * Checks what a person does over time: breathing, blinking, beginning motions anew, blending and
 * keeping to the beat. Stand makes a visible person with its motions set up in advance or on
 * demand; the tests then step the scene frame by frame and read parameters, the state of the eyes
 * or the time a clip has played. Ask and Played turn the tables of the restart test into calls and
 * layers.
 */
namespace Velmo.Client.Tests;

public class PersonTests : Model2DTest
{
    [Fact]
    public void A_new_person_is_hidden_breathes_and_does_not_blink()
    {
        ScenarioModel person = Stand(all: true);
        List<float> breath = [];
        // Two breaths of 180 frames each; the second is compared with the first further down.
        for (int frame = 0; frame < 2 * 180; frame++)
        {
            Step();
            breath.Add(Value(person, "PARAM_BREATH"));
            // Nobody has woken the blinking, so the eye may not move in any frame.
            Assert.Equal(1, Value(person, "PARAM_EYE_L_OPEN"));
        }

        Assert.Equal((0, 0.5f), (MathF.Round(breath.Min(), 3), MathF.Round(breath.Max(), 3)));
        for (int frame = 0; frame < 180; frame++) Assert.Equal(breath[frame], breath[frame + 180], 3);
    }

    /// <summary>By form: with a blend time, a loop type, both, neither. R: begins anew when it is asked for while it plays.</summary>
    [Theory]
    [InlineData("motion", "R-RR")]
    [InlineData("facial", "R-RR")]
    [InlineData("arm", "RRRR")]
    public void Asked_for_what_plays_it_begins_anew_or_plays_on(string kind, string expected)
    {
        ScenarioModel person = Stand(all: false);
        // The clip is also put on layer 2, the one that Played reads for arms, so that ChangeArm
        // finds it there.
        person.RegisterMotion(Motions(all: false), (Model2D.MotionLayer)2, "f_joy");
        string seen = "";
        for (int form = 0; form < 4; form++)
        {
            // Starts the clip from the beginning in each round, since form 3 restarts all three
            // kinds.
            Ask(person, kind, 3);
            Step(20);
            Ask(person, kind, form);
            Step();
            // After 20 frames a third of a second has played. Asked again, the clip stands at one
            // frame if it began anew and at about 0.35 s if it played on, so 0.1 tells them apart.
            seen += Played(person, kind) < 0.1 ? "R" : "-";
        }

        Assert.Equal(expected, seen);
    }

    [Fact]
    public void Blending_takes_as_long_as_the_motion_says_or_its_form()
    {
        Model2DMotionLoader loader = Motions(all: true);
        ScenarioModel person = Stand(all: true);
        // The first motion has recorded times, which win over the 1 passed in; "nod" has none, so
        // the 0.7 passed in counts.
        Assert.Equal((0.3f, 0.4f, 0.7f), (person.GetBlendInTime("m-one-pose_a", 1), person.GetBlendOutTime("m-one-pose_a", 1), person.GetBlendInTime("nod", 0.7f)));
        person.RegisterMotion(loader, Model2D.MotionLayer.Body, "late");
        Assert.Equal(0.2f, person.GetBlendInTime("late", 1));
        person.RegisterMotion(loader, Model2D.MotionLayer.Body, "nobody");
        // The single error also proves that registering "late" before it raised none.
        Assert.Equal("motionがみつかりません。nobody.anim", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void The_end_of_a_motion_wakes_the_eyes_each_time_it_was_asked_for()
    {
        ScenarioModel person = Stand(all: false);
        // Asking for the same motion three times shows that its end is reported each time and not
        // just the first.
        for (int i = 0; i < 3; i++)
        {
            person.ChangeMotionForce("nod", 0);
            Step(25); // A blink that has begun is brought to its end.
            Assert.Equal(Model2DEyeBlinkController.Status.Sleep, person.EyeBlinkController.CurrentStatus);
            // 25 and 70 frames are more than the 60 that "nod" lasts, so its end has passed by
            // now.
            Step(70);
            Assert.NotEqual(Model2DEyeBlinkController.Status.Sleep, person.EyeBlinkController.CurrentStatus);
            Step(90);
        }

        person.ChangeMotionForce("m-three-pose_a", 0);
        // This clip loops, so no end comes to wake the eyes, however long it plays.
        Step(400);
        Assert.Equal(Model2DEyeBlinkController.Status.Sleep, person.EyeBlinkController.CurrentStatus);
    }

    [Fact]
    public void After_a_thousand_blinks_eyes_open_fully()
    {
        ScenarioModel person = Stand(all: true);
        (person.EyeBlinkController.Mean, person.EyeBlinkController.MaximumDeviation) = (0.1f, 0);
        // With a mean of 0.1 and no deviation the blinks follow closely on each other, which keeps
        // a thousand of them short.
        person.EyeBlinkController.WakeUp();
        int blinks = 0, length = 0;
        bool wasOpen = true;
        while (blinks < 1000)
        {
            Step();
            // Compared exactly: if a blink left the eye a trace below 1, it would never count as
            // open again and the loop would not end.
            bool isOpen = Value(person, "PARAM_EYE_L_OPEN") == 1;
            if (!isOpen) length++;
            // A blink counts in the frame in which the eye leaves its fully open state.
            if (wasOpen && !isOpen) blinks++;
            wasOpen = isOpen;
        }

        // Frames with the eye not fully open, as seconds per blink: 18 frames would be 0.3 s.
        Assert.InRange(length / 60f / blinks, 0.28f, 0.32f);
        person.EyeBlinkController.Sleep();
        // Half a second, enough for a blink that had begun before Sleep to end with open eyes.
        Step(30);
        Assert.Equal(1, Value(person, "PARAM_EYE_L_OPEN"));
    }

    [Fact]
    public void A_mark_of_a_motion_shuts_the_eyes_and_opens_them_again()
    {
        // The three numbers are the seconds for closing, staying shut and opening: shut after 0.1
        // s, open again after 0.1 + 0.05 + 0.15 = 0.3 s.
        PaperPerson.Write(PaperPerson.Motion, "blink.anim", "length 2\nmark 0 OnModel2DInvokeUserData eveblink,0.1,0.05,0.15");
        PaperPerson.Write(PaperPerson.Motion, "short.anim", "length 2\nmark 0 OnModel2DInvokeUserData eveblink,0.1");
        // Neither clip is in the record, so the person must fetch its motions on demand.
        ScenarioModel person = Stand(all: false);
        person.ChangeMotionForce("blink", 0);
        Step(); // The mark calls at the end of this frame's animation, so the blink begins with it.
        List<float> open = [];
        for (int i = 0; i < 60; i++)
        {
            // Read before the step, so index 0 is the frame in which the blink begins and each
            // index after it is 0.01 s later.
            open.Add(Value(person, "PARAM_EYE_L_OPEN"));
            Step(1, 0.01);
        }

        Assert.Equal(0, open.Min());
        // 0.1 s would be index 10; the two less allow for the frame that has already passed.
        Assert.InRange(open.FindIndex(static value => value == 0), 8, 10);
        Assert.InRange(open.FindLastIndex(static value => value < 1), 26, 29);

        person.ChangeMotionForce("short", 0);
        Step(3);
        Assert.Equal("イベントパラメータが不足しています。", Assert.Single(TakeErrors()));
    }

    [Fact]
    public void The_two_friends_of_the_title_breathe_as_one()
    {
        // Separate keys give each friend a loader of its own for the same bundle.
        TitleModel one = Make<TitleModel>("one"), other = Make<TitleModel>("other");
        other.SetBreathReference(one);
        one.IsRender = other.IsRender = true;
        List<float> breath = [];
        for (int frame = 0; frame < 240; frame++)
        {
            Step();
            breath.Add(Value(one, "PARAM_BREATH"));
            // Equal without tolerance: the second must take over the value and not just breathe at
            // the same pace.
            Assert.Equal(Value(one, "PARAM_BREATH"), Value(other, "PARAM_BREATH"));
        }

        // The title's people breathe over the whole range, where a ScenarioModel reaches only 0.5.
        Assert.Equal((0, 1), (MathF.Round(breath.Min(), 3), MathF.Round(breath.Max(), 3)));
        Assert.Equal("", one.CurrentMotionName);
    }

    [Fact]
    public void Whoever_waits_follows_the_beat_of_the_music()
    {
        // Twenty seconds of silence, longer than all the frames stepped below, so the beat does
        // not stop in between.
        Sounds.Load("music", new CueSheetWriter().Add(new CueSource("song", new float[48_000 * 20], 1) { Encoding = CueEncoding.Pcm }).ToArray());
        Sounds.PlayBGM("song", 0);
        Sounds.StartBPMHandling(120);
        var idle = new Clip("idle", 5, loops: true);
        // A straight line from 0 to 16 in 5 s, hence the slope of 3.2. At 120 beats a minute, two
        // a second, the clip must run at 2 / 3.2 = 0.625 of its speed to turn the head by 1 with
        // each beat. 16 is a whole number, so the jump at the loop does not disturb the
        // comparison.
        idle.Tracks.Add(new ClipTrack("", "Puppet", "PARAM_HEAD_X", [Curve.Parse("0:0:3.2 5:16:3.2")]));
        ScenarioModel person = Make<ScenarioModel>();
        person.IsRender = true;
        person.SetIdling(idle);
        Step(600);
        for (int i = 0; i < 10; i++)
        {
            // A beat lasts 30 frames, so steps of 23 look at a different point of it each time.
            Step(23);
            // Only the distance to the nearest whole number counts: a difference of 4.98 gives
            // 0.02. The head may be whole beats away from the music but not between them.
            Assert.InRange(Math.Abs(Math.IEEERemainder(Value(person, "PARAM_HEAD_X") - Sounds.HeardBeats!.Value, 1)), 0, 0.05);
        }
    }

    [Fact]
    public void Standing_there_allocates_nothing()
    {
        ScenarioModel person = Stand(all: false);
        person.ChangeMotion("m-three-pose_a");
        person.ChangeFacial("f_joy");
        person.EyeBlinkController.WakeUp();
        // Beginning motions and first blinks may allocate; these frames let that pass before the
        // measuring starts.
        Step(300);
        Assert.Equal(0, GarbageOf(() => Step(60)));
    }

    /// <summary>
    /// The person is made first, because Make loads the model into the loader "paper" that the
    /// setup then asks for.
    /// </summary>
    private ScenarioModel Stand(bool all)
    {
        ScenarioModel person = Make<ScenarioModel>();
        if (all) person.SetupMotion(Manager.GetModelLoader("paper"), Motions(all));
        else person.SetupMotionOnDemand(Manager.GetModelLoader("paper"), Motions(all));
        person.IsRender = true;
        return person;
    }

    /// <summary>
    /// Form 0 passes a blend time and a loop type, 1 the blend time alone, 2 the loop type alone
    /// and 3 neither. The dash in "R-RR" is therefore form 1, the only one that lets a motion or
    /// facial play on.
    /// </summary>
    private static void Ask(Model2D person, string kind, int form)
    {
        const PlayableAnimatorLoopType clamp = PlayableAnimatorLoopType.Clamp;
        switch (kind, form)
        {
            case ("motion", 0): person.ChangeMotion("nod", 0.2f, clamp); break;
            case ("motion", 1): person.ChangeMotion("nod", 0.2f); break;
            case ("motion", 2): person.ChangeMotion("nod", clamp); break;
            case ("motion", _): person.ChangeMotion("nod"); break;
            case ("facial", 0): person.ChangeFacial("f_joy", 0.2f, clamp); break;
            case ("facial", 1): person.ChangeFacial("f_joy", 0.2f); break;
            case ("facial", 2): person.ChangeFacial("f_joy", clamp); break;
            case ("facial", _): person.ChangeFacial("f_joy"); break;
            case (_, 0): person.ChangeArm("f_joy", 0.2f, clamp); break;
            case (_, 1): person.ChangeArm("f_joy", 0.2f); break;
            case (_, 2): person.ChangeArm("f_joy", clamp); break;
            default: person.ChangeArm("f_joy"); break;
        }
    }

    /// <summary>
    /// The numbers are the animator's layers: 0 for motions, 1 for facials, 2 for anything else,
    /// here arms.
    /// </summary>
    private static double Played(Model2D person, string kind) =>
        person.SceneObject.GetComponent<PlayableAnimator>()!.GetAnimationTime(kind switch { "motion" => 0, "facial" => 1, _ => 2 });
}
