/*
 * Checks when the network indicator is shown and how it looks. Showing and releasing go by holder
 * objects, and the indicator leaves once no holder is left. A download progress turns the small
 * form into a larger one with a percentage, and this must not carry over to the next showing.
 */
namespace Velmo.Client.Tests;

public class NetworkIndicatorTests : ScreenTest
{
    private readonly object first = new(), second = new();

    private bool IsShown => Manager.IsActiveScreen(MenuScreenType.NetworkIndicator);

    [Fact]
    public void It_stays_for_the_last_holder()
    {
        Manager.ShowNetworkIndicatorScreen(first);
        Manager.ShowNetworkIndicatorScreen(first);
        Manager.ShowNetworkIndicatorScreen(second);
        // A holder counts once however often it asks, so one release is enough for first. The
        // release by this, which holds nothing, must not take the indicator away from second.
        Manager.ReleaseNetworkIndicatorScreen(first);
        Manager.ReleaseNetworkIndicatorScreen(this);
        Step(40);
        Assert.True(IsShown);
        Manager.ReleaseNetworkIndicatorScreen(second);
        Step(7);
        // A new holder comes seven frames after the last release. Nothing left over from that
        // release may hide the indicator later, hence the long wait before the check.
        Manager.ShowNetworkIndicatorScreen(first);
        Step(40);
        Assert.True(IsShown);
        Manager.ReleaseNetworkIndicatorScreen(first);
        Step(40);
        Assert.False(IsShown);
    }

    [Fact]
    public void It_grows_for_a_download_and_is_small_the_next_time()
    {
        ScreenLayerNetworkIndicator indicator = Manager.ShowNetworkIndicatorScreen(first)!;
        Step(20);
        Assert.Equal((new Vector2(360, 65), false), Look(indicator));
        // The fraction is shown in percent with one decimal: 0.052 becomes 5.2%.
        indicator.UpdateDownloadProgress(0.052f);
        Assert.Equal((new Vector2(445, 110), true), Look(indicator));
        Assert.Equal("5.2%", indicator.SceneObject.FindDeep("progressText")!.GetComponent<Text>()!.Content);
        Manager.ReleaseNetworkIndicatorScreen(first);
        Step(40);
        Manager.ShowNetworkIndicatorScreen(first);
        Step(20);
        Assert.Equal((new Vector2(360, 65), false), Look(indicator));
    }

    private static (Vector2 Size, bool HasProgress) Look(ScreenLayerNetworkIndicator indicator) =>
        (((RectTransform)indicator.SceneObject.FindDeep("backgroundImage")!.Transform).Size, indicator.SceneObject.FindDeep("downloadProgressParentObj")!.ActiveSelf);
}
