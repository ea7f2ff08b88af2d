/*
 * Checks the helpers of SystemUtility for delayed calls, byte inversion and type lookup, together
 * with TaskCompleter. Most callbacks go to Called, which notes the frame number, so a test can
 * compare both how often and when a call came. Step moves the game on by frames, at 60 to the
 * second unless told otherwise.
 */
namespace Velmo.Client.Tests;

public class SystemUtilityTests : ClientTest
{
    private readonly List<long> calls = [];

    public SystemUtilityTests() => SingletonManager.CreateInstance<SingletonManager>();

    [Fact]
    public void A_call_comes_so_many_frames_later_also_across_a_scene_change()
    {
        Game.Scenes.Add("next", () => { });
        Step();
        long start = Time.Frame;
        // An int counts frames and a float counts seconds, so the type of the literal picks the
        // overload. Zero frames calls back before DelayInboke returns.
        SystemUtility.DelayInboke(0, Called);
        Assert.Equal([start], calls);

        // Due at start + 3. The scene changes on the way, and the two steps that follow are one
        // too few for the call.
        SystemUtility.DelayInboke(3, Called);
        Game.Scenes.Load("next");
        Step(2);
        Assert.Equal("next", Game.Scenes.ActiveName);
        Assert.Single(calls);
        Step(3);
        Assert.Equal([start, start + 3], calls);
    }

    /// <summary>
    /// Seconds are rounded up to whole frames: 0.05 s is 3 frames, while 0.051 s is 3.06 and
    /// therefore 4. The leading Step makes the current frame 1, hence 1 + frames in the result.
    /// </summary>
    [Theory]
    [InlineData(0f, 0)]
    [InlineData(0.05f, 3)]
    [InlineData(0.051f, 4)]
    [InlineData(1f, 60)]
    public void A_call_comes_after_a_time_in_whole_frames(float delay, int frames)
    {
        Step();
        SystemUtility.DelayInboke(delay, Called);
        Step(70);
        Assert.Equal([1 + frames], calls);
    }

    [Fact]
    public void Delays_asked_for_within_a_frame_count_the_frames_after_it()
    {
        // Ask runs in frame 1. Two frames lead to frame 3, and so does 0.03 s, which is 1.8 frames
        // rounded up to 2.
        new SceneObject("asking").AddComponent<Asking>().Ask = () =>
        {
            SystemUtility.DelayInboke(2, Called);
            SystemUtility.DelayInboke(0.03f, Called);
        };
        Step(5);
        Assert.Equal([3, 3], calls);
    }

    [Fact]
    public void A_hidden_executer_calls_nobody_and_game_time_holds_a_delay()
    {
        Component executer = new SceneObject("executer").AddComponent<Asking>();
        // This call would be due after 3 frames, but its executer is hidden after the first. The
        // second call is stopped before any frame runs, and stopping null is accepted.
        SystemUtility.DelayCall(executer, Called, 0.05f);
        SystemUtility.StopCoroutine(executer, null);
        SystemUtility.StopCoroutine(executer, SystemUtility.DelayCall(executer, Called, 0.01f));
        Step();
        executer.SceneObject.SetActive(false);
        Step(9);
        Assert.Empty(calls);

        // At a time scale of 0 the 6 frames of this delay never pass, though 60 frames are
        // stepped.
        Time.TimeScale = 0;
        SystemUtility.DelayInboke(0.1f, Called);
        Step(60);
        Assert.Empty(calls);
    }

    [Fact]
    public void The_last_of_several_tasks_calls_back()
    {
        var completer = new TaskCompleter();
        completer.SetCallback(Called);
        // With no tasks, Run calls back at once. The callback stays set for the second Run below.
        completer.Run();
        Assert.Single(calls);

        Action? later = null;
        // This task keeps its done action for later, so the callback waits although the second
        // task finishes immediately and the null task counts as nothing to wait for.
        completer.AddTask(done => later = done);
        completer.AddTask(done => done());
        completer.AddTask(null);
        completer.Run();
        Assert.Single(calls);
        later!();
        Assert.Equal(2, calls.Count);
    }

    [Theory]
    [InlineData(128, 128)]
    [InlineData(12, 16)]
    public void A_scrambled_header_changes_in_whole_words_and_comes_back(int size, int changed)
    {
        byte[]? bytes = [.. Enumerable.Range(0, 136).Select(i => (byte)i)];
        byte[] before = [.. bytes];

        SystemUtility.InvertedBytesAB(ref bytes, size);
        // A size of 12 is rounded up to 16: bytes 0 to 15 must all differ and byte 16 onwards must
        // be untouched. Applying the same call again restores the array.
        Assert.All(Enumerable.Range(0, 136), i => Assert.Equal(i < changed, bytes![i] != before[i]));
        SystemUtility.InvertedBytesAB(ref bytes, size);
        Assert.Equal(before, bytes);

        SystemUtility.InvertedBytes(ref bytes, size);
        // InvertedBytes gives the plain complement, so for a size of 12 the last changed byte goes
        // from 15 to 240.
        Assert.Equal((byte)~before[changed - 1], bytes![changed - 1]);

        byte[]? none = null;
        SystemUtility.InvertedBytesAB(ref none, size);
    }

    [Fact]
    public void Types_are_found_by_their_simple_name()
    {
        Assert.Equal(typeof(TaskCompleter), SystemUtility.GetTypeByClassName("TaskCompleter"));
        Assert.Null(SystemUtility.GetTypeByClassName("Kt.TaskCompleter"));
    }

    private void Called() => calls.Add(Time.Frame);

    private sealed class Asking : Component
    {
        public Action? Ask { get; set; }

        protected override void OnFirstFrame() => Ask?.Invoke();
    }
}
