/*
 * Builds notices for rewards and for unlocks and plays them as one chain of dialogs, rewards
 * first. ShowRewardDialog gives Play a function rather than a finished list, so that a failure
 * while listing is caught there and the caller's callback still runs. Unlock notices also depend
 * on a shared set of held-back types, and topics of those types are left out. OK on an unlock
 * dialog reports its topics to the server through ExecuteTopicAPI.
 */
namespace Velmo;

/// <summary>Tells the player one after another what they got and what was unlocked with it.</summary>
public static partial class UIUtility
{
    /// <summary>More than these are shown as a list.</summary>
    private const int MostInOneRow = 5;

    /// <summary>
    /// Static, so what one screen holds back is held back for every caller until
    /// ClearDisableUnLockType.
    /// </summary>
    private static readonly HashSet<DisableUnLockType> disableUnLockTypes = [];

    /// <summary>News that are held back for a while.</summary>
    public enum DisableUnLockType
    {
        UnlockUnitStory = 0,
        UnlockShopItem = 1,
        UnlockMusicDifficulty = 2,
    }

    /// <summary>
    /// Adds to what is held back already; types missing from the list are not released.
    /// </summary>
    public static void SetDisableUnLockTypeList(List<DisableUnLockType> types) => disableUnLockTypes.UnionWith(types);

    public static void SetDisableUnLockType(DisableUnLockType type) => disableUnLockTypes.Add(type);

    public static void ClearDisableUnLockType() => disableUnLockTypes.Clear();

    /// <summary>
    /// Only these three topic types can be held back; the rest pass.
    /// </summary>
    public static bool IsHeldBack(MasterTopic topic) => topic.topicType switch
    {
        MasterTopic.TOPICTYPE_UNIT_STORY_EPISODE => disableUnLockTypes.Contains(DisableUnLockType.UnlockUnitStory),
        MasterTopic.TOPICTYPE_SHOP_ITEM => disableUnLockTypes.Contains(DisableUnLockType.UnlockShopItem),
        MasterTopic.TOPICTYPE_MUSIC_DIFFICULTY => disableUnLockTypes.Contains(DisableUnLockType.UnlockMusicDifficulty),
        _ => false,
    };

    public static void ShowRewardDialog(UserResource[]? userResources, string rewardTitleKey, MasterTopic[]? unlockTopics, Action? onFinished) =>
        ShowRewardDialog(userResources, rewardTitleKey, "", unlockTopics, onFinished);

    /// <summary>Calls back after the last dialog, or at once when there is nothing to tell.</summary>
    public static void ShowRewardDialog(
        UserResource[]? userResources, string rewardTitleKey, string rewardBodyText, MasterTopic[]? unlockTopics, Action? onFinished) =>
        Play(() => [.. ListRewards(userResources ?? [], rewardTitleKey, rewardBodyText), .. ListUnlocks(unlockTopics ?? [])], onFinished);

    /// <summary>Tells the server that the player has seen it.</summary>
    public static void ExecuteTopicAPI(MasterTopic topic) => APIExecutor.Instance.Execute(
        new PutTopicAPI(topic.id), null, null, AfterErrorDetectionType.Through, AfterInterruptionType.Stay,
        showLoadingIndicator: true, enableExecutingTap: true);

    /// <summary>
    /// Runs lazily, when Play spreads it into a list. The order is fixed: cards, other resources,
    /// songs, costumes, honours. Cards share one dialog and so do costumes, while each song and
    /// each honour gets its own.
    /// </summary>
    internal static IEnumerable<Notice> ListRewards(UserResource[] resources, string titleKey, string bodyText)
    {
        UserResource[] cards = OfType(UserResource.RESOURCE_TYPE_CARD), costumes = OfType(UserResource.RESOURCE_TYPE_COSTUME);
        UserResource[] others = Array.FindAll(resources, static it => !HasDialogOfItsOwn(it.resourceType));
        if (cards.Length > 0) yield return Common(DialogType.CommonRewardDialog, cards);
        // Five others still go into the row dialog; six go into the list.
        if (others.Length > MostInOneRow) yield return Common(DialogType.CommonRewardVerticalListDialog, others);
        else if (others.Length > 0) yield return Common(DialogType.CommonRewardDialog, others);
        foreach (UserResource music in OfType(UserResource.RESOURCE_TYPE_MUSIC))
            yield return new Notice(DialogType.GetMusicDialog, music);
        if (costumes.Length > 0) yield return new Notice(DialogType.GetCostumeDialog, costumes);
        foreach (UserResource honor in OfType(UserResource.RESOURCE_TYPE_HONOR))
            yield return new Notice(DialogType.HonorRewardDialog, honor);

        UserResource[] OfType(string type) => Array.FindAll(resources, it => it.resourceType == type);
        Notice Common(DialogType dialog, UserResource[] some) => new(dialog, some) { TitleKey = titleKey, BodyText = bodyText };
    }

    /// <summary>
    /// Goes through the topics once for each type, so stories come before shop items and those
    /// before difficulties, whatever the order of the array. A topic whose master entry is missing
    /// is logged and passed over, and the rest go on.
    /// </summary>
    internal static IEnumerable<Notice> ListUnlocks(MasterTopic[] topics)
    {
        MasterDataManager master = MasterDataManager.Instance;
        List<MasterTopic> stories = [];
        List<MasterUnitStoryEpisode> episodes = [];
        foreach (MasterTopic topic in Wanted(MasterTopic.TOPICTYPE_UNIT_STORY_EPISODE))
        {
            if (master.GetMasterUnitStoryEpisode(topic.topicTypeId) is { } episode)
            {
                // Both lists grow together: one dialog shows all the episodes, and its OK reports
                // exactly the topics that led to them.
                stories.Add(topic);
                episodes.Add(episode);
            }
            else
            {
                LogUtility.LogError("ユニットストーリーの解放 not found episode:{0}", topic.topicTypeId);
            }
        }

        if (episodes.Count > 0)
            yield return new Notice(DialogType.StoryUnlockDialog, episodes) { OnClickOK = () => stories.ForEach(ExecuteTopicAPI) };

        foreach (MasterTopic topic in Wanted(MasterTopic.TOPICTYPE_SHOP_ITEM))
        {
            // An item that is found but gives no area item is passed over without a log entry.
            if (master.GetMasterShopItem(topic.topicTypeId) is not { } item)
                LogUtility.LogError("ショップアイテムの解放 not found shopItem:{0}", topic.topicTypeId);
            else if (AreaItemOf(item) is { } areaItem)
                yield return About(topic, DialogType.UnlockAreaItemDialog, (areaItem, item));
        }

        foreach (MasterTopic topic in Wanted(MasterTopic.TOPICTYPE_MUSIC_DIFFICULTY))
        {
            if (master.GetMasterMusicDifficulty(topic.topicTypeId) is { } difficulty)
                yield return About(topic, DialogType.MusicDifficultyUnlockDialog, difficulty);
            else LogUtility.LogError("楽曲難易度の解放 not found music difficulty:{0}", topic.topicTypeId);
        }

        IEnumerable<MasterTopic> Wanted(string type) => topics.Where(it => it.topicType == type && !IsHeldBack(it));

        static Notice About(MasterTopic topic, DialogType dialog, object content) =>
            new(dialog, content) { OnClickOK = () => ExecuteTopicAPI(topic) };
    }

    /// <summary>Difficulties and voices of songs are never shown as rewards.</summary>
    private static bool HasDialogOfItsOwn(string? type) => type is
        UserResource.RESOURCE_TYPE_CARD or UserResource.RESOURCE_TYPE_COSTUME or UserResource.RESOURCE_TYPE_MUSIC or UserResource.RESOURCE_TYPE_HONOR
        or UserResource.RESOURCE_TYPE_MUSIC_DIFFICULTY or UserResource.RESOURCE_TYPE_MUSIC_VOCAL;

    /// <summary>
    /// Looks only at the first detail of the box. The list pattern fails on a missing box, on null
    /// or empty details and on a first entry of another type, and each of these gives null.
    /// </summary>
    private static MasterAreaItem? AreaItemOf(MasterShopItem item)
    {
        MasterResourceBox? box = MasterDataManager.Instance.GetMasterResourceBox("shop_item", item.resourceBoxId);
        return box?.details is [{ resourceType: UserResource.RESOURCE_TYPE_AREAITEM } first, ..]
            ? MasterDataManager.Instance.GetMasterAreaItem(first.resourceId)
            : null;
    }

    /// <summary>Whatever goes wrong on the way, the caller goes on and no unseen dialog is left.</summary>
    private static void Play(Func<List<Notice>> list, Action? onFinished)
    {
        ChainDialogPlayer player = ScreenManager.Instance.CreateChainDialogPlayer();
        // Listing and chaining both happen inside Run, because the lazy lists do their lookups
        // only when they are spread here.
        if (Safely.Run(() => list().ForEach(notice => player.Chain(notice))))
        {
            player.Play(null, onFinished);
            return;
        }

        // Some notices may have been chained before the failure, so the whole player is dropped.
        // It will not call back any more, which is why onFinished is run from here.
        player.Discard();
        SystemUtility.SafeCallback(onFinished);
    }
}
