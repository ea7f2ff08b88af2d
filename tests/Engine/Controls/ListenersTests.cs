/*
 * Checks that listeners bound by name, as a template does it, survive Replace and RemoveAll, while
 * those added by code do not. A Panel writes each call to a list shared with the test, so one
 * comparison shows who was called and in what order.
 */
namespace Velmo.Engine.Tests.Controls;

public class ListenersTests : GameTest
{
    private readonly List<string> heard = [];

    [Fact]
    public void What_a_template_bound_outlives_what_code_replaces()
    {
        Panel panel = new SceneObject("panel").AddComponent<Panel>();
        panel.Heard = heard;
        var listeners = new Listeners<float>();
        Assert.True(listeners.TryBind(panel, "Show"));
        Assert.True(listeners.TryBind(panel, "Close"));
        // The three methods differ in what they get: Show the value of the event, Close nothing,
        // Play the text given here. An unknown name is refused with false.
        Assert.True(listeners.TryBind(panel, "Play", "se_ok"));
        Assert.False(listeners.TryBind(panel, "Fly"));

        // Its error is reported, and the listener behind it is still called.
        listeners.Add(_ => throw new InvalidOperationException("broken"));
        listeners.Add(value => heard.Add($"old {value}"));
        listeners.Invoke(1);
        Assert.Equal(["show 1", "close", "play se_ok", "old 1"], heard);
        Assert.Single(TakeErrors());

        heard.Clear();
        // Takes the place of both listeners added by code, the broken one included.
        listeners.Replace(value => heard.Add($"new {value}"));
        listeners.Invoke(2);
        listeners.RemoveAll();
        listeners.Invoke(3);
        Assert.Equal(["show 2", "close", "play se_ok", "new 2", "show 3", "close", "play se_ok"], heard);
    }

    private sealed class Panel : Component
    {
        public List<string> Heard { get; set; } = [];

        private void Show(float value) => Heard.Add($"show {value}");

        private void Close() => Heard.Add("close");

        private void Play(string cue) => Heard.Add($"play {cue}");
    }
}
