/*
 * Gathers what a detail view of a card needs: its skill, the experience bounds of its card and
 * skill levels, and the names and states of its two stories. It does so in two set-up hooks
 * overridden from the base class, one for the card's master data and one for the player's copy.
 * The second takes the stories from the player's card if there is one and otherwise from the
 * master data, where both count as locked and unread. If the stories turn out inconsistent, it
 * logs or stops early and leaves the values that follow unset.
 */
namespace Velmo;

/// <summary>A card with its skill, its two stories and what the next levels cost.</summary>
public class CardDetailViewDataBase : CardViewDataBase
{
    /// <summary>
    /// Both sources of stories are held to this length, since the properties have room for just a
    /// first and a last.
    /// </summary>
    private const int EpisodeCount = 2;

    /// <summary>The first story is open from the start; the second asks for something.</summary>
    private const int NoCondition = 1;

    public CardDetailViewDataBase(UserCard? userCard) : base(userCard)
    {
    }

    public CardDetailViewDataBase(UserResource resource) : base(resource)
    {
    }

    public MasterSkill? MasterSkill { get; private set; }

    public MasterCardEpisode? MasterCardEpisodeFirst { get; private set; }

    public MasterCardEpisode? MasterCardEpisodeLast { get; private set; }

    public UserCardEpisode? UserCardEpisodeFisrt { get; private set; }

    public UserCardEpisode? UserCardEpisodeLast { get; private set; }

    /// <summary>
    /// The total since level one, on the same scale as the two bounds below. Progress within a
    /// level is the distance from the lower bound over the distance between them, which is 0 at the
    /// highest level and must not be divided by then.
    /// </summary>
    public int CardExp { get; private set; }

    /// <summary>With which the present level began.</summary>
    public int CardExpNeedNowLv { get; private set; }

    /// <summary>With which the next level begins; at the highest level the same as <see cref="CardExpNeedNowLv"/>.</summary>
    public int CardExpNeedNextLv { get; private set; }

    public int SkillExp { get; private set; }

    /// <inheritdoc cref="CardExpNeedNowLv"/>
    public int SkillExpNeedNowLv { get; private set; }

    /// <inheritdoc cref="CardExpNeedNextLv"/>
    public int SkillExpNeedNextLv { get; private set; }

    /// <summary>
    /// Tells that stories were found, not that they could be used: it is set before their number is
    /// checked and stays true when that check fails.
    /// </summary>
    public bool ExistEpisode { get; private set; }

    public string? EpisodeNameFirst { get; private set; }

    public string? EpisodeNameLast { get; private set; }

    public bool IsLockEpisodeFirst { get; private set; }

    public bool IsLockEpisodeLast { get; private set; }

    public bool IsUnreadEpisodeFirst { get; private set; }

    public bool IsUnreadEpisodeLast { get; private set; }

    /// <summary>The choice as the server knows it.</summary>
    public bool BackupIllustNormal { get; set; }

    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>
    /// Needs MasterCard to be set. A missing skill is logged and leaves MasterSkill null, so
    /// readers have to allow for that.
    /// </summary>
    protected override void SetupCardIdDataExtensions()
    {
        MasterSkill = Master.GetMasterSkill(MasterCard!.skillId);
        if (MasterSkill is null) LogUtility.LogError("Not found Master Card Skill. cardId.{0} skillId.{1}", CardId, MasterCard.skillId);
    }

    protected override void SetupUserCardDataExtensions(bool updatedUserCard)
    {
        (CardExp, SkillExp) = (UserCard?.totalExp ?? 0, UserCard?.totalSkillExp ?? 0);
        // Experience totals are already set at this point, but on a return here the level bounds,
        // story names and BackupIllustNormal keep their former values.
        if (MasterCard is null || !(UserCard is null ? FindEpisodes() : TakeEpisodes(UserCard))) return;
        int rarity = MasterCard.rarity;
        CardExpNeedNowLv = CardUtility.GetNeedsCardLvUpExp(Lv);
        // Capped at the highest level, which depends on rarity and training. With a maximum of 60,
        // level 59 asks for 60, and level 60 asks for 60 again, so both bounds are equal.
        CardExpNeedNextLv = CardUtility.GetNeedsCardLvUpExp(Math.Min(Lv + 1, CardUtility.GetCardLvMax(rarity, IsTraining)));
        SkillExpNeedNowLv = CardUtility.GetNeedsSkillLvUpExp(rarity, SkillLv);
        SkillExpNeedNextLv = CardUtility.GetNeedsSkillLvUpExp(rarity, Math.Min(SkillLv + 1, CardUtility.GetSkillLvMax(rarity)));
        (EpisodeNameFirst, EpisodeNameLast) = (MasterCardEpisodeFirst?.title, MasterCardEpisodeLast?.title);
        // Taken over on each set-up that gets this far, so a later change of IsIllustNormal can be
        // told from the value it started with.
        BackupIllustNormal = IsIllustNormal;
    }

    /// <summary>The stories as far as the player is with them. False when they cannot be shown.</summary>
    private bool TakeEpisodes(UserCard card)
    {
        ExistEpisode = card.episodes is not null;
        // No array means a card without stories, which is valid, so the caller goes on to the
        // level bounds. An empty array, by contrast, fails the length check below.
        if (card.episodes is not { } episodes) return true;
        if (episodes.Length != EpisodeCount)
        {
            LogUtility.LogError("User Card episodes.Length is different. cardId.{0} episodes.Length{1}", CardId, episodes.Length);
            return false;
        }

        // Here the position decides which story is first. Both are looked up before either is
        // tested, so two missing ones are both logged.
        MasterCardEpisodeFirst = Find(episodes[0]);
        MasterCardEpisodeLast = Find(episodes[1]);
        if (MasterCardEpisodeFirst is null || MasterCardEpisodeLast is null) return false;
        (UserCardEpisodeFisrt, UserCardEpisodeLast) = (episodes[0], episodes[1]);
        (IsLockEpisodeFirst, IsUnreadEpisodeFirst) = StateOf(episodes[0]);
        (IsLockEpisodeLast, IsUnreadEpisodeLast) = StateOf(episodes[1]);
        return true;

        // Anything but already_read counts as unread, whether or not the story is locked.
        static (bool, bool) StateOf(UserCardEpisode episode) =>
            (CardUtility.IsLockedScenario(episode.ScenarioStatus), episode.ScenarioStatus != EpisodeStatus.already_read);
    }

    private MasterCardEpisode? Find(UserCardEpisode episode)
    {
        MasterCardEpisode? found = Master.GetMasterCardEpisode(episode.cardEpisodeId);
        if (found is null) LogUtility.LogError("Not found Master Card Episode. cardId.{0} cardEpisodeId.{1}", CardId, episode.cardEpisodeId);
        return found;
    }

    /// <summary>The stories of a card that nobody holds: both are closed.</summary>
    private bool FindEpisodes()
    {
        // Walks through the stories of all cards to pick out this one's; a missing map is treated
        // like an empty one.
        MasterCardEpisode[] episodes = [.. (Master.GetMasterCardEpisodeMap() ?? []).Values.Where(it => it.cardId == CardId)];
        ExistEpisode = episodes.Length > 0;
        if (!ExistEpisode) return true;
        if (episodes.Length != EpisodeCount)
        {
            LogUtility.LogError("Master Card related episodes.Length is different. cardId.{0} episodes.Length{1}", CardId, episodes.Length);
            return false;
        }

        // The order of the map says nothing about which story is first, so the release condition
        // decides: with conditions 5 and 1, the second entry becomes the first story.
        MasterCardEpisodeFirst = Array.Find(episodes, static it => it.releaseConditionId == NoCondition);
        if (MasterCardEpisodeFirst is null)
        {
            LogUtility.LogError("Not found First Master Card Episode. cardId.{0}", CardId);
            return false;
        }

        // With exactly two entries, whichever is not the first must be the last.
        MasterCardEpisodeLast = Array.Find(episodes, it => it != MasterCardEpisodeFirst);
        IsLockEpisodeFirst = IsLockEpisodeLast = IsUnreadEpisodeFirst = IsUnreadEpisodeLast = true;
        return true;
    }
}
