namespace Velmo;

/// <summary>What levels cost, by the kind of level: "user", "card" and so on.</summary>
public static class LevelUtility
{
    /// <summary>The highest level; 0 for an unknown kind.</summary>
    public static int GetLvMax(string lvType)
    {
        if (MasterDataManager.Instance.Data.levels?.GetValueOrDefault(lvType) is { Count: > 0 } levels) return levels.Keys.Max();
        LogUtility.LogError("There are no levels of the type {0}", lvType);
        return 0;
    }

    /// <summary>The experience with which a level begins; 0 for an unknown one.</summary>
    public static int GetNeedsLvUpExp(string lvType, int lv)
    {
        if (MasterDataManager.Instance.Data.levels?.GetValueOrDefault(lvType)?.GetValueOrDefault(lv) is { } level) return level.totalExp;
        LogUtility.LogError("There is no level {1} of the type {0}", lvType, lv);
        return 0;
    }

    /// <summary>The level reached with an amount of experience; 0 when the first is still out of reach.</summary>
    public static int GetLvFromExp(string lvType, int lvMax, int exp)
    {
        int lv = 0;
        while (lv < lvMax && GetNeedsLvUpExp(lvType, lv + 1) <= exp) lv++;
        return lv;
    }
}
