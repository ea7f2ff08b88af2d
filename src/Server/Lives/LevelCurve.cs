/*
 * Turns total experience into a level and the rest within it, before and after a gain. Add caps
 * the gain and only computes; callers store the result.
 */
namespace Velmo.Server;

/// <summary>Adds experience along one of the curves of the tables.</summary>
internal sealed class LevelCurve(CachedMaserDataAll tables, string type)
{
    private readonly Dictionary<int, MasterLevel> levels = tables.levels!.GetValueOrDefault(type, []);

    /// <param name="highest">The level at which experience ends; the curve's last one when it ends earlier.</param>
    public UpdateExpResult Add(int total, int gain, int highest = int.MaxValue)
    {
        int limit = 0;
        foreach (MasterLevel level in levels.Values)
            if (level.level <= highest) limit = Math.Max(limit, level.totalExp);
        // The outer Math.Max keeps a total that is already past the limit: at a limit of 1000, 900
        // + 300 becomes 1000, but 1200 stays 1200.
        int after = Math.Max(total, Math.Min(limit, total + gain));
        (int beforeLevel, int beforeExp) = At(total);
        (int afterLevel, int afterExp) = At(after);
        return new UpdateExpResult
        {
            beforeTotalExp = total,
            afterTotalExp = after,
            beforeExp = beforeExp,
            afterExp = afterExp,
            beforeLevel = beforeLevel,
            afterLevel = afterLevel,
        };
    }

    private (int Level, int Exp) At(int total)
    {
        // Rows may come in any order. If levels 1, 2 and 3 start at 0, 100 and 250, a total of 180
        // is level 2 with 80.
        MasterLevel? reached = null;
        foreach (MasterLevel level in levels.Values)
            if (level.totalExp <= total && level.level > (reached?.level ?? int.MinValue)) reached = level;
        return reached is null ? (1, total) : (reached.level, total - reached.totalExp);
    }
}
