/*
 * Draws one entry of a story list and hands taps to OnClickCell. Setup takes everything from a
 * ViewData: texts and picture from the episode, the lock and the new mark from the player's
 * status, and the reason for the lock from the release conditions. The status is looked up
 * whenever it is read, but the cell itself changes only when Setup runs again. Parts declared as
 * nullable may be missing, and what they would show is then skipped.
 */
namespace Velmo;

/// <summary>An episode: the picture of its best moment.</summary>
public class StorySelectCell : ListViewItem
{
    [Part] private readonly UITextureLoader? titleImage = null;
    [Part] private readonly UIPartsRibbon? ribbon = null;
    [Part] private readonly CustomText titleText = null!;
    [Part] private readonly SceneObject? lockObject = null;
    [Part] private readonly CustomText? lockReason = null;
    [Part] private readonly SceneObject? nextObject = null;
    [Part] private readonly SceneObject? newObject = null;
    [Part] private readonly CustomButton? infoButton = null;
    [Part] private readonly TweenRotation? newIconTweener = null;

    public Action<StorySelectCell>? OnClickCell { get; set; }

    public ViewData Data { get; private set; } = null!;

    /// <summary>
    /// Without a lock part this reads false whatever was set before, so the lock cannot be read
    /// back from such a cell. IsNew works the same way.
    /// </summary>
    public bool IsLock { get => lockObject is { ActiveSelf: true }; set => lockObject?.SetActive(value); }

    public bool IsNew { get => newObject is { ActiveSelf: true }; set => newObject?.SetActive(value); }

    /// <summary>Whether the story goes on here.</summary>
    public bool IsNext { set => nextObject?.SetActive(value); }

    protected CustomText TitleText => titleText;

    /// <param name="newIconMaster">All marks of new episodes swing with it.</param>
    public virtual void Setup(ViewData viewData, TweenRotation newIconMaster)
    {
        Data = viewData;
        IMasterStoryEpisode? episode = viewData.StoryEpisode;
        ribbon?.MessageText = viewData.Extension.EpisodeNoLabel;
        ribbon?.Enable = viewData.Extension.EpisodeNoLabel.Length > 0;
        titleText.Content = episode?.Title ?? "";
        newIconTweener?.ReferenceTween = newIconMaster;
        // No status counts as can_not_read, so an entry without an episode comes out locked.
        // StorySelectVelmoCell relies on the order here: it calls this Setup first and clears the
        // lock afterwards.
        IsLock = (viewData.EpisodeStatus?.Status ?? EpisodeStatus.can_not_read) == EpisodeStatus.can_not_read;
        lockReason?.Content = FindMissing(viewData)?.sentence ?? "";
        IsNew = viewData.IsUnread;
        infoButton?.SceneObject.SetActive(episode is not null);
        // Without an episode nothing is loaded, and the picture part stays as it was.
        if (episode is not null)
            titleImage?.Load(AssetBundleNames.GetStoryEpisodeImageName(viewData.EpisodeImageBundleName), episode.AssetbundleName ?? "");
    }

    public void OnClick() => OnClickCell?.Invoke(this);

    /// <summary>Who takes part in it.</summary>
    public void OnClickInfo()
    {
        if (Data.StoryEpisode is { } episode)
            ScreenManager.Instance.Show1ButtonDialog<EpisodeCharacterDialog>()?.Setup(episode.StoryType, episode.Id);
    }

    /// <summary>What the player still has to do first.</summary>
    private static MasterReleaseCondition? FindMissing(ViewData data)
    {
        int condition = data.StoryEpisode?.ReleaseConditionId ?? 0;
        // The second condition is named only if the entry has one and the player's data already
        // hold the first. With 12 as the first and 30 as the second, a player without a record of
        // 12 is told of 12, and one who has it is told of 30. The first is returned in the other
        // cases, even when its record exists.
        bool isOtherMissing = data.Extension.IsMultipleConditions && UserDataManager.Instance.GetReleaseCondition(condition) is not null;
        return isOtherMissing ? data.Extension.MasterReleaseConditionData : MasterDataManager.Instance.GetMasterReleaseCondition(condition);
    }

    /// <summary>An entry of a list.</summary>
    public sealed class ViewData
    {
        public ScreenLayerStorySelect.StorySelectType StorySelectType { get; init; }

        /// <summary>None for an entry that leads to a list of its own.</summary>
        public IMasterStoryEpisode? StoryEpisode { get; init; }

        /// <summary>As the player's data have it now.</summary>
        public UserEpisodeStatus? EpisodeStatus => StoryEpisode switch
        {
            MasterUnitStoryEpisode unit => UserDataManager.Instance.GetUnitEpisodeStatus(unit.id),
            MasterSpecialStoryEpisode special => UserDataManager.Instance.GetSpecialEpisodeStatus(special.id),
            _ => null,
        };

        /// <summary>
        /// Both unreleased and released count as unread, while a missing status does not. This is
        /// wider than StoryUtility.FindNews, which takes unreleased alone. The enum is written with
        /// its namespace because the property EpisodeStatus hides it inside this class.
        /// </summary>
        public bool IsUnread => EpisodeStatus?.Status is Velmo.EpisodeStatus.unreleased or Velmo.EpisodeStatus.released;

        /// <summary>Names the pictures of the episodes, and what lies behind the menu.</summary>
        public string EpisodeImageBundleName { get; init; } = "";

        public string ScenarioBundleName { get; init; } = "";

        public string ScenarioVoiceBundleName { get; init; } = "";

        /// <summary>
        /// It is there from the start and has no setter, so those who build an entry fill in its
        /// members with a nested initializer.
        /// </summary>
        public StoryExtension Extension { get; } = new();
    }
}
