/*
 * Opens the dialog on one episode for each unit in UnitTabs.Order, in that order.
 */
namespace Velmo;

/// <summary>The first episodes of all units' stories.</summary>
public sealed class StoryUnlockDialogPage : DialogPage
{
    /// <summary>
    /// A unit without a story, a chapter or an episode throws here.
    /// </summary>
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<StoryUnlockDialog>()!.Setup(
        [.. UnitTabs.Order.Select(static unit => MasterDataManager.Instance.GetMasterUnitStory($"{unit}")!.chapters![0].episodes![0])]);
}
