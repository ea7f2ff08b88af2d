namespace Velmo;

/// <summary>A screen that knows whether new rewards wait for the ranks of characters.</summary>
public interface CharacterRankMixin;

/// <summary>The badge shows when more rewards wait than the player has seen.</summary>
public static class CharacterRankExtentions
{
    /// <summary>How many rewards wait.</summary>
    public static int CharacterRankBadgeSum(this CharacterRankMixin _) =>
        (MasterDataManager.Instance.GetMasterGameCharacterMap()?.Values ?? Enumerable.Empty<MasterGameCharacter>())
            .Where(static person => person.UnitType != UnitType.none).Sum(static person => CountRewards(person.id));

    /// <summary>How many wait for one character.</summary>
    public static int CountRewards(int characterId) => (MasterDataManager.Instance.GetMasterCharacterMissions(characterId) ?? []).Count(
        static mission => UserDataManager.Instance.GetMissionStatus(UserMissionStatus.MISSION_TYPE_CHARACTER_MISSION, mission.id)?.missionStatus
            == UserMissionStatus.MISSION_STATUS_ACHIEVED);

    public static ReadHistoryData LoadReadHistory(this CharacterRankMixin _) => ReadHistoryData.LoadFromStorage();

    /// <summary>Whether there is anything to save.</summary>
    public static bool CheckHistory(this CharacterRankMixin _, ReadHistoryData history, Setting setting) =>
        history.CharacterRankBadge!.BadgeSum != setting.Number || (setting.IsCheckDisplay && history.CharacterRankBadge.IsDisplay);

    public static void SaveHistory(this CharacterRankMixin _, ReadHistoryData history, Setting setting)
    {
        // Somebody may have saved another history in between, and only its badge would be kept.
        ReadHistoryData latest = ReadHistoryData.LoadFromStorage();
        history.CharacterRankBadge = latest.CharacterRankBadge;
        latest.CharacterRankBadge!.IsDisplay = latest.CharacterRankBadge.BadgeSum < setting.Number;
        latest.CharacterRankBadge.BadgeSum = setting.Number;
        ReadHistoryData.SaveToStorage(latest);
    }

    /// <summary>The player has looked.</summary>
    public static ReadHistoryData AlreadyReadHistory(this CharacterRankMixin screen, ReadHistoryData history)
    {
        var setting = new Setting(screen.CharacterRankBadgeSum(), IsCheckDisplay: true);
        if (screen.CheckHistory(history, setting)) screen.SaveHistory(history, setting);
        return screen.LoadReadHistory();
    }

    /// <param name="Number">How many rewards wait now.</param>
    /// <param name="IsCheckDisplay">A badge that still shows is a change, too.</param>
    public readonly record struct Setting(int Number, bool IsCheckDisplay);
}
