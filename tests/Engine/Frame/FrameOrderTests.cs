/*
 * Pins down the order in which a frame runs its steps and hooks. Components nested in the class
 * write words into one static list, Seen, and each test builds objects, steps a single frame and
 * compares the list with the expected order. The constructor empties the list, since xUnit makes a
 * new instance for each test while the static list stays. Errors thrown in hooks arrive as log
 * lines through TakeErrors instead.
 */
using System.Collections;

namespace Velmo.Engine.Tests.Frame;

public class FrameOrderTests : GameTest
{
    private static readonly List<string> Seen = [];

    public FrameOrderTests() => Seen.Clear();

    [Fact]
    public void A_frame_visits_everything_in_its_fixed_order()
    {
        // Each step gets a marker that runs after the step's own work, so in the expected list a
        // bracketed name closes the words written during that step.
        foreach (FrameStep step in Game.Frame) step.Join(() => Seen.Add($"[{step.Name}]"));
        Game.Inbox.Post(() => Seen.Add("result of another thread"));
        new SceneObject("probe").AddComponent<Probe>().AwaitFrames().Forget();
        Seen.Clear();

        Step();

        Assert.Equal(
            [
                "result of another thread", "[Window events, results of other threads]",
                "[Clocks]",
                "[Touches are fixed, pointer events go out]",
                "first frame", "update", "[First-frame hooks, updates]",
                "awaitable", "[Awaitables]",
                "[Motions and delayed calls]",
                "routine", "[Routines]",
                "[Animation: clips and state machines, their events, constraints]",
                "late", "[First-frame hooks still due, late updates]",
                "[Spring bones, 2D characters, particles]",
                "destroyed", "[Destroyed objects leave]",
                "[Layout, canvas and text geometry]",
                "[Cameras draw]",
                "end of frame", "[End-of-frame waits]",
                "[The picture is shown]",
                "[Scene change]",
            ],
            Seen);
    }

    [Fact]
    public void Hooks_run_by_class_order_then_by_creation()
    {
        var root = new SceneObject("root");
        root.AddComponent<Named>().Label = "a";
        root.AddComponent<EarlyNamed>().Label = "early";
        root.AddComponent<Named>().Label = "b";
        Step();
        // The class with order -1 goes first although it was added second; the two of equal order
        // keep the order in which they were added.
        Assert.Equal(["early", "a", "b"], Seen);
    }

    [Fact]
    public void Late_comers_have_their_first_frame_before_the_late_hooks()
    {
        new SceneObject("maker").AddComponent<MakesProbeInUpdate>();
        Step();
        // No "update" appears: the component is added while updates run and gets none in this
        // frame, yet its first-frame and late hooks still run.
        Assert.Equal(["first frame", "late"], Seen);
    }

    [Fact]
    public void An_error_in_a_hook_stops_no_other()
    {
        var root = new SceneObject("root");
        root.AddComponent<Broken>();
        root.AddComponent<Named>().Label = "still runs";
        Step();
        Assert.Equal(["still runs"], Seen);
        // Single also proves that the failing hook logs just one line; taking it keeps Dispose
        // from failing the test.
        Assert.Contains("Broken on root, Update: InvalidOperationException: torn", Assert.Single(TakeErrors()));
    }

    private sealed class Probe : Component
    {
        public async Task AwaitFrames()
        {
            // The call runs at once up to here; the rest resumes in the Awaitables step of the
            // next frame.
            await Frames.Next();
            Seen.Add("awaitable");
        }

        protected override void OnCreated() => StartRoutine(Steps());

        protected override void OnFirstFrame() => Seen.Add("first frame");

        protected override void OnUpdate()
        {
            Seen.Add("update");
            // The object is destroyed within the update, but its hook speaks only when destroyed
            // objects leave, after the late updates.
            new SceneObject("short-lived").AddComponent<SaysGoodbye>().SceneObject.Destroy();
        }

        protected override void OnLateUpdate() => Seen.Add("late");

        private static IEnumerator Steps()
        {
            yield return null;
            Seen.Add("routine");
            yield return Wait.EndOfFrame;
            Seen.Add("end of frame");
        }
    }

    private sealed class SaysGoodbye : Component
    {
        protected override void OnDestroyed() => Seen.Add("destroyed");
    }

    private class Named : Component
    {
        public string Label { get; set; } = "";

        protected override void OnUpdate() => Seen.Add(Label);
    }

    [FrameOrder(-1)]
    private sealed class EarlyNamed : Named;

    private sealed class MakesProbeInUpdate : Component
    {
        protected override void OnUpdate() => SceneObject.AddComponent<LateComer>();
    }

    private sealed class LateComer : Component
    {
        protected override void OnFirstFrame() => Seen.Add("first frame");

        protected override void OnUpdate() => Seen.Add("update");

        protected override void OnLateUpdate() => Seen.Add("late");
    }

    private sealed class Broken : Component
    {
        protected override void OnUpdate() => throw new InvalidOperationException("torn");
    }
}
