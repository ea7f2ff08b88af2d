namespace Velmo.Content;

/// <summary>What unlocks things. Rows name conditions by number; equal ones share one.</summary>
internal sealed class Conditions(IEnumerable<MasterReleaseCondition> written)
{
    /// <summary>Open from the beginning.</summary>
    public const int None = 1;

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
            // Players keep the numbers of what they have met: one must never come to mean something else when content is added.
            id = ((int)type * 1_000_000) + (id * 1000) + level + quantity,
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
