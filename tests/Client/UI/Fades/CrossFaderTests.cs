/*
 * Checks when a CrossFader tells its callers that a fade is over, and whether as Completed or
 * Interrupted. The constructor takes the fader of the background screen and sets its duration to 1
 * s, which is 60 steps. Each fade gets a callback from Tell, which adds name and status to told,
 * and the tests read that list just before and after an end.
 */
namespace Velmo.Client.Tests;

public class CrossFaderTests : ScreenTest
{
    private readonly Texture a = new(1, 1) { Name = "a" }, b = new(1, 1) { Name = "b" };
    private readonly List<string> told = [];
    private readonly CrossFader fader;
    private readonly RawImage image;

    public CrossFaderTests()
    {
        Manager.AddScreen(MenuScreenType.Background);
        fader = Manager.GetLayerComponent<ScreenLayerBackground>(MenuScreenType.Background)!.GetComponentInChildren<CrossFader>(includeInactive: true)!;
        fader.Duration = 1;
        Step(2);
        image = fader.GetComponentInChildren<RawImage>(includeInactive: true)!;
        Step(70);
    }

    [Fact]
    public void Hidden_while_it_comes_the_show_hears_that_it_was_cut_off()
    {
        fader.Show(a, Tell("show"));
        Step(30);
        Assert.Equal(0.5f, image.Color.A, 0.02f);
        fader.Hide(Tell("hide"));
        Assert.Equal(["show Interrupted"], told);
        Step(61);
        Assert.Equal(["show Interrupted", "hide Completed"], told);
        Assert.False(image.SceneObject.ActiveSelf);
        // The picture is off by now, so neither call has anything to fade, and both report
        // Interrupted without a step.
        fader.Hide(Tell("again"));
        fader.Change(b, Tell("change"));
        Assert.Equal(["again Interrupted", "change Interrupted"], told[2..]);
    }

    [Fact]
    public void A_blend_that_is_cut_off_becomes_the_start_of_the_next()
    {
        fader.Show(a, Tell("a"));
        Step(61);
        fader.Change(b, Tell("b"));
        Step(18);
        fader.Change(a, Tell("a again"));
        Assert.Equal(["a Completed", "b Interrupted"], told);
        // The way back takes as long as the blend had run: cut off after 18 steps, it is still
        // going after 17 and over after 19.
        Step(17);
        Assert.Equal(2, told.Count);
        Step(2);
        Assert.Equal("a again Completed", told[^1]);
        Assert.Same(a, image.Texture);
    }

    [Fact]
    public void A_show_with_another_picture_is_over_when_both_fades_are()
    {
        fader.Show(a, Tell("a"));
        Step(30);
        fader.Show(b, Tell("b"));
        // From half to full view takes 30 steps, the blend from a to b all 60, so 32 steps finish
        // the first alone.
        Step(32);
        Assert.Equal(["a Interrupted"], told); // In full view, but still blending.
        Step(30);
        Assert.Equal(["a Interrupted", "b Completed"], told);
    }

    private Action<CrossFader.FinishedStatus> Tell(string what) => status => told.Add($"{what} {status}");
}
