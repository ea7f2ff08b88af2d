/*
 * Checks motions, sequences, timed calls and easing against the clock of the game, which Step
 * moves on by 60 frames to the second unless told otherwise. Move drives the field value, and
 * Watch notes the callbacks in seen, so that a test can compare both the value and the order of
 * the calls. Finish marks a motion that reached its goal; end also comes when it is killed.
 */
namespace Velmo.Engine.Tests.Motions;

public class MotionTests : GameTest
{
    private readonly List<string> seen = [];
    private float value;

    [Fact]
    public void The_end_value_is_exact_after_an_overlong_last_frame()
    {
        Move(10, 1).With(Ease.Linear);
        Step(30);
        Assert.Equal(5, value, 4);
        Step(1, seconds: 0.3);
        // The long frames carry the time past the end at 1 second instead of meeting it; the value
        // must still be 10 without tolerance.
        Step(3, seconds: 0.3);
        Assert.Equal(10, value);
        Assert.Equal(0, Game.Motions.Count);
    }

    [Fact]
    public void The_start_value_is_read_when_the_delay_has_passed()
    {
        Move(10, 1).After(0.5f).With(Ease.Linear);
        Step(20);
        // Set 20 steps into a delay of 30. The next 40 steps hold 10 of waiting and 30 of moving,
        // so 4 + (10 − 4) / 2 = 7; a start read at once would lead to 5.
        value = 4;
        Step(40); // half way
        Assert.Equal(7, value, 3);
    }

    [Theory]
    [InlineData(LoopKind.ToAndFro, 2, 0)]
    [InlineData(LoopKind.ToAndFro, 3, 10)]
    [InlineData(LoopKind.Restart, 2, 10)]
    public void Loops_end_where_their_last_one_leads(LoopKind kind, int count, float end)
    {
        Motion motion = Move(10, 0.25f).Loop(count, kind);
        // One loop takes 0.25 s, or 15 steps; the last step is left out to see that the motion is
        // not over early.
        Step(15 * count - 1);
        Assert.False(motion.IsOver);
        Step();
        Assert.True(motion.IsOver);
        Assert.Equal(end, value);
    }

    [Fact]
    public void Killing_calls_the_end_alone_and_completing_calls_both()
    {
        Motion killed = Watch(Move(10, 1)).Named("fade");
        Step();
        float there = value;
        Motion.KillAll("fade");
        Assert.Equal(["start", "end"], seen);
        Assert.Equal(there, value);

        seen.Clear();
        killed.Restart();
        Step();
        killed.Kill(complete: true);
        killed.Kill(complete: true);
        Assert.Equal(["start", "finish", "end"], seen);
        Assert.Equal(10, value);

        Move(20, 1).Loop(-1).Kill(complete: true);
        Assert.Equal(20, value);
    }

    [Fact]
    public void A_destroyed_target_drops_its_motion_in_silence()
    {
        var target = new SceneObject("target");
        Watch(target.Transform.MoveLocalTo(Vector3.One, 1));
        // Paused before the first step, so it never reports a start, yet it has to go with its
        // target as well.
        Watch(target.Transform.ScaleTo(2, 1)).Pause();
        Step();
        target.DestroyImmediate();
        Step();
        Assert.Equal(["start"], seen);
        Assert.Equal(0, Game.Motions.Count);
    }

    [Fact]
    public void What_moves_is_stopped_by_its_own_name()
    {
        var target = new SceneObject("target");
        var group = target.AddComponent<CanvasGroup>();
        group.FadeTo(0, 1).OnFinish(() => seen.Add("gone"));
        target.Transform.ScaleTo(2, 1).OnFinish(() => seen.Add("grown"));
        Step();
        // The scaling belongs to the Transform, so it goes on; the fade is killed without
        // completing and its OnFinish stays silent.
        Motion.KillAll(group);
        Step(60);
        Assert.Equal(["grown"], seen);
    }

    [Fact]
    public void A_sequence_plays_its_parts_in_time_and_can_play_again()
    {
        MotionSequence sequence = new MotionSequence()
            .Append(Watch(Move(10, 0.5f)))
            .AppendInterval(0.25f)
            .AppendCall(() => seen.Add($"call at {value}"))
            .Append(Move(0, 0.25f));
        // The call is due after 0.5 + 0.25 s, at step 45, so 44 steps end just before it; 16 more
        // make up the full second.
        Step(44);
        Assert.Equal(["start", "finish", "end"], seen);
        Step(16);
        Assert.Equal("call at 10", seen[^1]);
        Assert.True(sequence.IsOver);
        Assert.Equal(0, value);

        seen.Clear();
        sequence.Loop(2);
        sequence.Restart();
        Step(121);
        Assert.Equal(["start", "finish", "end", "call at 10", "start", "finish", "end", "call at 10"], seen);
        Assert.Equal(0, value);
    }

    [Fact]
    public void Calls_come_in_the_next_step_and_ignore_slow_time_on_request()
    {
        Time.TimeScale = 0;
        Motion.Call(0, () => seen.Add("now"));
        Motion.Call(0.5f, () => seen.Add("scaled"));
        Motion.Call(0.5f, () => seen.Add("unscaled"), unscaled: true);
        Assert.Empty(seen);
        Step();
        Assert.Equal(["now"], seen);
        // With the step before this makes 30, or 0.5 s of unscaled time; the scaled call gets no
        // time at a scale of 0.
        Step(29);
        Assert.Equal(["now", "unscaled"], seen);
    }

    [Fact]
    public void What_begins_in_a_callback_moves_from_the_next_frame_on_and_errors_end_only_their_own()
    {
        Motion.Call(0, () => throw new InvalidOperationException("torn"));
        Motion.Call(0, () => Motion.Call(0, () => seen.Add("second")));
        // The error of the first call must not keep the second from running, and what that one
        // begins waits for the next step.
        Step();
        Assert.Empty(seen);
        Assert.Single(TakeErrors());
        Step();
        Assert.Equal(["second"], seen);
    }

    [Fact]
    public void Cancelling_a_wait_completes_the_motion()
    {
        using var cancel = new CancellationTokenSource();
        Task wait = Move(10, 5).WaitForEnd(cancel.Token);
        Step(2);
        cancel.Cancel();
        // Cancel itself moves the value to its end, with no step in between.
        Assert.Equal(10, value);
        Step();
        Assert.True(wait.IsCanceled);
    }

    [Fact]
    public void Every_ease_leads_from_0_to_1_and_meets_itself_in_the_middle()
    {
        foreach (Ease ease in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, Easing.At(ease, 0), 2);
            Assert.Equal(1, Easing.At(ease, 1), 2);
            if (ease.ToString().StartsWith("InOut", StringComparison.Ordinal)) Assert.Equal(0.5f, Easing.At(ease, 0.5f), 2);
        }

        // 1 − 0.5² = 0.75 and 0.5³ = 0.125. OutBack shoots past 1 on its way, and OutBounce is in
        // its second arc: 7.5625 × (0.5 − 1.5 / 2.75)² + 0.75.
        Assert.Equal(0.75f, Easing.At(Ease.OutQuad, 0.5f));
        Assert.Equal(0.125f, Easing.At(Ease.InCubic, 0.5f));
        Assert.True(Easing.At(Ease.OutBack, 0.6f) > 1);
        Assert.Equal(0.765625f, Easing.At(Ease.OutBounce, 0.5f), 5);
    }

    [Fact]
    public void Leaps_and_punches_end_exactly_where_they_should()
    {
        var rect = (RectTransform)new SceneObject("button", isRect: true).Transform;
        rect.LeapAnchoredTo(new Vector2(80, 40), height: 100, seconds: 1);
        rect.PunchScale(new Vector3(0.2f), 1, vibrations: 5, elasticity: 0);

        Step(6);
        Assert.Equal(1.18f, rect.LocalScale.X, 0.001f);
        Step(6);
        Assert.Equal(1, rect.LocalScale.X, 0.001f);
        // This makes 30 steps, the middle of the leap: half of the way is (40, 20), and the height
        // of 100 comes on top of Y.
        Step(18);
        Assert.Equal(40, rect.AnchoredPosition.X, 0.01f);
        Assert.Equal(120, rect.AnchoredPosition.Y, 0.01f);
        Step(30);
        Assert.Equal((new Vector2(80, 40), Vector3.One), (rect.AnchoredPosition, rect.LocalScale));
    }

    private Motion Move(float end, float seconds) => Motion.To(() => value, moved => value = moved, end, seconds);

    private Motion Watch(Motion motion) =>
        motion.OnStart(() => seen.Add("start")).OnFinish(() => seen.Add("finish")).OnEnd(() => seen.Add("end"));
}
