namespace Velmo.Server;

/// <summary>Adds experience along one of the curves of the tables.</summary>
internal sealed class LevelCurve(CachedMaserDataAll tables, string type)
{
    private readonly MasterLevel[] levels = [.. tables.levels!.GetValueOrDefault(type, []).Values];

    /// <param name="highest">The level at which experience ends; the curve's last one when it ends earlier.</param>
    public UpdateExpResult Add(int total, int gain, int highest = int.MaxValue)
    {
        int limit = levels.Where(level => level.level <= highest).Select(level => level.totalExp).DefaultIfEmpty(0).Max();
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
        MasterLevel? reached = levels.Where(level => level.totalExp <= total).MaxBy(level => level.level);
        return reached is null ? (1, total) : (reached.level, total - reached.totalExp);
    }
}
