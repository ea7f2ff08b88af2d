namespace Velmo.Server;

/// <summary>What the five strongest cards could reach on a chart if every note met a full combo and the best skill.</summary>
internal static class ScoreLimit
{
    /// <summary>What the town, titles and lessons add to cards, and the others of a party to a score, stays below as much again.</summary>
    private const double Help = 2;

    public static double Of(CachedMaserDataAll tables, MasterMusicDifficulty chart)
    {
        long power = tables.cards!.Values.Select(card => (long)card.maxPower).OrderDescending().Take(5).Sum();
        if (power == 0) return double.PositiveInfinity;
        float combo = tables.ingameComboScoreFactors!.Select(factor => factor.Value).DefaultIfEmpty(1).Max();
        int skill = tables.skills!.Values.SelectMany(row => row.skillEffects ?? []).Where(effect => effect.SkillEffectType == SkillEffectType.score_up)
            .SelectMany(effect => effect.skillEffectDetails ?? []).Select(detail => detail.activateEffectValue).DefaultIfEmpty().Max();
        return 4 * power * (1 + ((chart.playLevel - 5) * 0.005)) * combo * (1 + (skill * 0.01)) * Help;
    }
}
