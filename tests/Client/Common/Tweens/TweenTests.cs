/*
 * Checks the life of a tween from Start to its end, along with TweenMove and DelayCall, which run
 * on the same frames. Told hooks a tween's callbacks to the list seen, so tests can compare their
 * exact order. Step sets how much time each frame brings, mostly 0.25 s so that the expected
 * values come out exact.
 */
using Kt.Easing;
using Tween = Kt.Tween;

namespace Velmo.Client.Tests;

public class TweenTests : ClientTest
{
    private readonly List<string> seen = [];

    [Fact]
    public void A_value_arrives_exactly_also_after_an_overlong_frame()
    {
        var tween = new TweenFloat(0, 10, 1);
        tween.Start();
        Step(30);
        Assert.Equal(5, tween.value, 1e-4f);
        // Two frames of 0.3 s bring the total to 1.1 s of a one-second tween; the value must stop
        // at 10 and not run on to 11.
        Step(seconds: 0.3);
        Step(seconds: 0.3);
        Assert.Equal((10f, TweenState.Done), (tween.value, tween.State));
    }

    [Fact]
    public void During_the_delay_only_the_value_waits()
    {
        TweenFloat tween = Told(new TweenFloat(3, 4, 0.5f, delay: 1));
        tween.Start();
        // Start reports the first value at once. These four frames use up the one-second delay,
        // each sending an update but no value.
        Step(4, seconds: 0.25);
        Assert.Equal(["start", "3", "update", "update", "update", "update"], seen);
        // Each frame is half of the 0.5 s duration, so the values are 3.5 and 4. In the last frame
        // value and update come before complete.
        Step(2, seconds: 0.25);
        Assert.Equal(["3.5", "update", "4", "update", "complete"], seen[6..]);
    }

    [Fact]
    public void Without_delay_and_duration_a_tween_ends_at_its_start_value()
    {
        // With nothing to wait for, the tween completes inside Start. It keeps 3 and never reports
        // its end value 4.
        Told(new TweenFloat(3, 4, 0)).Start();
        Assert.Equal(["start", "3", "complete"], seen);
        Step();
        Assert.Equal(3, seen.Count);
    }

    [Fact]
    public void A_tween_is_held_resumed_killed_and_started_anew()
    {
        TweenFloat tween = Told(new TweenFloat(0, 8, 1));
        // Before Start these three calls have no effect and leave no entry in seen.
        tween.Resume();
        tween.Kill();
        tween.Complete();
        tween.Start();
        tween.Suspend();
        // Two seconds would finish this one-second tween, but while suspended it gains no time.
        // The first frame after Resume gives 8 × 0.25 = 2.
        Step(8, seconds: 0.25);
        tween.Resume();
        Step(seconds: 0.25);
        Assert.Equal(2, tween.value);
        tween.Kill();
        Step();
        Assert.Equal(["start", "0", "suspend", "resume", "2", "update", "kill"], seen);

        tween.Start();
        Step(seconds: 0.25);
        // Complete jumps to the end value and sends complete without an update. The first seven
        // entries belong to the earlier run and are cut off.
        tween.Complete();
        Assert.Equal(["start", "0", "2", "update", "8", "complete"], seen[7..]);
    }

    [Fact]
    public void Callbacks_may_start_stop_and_end_tweens_and_fail_without_disturbing_others()
    {
        var killed = new TweenFloat(0, 1, 1);
        var completed = new TweenFloat(0, 1, 1);
        var born = new TweenFloat(0, 1, 1);
        var faulty = new TweenFloat(0, 1, 1, value => { if (value > 0) throw new InvalidOperationException("faulty"); });
        TweenFloat again = new(0, 1, 0.2f);
        again.UseBasicCallback();
        again.callbackAttachment.onComplete = again.Start;
        var busy = new TweenFloat(0, 1, 1, value =>
        {
            // The value 0 comes from Start, before the other tweens have started. The check on
            // born lets the body run only once, in the first frame.
            if (value == 0 || born.State != TweenState.None) return;
            killed.Kill();
            completed.Complete();
            born.Start();
        });
        var last = new TweenFloat(0, 1, 1);
        // The order matters: killed is updated before busy and so has reached 0.25 when it is
        // stopped, while completed comes after busy.
        foreach (Tween tween in new Tween[] { killed, faulty, busy, completed, again, last }) tween.Start();

        Step(3, seconds: 0.25);
        Assert.Contains("faulty", Assert.Single(TakeErrors()));
        Assert.Equal([TweenState.Done, TweenState.Done, TweenState.Done], [killed.State, completed.State, faulty.State]);
        // born starts during the first frame and gains time only in the next two, giving 0.5. last
        // reaches 0.75, so no frame was lost to the failure or the changes before it.
        Assert.Equal((0.25f, 1f, 0.5f, 0.75f), (killed.value, completed.value, born.value, last.value));
        Assert.Equal(TweenState.Running, again.State);
    }

    [Fact]
    public void A_move_ends_silently_with_its_object()
    {
        Transform transform = new SceneObject("it").Transform;
        transform.LocalPosition = new Vector3(1, 2, 3);
        // MoveToY starts the tween itself, before Told attaches the callbacks, which is why seen
        // has no "start".
        TweenMove move = Told(new TweenMove(transform).MoveToY(4, 1, 0, EasingFunction.Quad, EasingMode.EaseIn));
        Step(seconds: 0.25);
        Step(seconds: 0.25);
        // Halfway, easing in with Quad gives 0.5² = 0.25 of the way from 2 to 4, so y is 2.5 while
        // x and z stay.
        Assert.Equal(new Vector3(1, 2.5f, 3), transform.LocalPosition);

        // Once its object is gone, the tween becomes Done in the next frame without sending
        // update, kill or complete.
        transform.SceneObject.DestroyImmediate();
        Step();
        Assert.Equal(TweenState.Done, move.State);
        Assert.Equal(["update", "update"], seen);
    }

    [Fact]
    public void A_reserved_call_comes_once_unless_it_is_killed()
    {
        DelayCall.Reserve(0.5f, () => seen.Add("called"));
        DelayCall.Reserve(0.5f, () => seen.Add("killed")).Kill();
        DelayCall.Reserve(0, () => seen.Add("at once"));
        Step(seconds: 0.25);
        Assert.Equal(["at once"], seen);
        Step(9, seconds: 0.25);
        Assert.Equal(["at once", "called"], seen);
    }

    [Fact]
    public void Running_tweens_allocate_nothing()
    {
        float sum = 0;
        TweenFloat.ValueChangeCallback add = value => sum += value;
        for (int i = 0; i < 256; i++) new TweenFloat(0, 1, 60, add).SetEasing((EasingFunction)(i % 6), (EasingMode)(i % 3)).Start();
        // These frames let one-time allocations happen before the count begins. The tweens last 60
        // s, so none ends during the measurement, and they share one delegate made beforehand.
        Step(10);

        long before = GC.GetAllocatedBytesForCurrentThread();
        Step(100);
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
        Assert.True(sum > 0);
    }

    /// <summary>
    /// Must be called before Start if the start is to be recorded. UseBasicCallback comes first
    /// because it provides the attachment filled here; values are recorded only for a TweenFloat.
    /// </summary>
    private T Told<T>(T tween) where T : Tween
    {
        tween.UseBasicCallback();
        TweenBasicCallbackAttachment callbacks = tween.callbackAttachment;
        callbacks.onStart = () => seen.Add("start");
        callbacks.onUpdate = () => seen.Add("update");
        callbacks.onSuspend = () => seen.Add("suspend");
        callbacks.onResume = () => seen.Add("resume");
        callbacks.onComplete = () => seen.Add("complete");
        callbacks.onKill = () => seen.Add("kill");
        if (tween is TweenFloat number) number.onValueChanged = value => seen.Add($"{value}");
        return tween;
    }
}
