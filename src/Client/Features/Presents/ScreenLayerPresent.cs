/*
 * Joins the list of presents with the courier who announces their number. It also lends
 * PresentContent the object that blocks taps while presents are being received.
 */
namespace Velmo;

/// <summary>The post: letters with presents in them, and those that were opened.</summary>
public sealed class ScreenLayerPresent : ScreenLayer
{
    [Part] private readonly PresentContent presentContent = null!;
    [Part] private readonly PresentCourier courier = null!;
    [Part] private readonly SceneObject clickBlock = null!;

    protected override void OnBoot()
    {
        ScreenManager.Instance.ShowBackground(AssetBundleNames.GetScenarioBackgroundName("cables_day"), "cables_day");
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        clickBlock.SetActive(false);
        // Set before Initialize, which already reports the first count; the courier then knows it
        // when he comes.
        presentContent.OnShow = courier.Count;
        presentContent.Initialize(clickBlock.SetActive);
        courier.Come();
    }

    protected override void OnExited() => courier.Go();
}
