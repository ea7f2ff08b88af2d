/*
 * Checks when a requested scene change takes effect and what a game refuses once it has ended.
 * Results are read from liveness, the root count and the error lines that GameTest collects.
 */
namespace Velmo.Engine.Tests.Core;

public class ScenesTests : GameTest
{
    [Fact]
    public void The_last_request_of_a_frame_counts_and_acts_at_its_end()
    {
        var stays = new SceneObject("service");
        stays.OutliveScenes();
        var goes = new SceneObject("first scene");
        var order = new List<string>();
        Game.Scenes.Add("a", () => order.Add("a"));
        // The entry counts one root because the first scene's object has already left and only the
        // one that outlives scenes remains.
        Game.Scenes.Add("b", () => order.Add($"b entry, roots {Game.Scenes.Roots.Count}"));

        Game.Scenes.Load("a");
        Game.Scenes.Load("b");
        Assert.True(goes.IsAlive());
        Step();

        Assert.Equal(["b entry, roots 1"], order);
        Assert.Equal("b", Game.Scenes.ActiveName);
        Assert.True(stays.IsAlive());
        Assert.False(goes.IsAlive());

        Game.Scenes.Load("nowhere");
        Assert.Equal(["There is no scene named \"nowhere\""], TakeErrors());
    }

    [Fact]
    public void After_the_end_nothing_is_created_any_more()
    {
        new SceneObject("late").AddComponent<MakesMoreWhenDestroyed>();
        Game.Dispose();
        // One error comes from the throwing quit hook, the other from the object refused during
        // destruction.
        Assert.Equal(2, TakeErrors().Length);
    }

    private sealed class MakesMoreWhenDestroyed : Component
    {
        protected override void OnQuit() => throw new InvalidOperationException("heard the quit");

        protected override void OnDestroyed() => _ = new SceneObject("too late");
    }
}
