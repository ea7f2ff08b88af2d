using System.Globalization;

namespace Velmo;

/// <summary>Titles make decks stronger. Those of one group are the steps of a ladder, and their levels count on.</summary>
public static class HonorUtility
{
    private static MasterDataManager Master => MasterDataManager.Instance;

    /// <summary>What all titles of the player add to a deck.</summary>
    public static int GetTotalPowerBuff() => UserDataManager.Instance.HonorPower;

    public static int GetTotalPowerBuff(UserHonor[]? userHonors) =>
        (userHonors ?? []).Sum(static honor => Master.GetMasterHonor(honor.honorId)?.GetBonus(honor.level) ?? 0);

    /// <summary>The level counted from the lowest title of its group; 0 for a title without levels.</summary>
    public static int GetHonorLevel(int id, int level)
    {
        if (Master.GetMasterHonor(id) is not { ExistsLevels: true } honor) return 0;
        return level + Master.GetMasterHonorMap()!.Values
            .Where(it => it.groupId == honor.groupId && it.Rarity < honor.Rarity && it.ExistsLevels)
            .Sum(static it => it.levels!.Length);
    }

    /// <summary>Empty for a title without levels.</summary>
    public static string GetHonorLevelStr(int id, int level) =>
        GetHonorLevel(id, level) is var shown and not 0 ? string.Format(CultureInfo.InvariantCulture, WordingManager.Get("WORD_HONOR_RANK"), shown) : "";
}
