namespace Velmo.Content;

/// <summary>What unlocks things. Rows name conditions by number; equal ones share one.</summary>
internal sealed class Conditions(IEnumerable<MasterReleaseCondition> written)
{
    /// <summary>Open from the beginning.</summary>
    public const int None = 1;

    /// <summary>Leaves room for those that people write.</summary>
    private const int FirstComputed = 1001;

    private readonly List<MasterReleaseCondition> conditions = [.. written];

    public MasterReleaseCondition[] All => [.. conditions];

    public int Add(ReleaseConditionType type, string sentence, int id = 0, int level = 0, int quantity = 0)
    {
        string name = type.ToString();
        MasterReleaseCondition? known = conditions.Find(other => other.releaseConditionType == name && other.releaseConditionTypeId == id
            && other.releaseConditionTypeLevel == level && other.releaseConditionTypeQuantity == quantity && other.sentence == sentence);
        if (known is not null) return known.id;

        var condition = new MasterReleaseCondition
        {
            id = Math.Max(FirstComputed, conditions.Max(other => other.id) + 1),
            sentence = sentence,
            releaseConditionType = name,
            releaseConditionTypeId = id,
            releaseConditionTypeLevel = level,
            releaseConditionTypeQuantity = quantity,
        };
        conditions.Add(condition);
        return condition.id;
    }
}
