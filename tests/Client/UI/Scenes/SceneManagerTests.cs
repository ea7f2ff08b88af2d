/*
 * Checks that a scene change goes through although a handler of OnExitScene throws: the other
 * handler is still called, and the error is logged once.
 */
namespace Velmo.Client.Tests;

public class SceneManagerTests : ClientTest
{
    [Fact]
    public void An_error_on_the_way_out_keeps_nobody_in_the_scene()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        Game.Scenes.Add("Core", static () => { });
        bool isTold = false;
        // Added first, since a plain call of the event would end here and not reach the second.
        SceneManager.Instance.OnExitScene += static () => throw new InvalidOperationException("stuck in the door");
        SceneManager.Instance.OnExitScene += () => isTold = true;

        SceneManager.Instance.RequestScene(SceneManager.Scene.Core);
        Step();
        Assert.Equal((true, "Core"), (isTold, Game.Scenes.ActiveName));
        Assert.Contains("stuck in the door", Assert.Single(TakeErrors()));
    }
}
