/*
 * Checks which statuses ask for the download, how a status changes with and without the server,
 * and how objects are lifted above a cover and put back. The status is static and outlives a test,
 * so the first two tests set it through Initialize before they read it.
 */
namespace Velmo.Client.Tests;

public sealed class TutorialManagerTests : UITest
{
    [Fact]
    public void Nobody_is_led_and_only_the_openings_ask_for_the_download()
    {
        foreach (TutorialStatus status in Enum.GetValues<TutorialStatus>())
        {
            TutorialManager.Initialize(status);
            Assert.False(TutorialManager.IsTutorial);
            Assert.Equal((int)status is >= 5 and <= 9, TutorialManager.IsRequireDownloadSelect);
        }
    }

    [Theory]
    [InlineData(false, TutorialStatus.end, 0, 1)]
    [InlineData(true, TutorialStatus.gameplay, 3, 0)]
    public void A_status_changes_at_once_or_waits_for_the_server(bool executeAPI, TutorialStatus expected, int seq, int calls)
    {
        TutorialManager.Initialize(TutorialStatus.gameplay);
        TutorialManager manager = TutorialManager.Instance;
        manager.Seq = 3;
        int called = 0;
        manager.ChangeStatus(TutorialStatus.end, executeAPI, () => called++);
        // Without the server the status is end, Seq is back from 3 to 0 and the callback has run
        // by the time ChangeStatus returns. With it nothing has changed yet, as no answer has
        // come.
        Assert.Equal((expected, seq, calls), (TutorialManager.CurrentStatus, manager.Seq, called));
    }

    [Fact]
    public void What_was_lifted_above_the_cover_comes_back_as_the_last_one()
    {
        ScreenManager screens = Templates.Create<ScreenManager>();
        TutorialManager manager = TutorialManager.Instance;
        SceneObject home = screens.GetLayerObject(DisplayLayerType.Layer_UI)!, layer = screens.GetLayerObject(DisplayLayerType.Layer_Loading)!;
        SceneObject[] buttons = [new("first", home, isRect: true), new("second", home, isRect: true)];

        manager.ShowUICover(DisplayLayerType.Layer_Loading);
        manager.HighlightObject("Live", buttons[0], DisplayLayerType.Layer_Loading);
        manager.HighlightObject("Live", buttons[1], DisplayLayerType.Layer_Loading);
        // The name "Live" is already taken by the first button, so the second call lifts nothing
        // and its button stays in home.
        Assert.Equal((buttons[0], home), (layer.Children[^1], buttons[1].Parent));

        manager.LowlightObjectAll();
        // The name is no longer lifted here, and the call must leave the returned button where it
        // is.
        manager.LowlightObject("Live");
        // The button goes back to the end of home, now behind "second", and not to its former
        // place.
        Assert.Equal(buttons[0], home.Children[^1]);
        manager.HideUICover();
    }
}
