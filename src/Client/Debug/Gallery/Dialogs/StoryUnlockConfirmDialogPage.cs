/*
 * Opens the unlock question for an episode that is still unreleased because a release condition is
 * not met.
 */
namespace Velmo;

/// <summary>A story that has its price, and is asked for too early.</summary>
public sealed class StoryUnlockConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        StoryUnlockConfirmDialog dialog = manager.Show2ButtonDialog<StoryUnlockConfirmDialog>()!;
        dialog.MessageBodyText!.SetWordingText("MSG_EPISODE_UNLOCK_CONFIRM", "A Straight Seam");
        // The price is 20 of material 1 and 5 of material 2. Reason and status must agree with
        // each other: unreleased, for want of the condition passed before them.
        dialog.Setup(
            [new UserResource(1, UserResource.RESOURCE_TYPE_MATERIAL, 0, 20), new UserResource(2, UserResource.RESOURCE_TYPE_MATERIAL, 0, 5)],
            MasterDataManager.Instance.GetMasterReleaseCondition(2), [EpisodeStatusReason.not_enough_release_condition], EpisodeStatus.unreleased);
    }
}
