/*
 * Checks in which step of the game a routine or an awaited task goes on, ends or is cleaned up.
 * Tests start the iterators Count, After and Fail on a Host component, move the game with Step,
 * and read what happened, in order, from the list seen. StartRoutine runs an iterator at once up
 * to its first wait, so entries can be there before any Step. After yields whatever it is given,
 * which lets one helper test routines, nested iterators and waits alike.
 */
using System.Collections;

namespace Velmo.Engine.Tests.Routines;

public class RoutineTests : GameTest
{
    private readonly List<string> seen = [];
    private readonly Host host;

    public RoutineTests() => host = new SceneObject("host").AddComponent<Host>();

    [Fact]
    public void Starting_runs_up_to_the_first_wait_and_then_one_step_a_frame()
    {
        host.StartRoutine(Count(3));
        Assert.Equal(["0"], seen);
        Step();
        Assert.Equal(["0", "1"], seen);
        // Count(3) waits three times, so the third step after the start writes "end" and "clean";
        // the steps beyond that must add nothing.
        Step(5);
        Assert.Equal(["0", "1", "2", "end", "clean"], seen);
        Assert.Equal(0, Game.Routines.Count);
    }

    [Fact]
    public void A_wait_that_begins_in_an_update_lasts_until_the_next_frame()
    {
        host.OnNextUpdate = () => host.StartRoutine(Count(3));
        Step();
        // The routine starts in the middle of a frame. If it also had a turn later in that same
        // frame, "1" would be here already.
        Assert.Equal(["0"], seen);
        Step();
        Assert.Equal(["0", "1"], seen);
    }

    [Fact]
    public void A_routine_goes_on_in_the_step_in_which_the_other_ends()
    {
        Routine other = host.StartRoutine(Count(2));
        host.StartRoutine(After(other));
        Step(2);
        // The second step ends Count(2), and its waiter goes on in that step, after the cleanup,
        // not one frame later.
        Assert.Equal(["0", "1", "end", "clean", "after"], seen);
    }

    [Fact]
    public void What_was_over_already_is_answered_in_the_next_frame()
    {
        // Count(0) has no wait and is over when StartRoutine returns. Waiting for it still costs
        // one frame, and so does the nested iterator two lines below.
        Routine over = host.StartRoutine(Count(0));
        host.StartRoutine(After(over));
        host.StartRoutine(After(Count(0)));
        Assert.DoesNotContain("after", seen);
        Step();
        Assert.Equal(2, seen.Count(line => line == "after"));
    }

    [Theory]
    [InlineData(0f, 1)]
    [InlineData(0.1f, 6)]
    [InlineData(1f, 60)]
    public void Seconds_cost_whole_frames_and_at_least_one(float seconds, int frames)
    {
        host.StartRoutine(After(Wait.Seconds(seconds)));
        // A frame here is 1/60 second, so 0.1 seconds take six frames: nothing after five, "after"
        // with the sixth. Zero seconds still take one.
        Step(frames - 1);
        Assert.Empty(seen);
        Step();
        Assert.Equal(["after"], seen);
    }

    [Fact]
    public void Scaled_waits_stand_still_with_game_time_and_real_ones_do_not()
    {
        Time.TimeScale = 0;
        host.StartRoutine(After(Wait.Seconds(0.1f)));
        host.StartRoutine(After(Wait.RealSeconds(0.1f)));
        // Sixty frames are ten times what either wait needs, so the single "after" comes from the
        // real one.
        Step(60);
        Assert.Equal(["after"], seen);
    }

    [Fact]
    public void A_condition_is_asked_at_once()
    {
        bool open = true;
        // A condition that holds already costs no frame, unlike a routine that is over already.
        // The lambda reads the variable itself, so the later changes of open reach it.
        host.StartRoutine(After(Wait.Until(() => open)));
        Assert.Equal(["after"], seen);
        open = false;
        host.StartRoutine(After(Wait.Until(() => open)));
        Step(3);
        Assert.Single(seen);
        open = true;
        Step();
        Assert.Equal(2, seen.Count);
    }

    [Fact]
    public void Hiding_or_destroying_the_host_ends_its_routines_and_cleans_up()
    {
        Routine routine = host.StartRoutine(After(Count(99)));
        // Disabling the component does not halt its routines; only deactivating the whole object
        // does. The nested Count is then disposed of too, which its "clean" shows.
        host.Enabled = false;
        Step(2);
        Assert.Equal(["0", "1", "2"], seen);

        host.SceneObject.SetActive(false);
        Assert.True(routine.IsDone);
        Assert.Equal("clean", seen[^1]);

        // On an inactive object a start gives back a routine that is done and reports one error,
        // and does not throw.
        Assert.True(host.StartRoutine(Count(1)).IsDone);
        Assert.Single(TakeErrors());
    }

    [Fact]
    public void A_host_that_goes_while_others_have_their_turn_takes_no_further_step()
    {
        new SceneObject("other").AddComponent<Host>().StartRoutine(DestroyHost());
        host.StartRoutine(After(Count(99)));
        Step();
        // The host is destroyed within the step, before its own routine had a turn, so "1" is
        // missing; the cleanup of the nested iterator still runs.
        Assert.Equal(["0", "clean"], seen);

        IEnumerator DestroyHost()
        {
            yield return null;
            host.SceneObject.DestroyImmediate();
        }
    }

    [Fact]
    public void Only_its_own_component_stops_a_routine()
    {
        Routine routine = host.StartRoutine(Count(99));
        new SceneObject("stranger").AddComponent<Host>().StopRoutine(routine);
        Assert.False(routine.IsDone);
        host.StopRoutine(routine);
        Assert.True(routine.IsDone);
        Assert.Equal(["0", "clean"], seen);
    }

    [Fact]
    public void One_iterator_with_two_hosts_is_driven_once_a_frame()
    {
        IEnumerator shared = Count(5);
        host.StartRoutine(shared);
        // The second start must not push the shared iterator on. Two steps later it stands at "2";
        // driven by both hosts it would be further.
        Routine second = new SceneObject("second").AddComponent<Host>().StartRoutine(shared);
        Step(2);
        Assert.Equal(["0", "1", "2"], seen);
        Step(3);
        Assert.True(second.IsDone);
    }

    [Fact]
    public void An_error_ends_the_routine_and_whoever_waits_goes_on()
    {
        host.StartRoutine(After(Fail()));
        // The exception stays inside the routine: Step does not throw, and the message arrives as
        // one reported error.
        Step(2);
        Assert.Equal(["after"], seen);
        Assert.Contains("broken string", Assert.Single(TakeErrors()));
    }

    [Fact]
    public async Task Awaited_frames_come_in_the_awaitables_step()
    {
        using var cancel = new CancellationTokenSource();
        Task run = Run();
        Step(1);
        Assert.Empty(seen);
        Step(1);
        Assert.Equal(["frames"], seen);
        // Delay(100) takes six frames, as long as the wait of 0.1 seconds above.
        Step(6);
        Assert.Equal(["frames", "time"], seen);
        await cancel.CancelAsync();
        // The condition is never true, so only the token can end the wait, and the task counts as
        // cancelled after one more step.
        Step();
        Assert.True(run.IsCanceled);

        async Task Run()
        {
            await Frames.Skip(2);
            seen.Add("frames");
            await Frames.Delay(100);
            seen.Add("time");
            await Frames.Until(() => false, cancel.Token);
        }
    }

    private static IEnumerator Fail()
    {
        yield return null;
        throw new InvalidOperationException("broken string");
    }

    /// <summary>
    /// Waits once per number. The finally block runs at the end and also when the iterator is
    /// disposed of halfway, so "clean" without "end" means that it was stopped.
    /// </summary>
    private IEnumerator Count(int frames)
    {
        try
        {
            for (int i = 0; i < frames; i++)
            {
                seen.Add($"{i}");
                yield return null;
            }

            seen.Add("end");
        }
        finally
        {
            seen.Add("clean");
        }
    }

    private IEnumerator After(object wait)
    {
        yield return wait;
        seen.Add("after");
    }

    private sealed class Host : Component
    {
        public Action? OnNextUpdate { get; set; }

        protected override void OnUpdate()
        {
            Action? due = OnNextUpdate;
            // Cleared before the call, so the action runs once, and an action that sets the next
            // one does not have it wiped out.
            OnNextUpdate = null;
            due?.Invoke();
        }
    }
}
