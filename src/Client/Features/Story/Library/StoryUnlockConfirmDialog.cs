/*
 * Fills the dialog for unlocking an episode. Setup creates a price cell for each resource, shows
 * the release condition if there is one, fits the height of the window to it, and at last decides
 * whether the positive button can be pressed.
 */
namespace Velmo;

/// <summary>Asks whether to unlock an episode, shows its price, and what else it asks for.</summary>
public sealed class StoryUnlockConfirmDialog : Common2ButtonDialog
{
    private const float Width = 1120, Height = 726, HeightWithCondition = 774;

    [Part] private readonly CustomText releaseConditionText = null!;
    [Part] private readonly SceneObject itemLayout = null!;

    public void Setup(
        UserResource[] resources, MasterReleaseCondition? masterReleaseCondition, EpisodeStatusReason[]? episodeStatusReasons, EpisodeStatus episodeStatus)
    {
        bool meetsRequireItem = true;
        Safely.Run(() =>
        {
            foreach (UserResource resource in resources)
            {
                UserResourcePriceCell cell = Templates.Create<UserResourcePriceCell>(itemLayout);
                cell.Setup(resource);
                // One cell that is not valid is enough: valid, invalid, valid ends as false.
                // Without resources it stays true.
                meetsRequireItem &= cell.IsValid;
            }
        });
        // Any reason at all counts as blocking, while null or an empty array does not.
        Safely.Run(() => ShowCondition(masterReleaseCondition, isBlocking: episodeStatusReasons is { Length: > 0 }));
        // The status must be exactly unreleased, so can_not_read and released both keep the button
        // off, even if the price can be met.
        positiveButton.Enabled = meetsRequireItem && episodeStatus == EpisodeStatus.unreleased;
    }

    /// <summary>One that is met keeps its line, and the line stays empty.</summary>
    private void ShowCondition(MasterReleaseCondition? condition, bool isBlocking)
    {
        // Null and the type none are treated alike: the line is hidden and the window takes the
        // height of 726 instead of 774.
        bool hasCondition = condition is not null && condition.ReleaseConditionType != ReleaseConditionType.none;
        releaseConditionText.SceneObject.SetActive(hasCondition);
        if (hasCondition)
        {
            releaseConditionText.Content = condition!.sentence ?? "";
            releaseConditionText.Color = ColorUtility.FONT_COLOR_PINK2;
            releaseConditionText.Enabled = isBlocking;
        }

        ChangeWindowSize(Width, hasCondition ? HeightWithCondition : Height, 0, 0);
    }
}
