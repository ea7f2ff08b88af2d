/*
 * Finds the highest level a card may reach and adds experience up to it. Raise writes total,
 * remainder and level back together, since all three come from the same curve.
 */
namespace Velmo.Server;

/// <summary>Lets cards gain experience, from lives as from practice.</summary>
internal static class CardLevels
{
    public static int Highest(CachedMaserDataAll tables, UserCard own)
    {
        int kind = tables.cards!.GetValueOrDefault(own.cardId)?.rarity ?? 0;
        // A card or rarity that the tables do not know has no limit here.
        if (!tables.cardRarities!.TryGetValue(kind, out MasterCardRarity? rarity)) return int.MaxValue;
        bool isTrained = own.specialTrainingStatus == UserCard.SPECIAL_TRAINING_DONE;
        // The larger one counts, so training cannot lower the limit: with 30 before and 0 for
        // training it stays 30.
        return isTrained ? Math.Max(rarity.maxLevel, rarity.trainingMaxLevel) : rarity.maxLevel;
    }

    public static UpdateExpResult Raise(ApiCall call, UserCard own, int exp)
    {
        CachedMaserDataAll tables = call.Content.Lookup;
        UpdateExpResult raised = new LevelCurve(tables, MasterLevel.LEVEL_TYPE_CARD).Add(own.totalExp, exp, Highest(tables, own));
        (own.totalExp, own.exp, own.level) = (raised.afterTotalExp, raised.afterExp, raised.afterLevel);
        // Told only when the level has risen, and after the new level is written, because that is
        // what is passed on.
        if (raised.afterLevel > raised.beforeLevel) call.Progress.Reach(ReleaseConditionType.card_level, own.cardId, own.level);
        return raised;
    }
}
