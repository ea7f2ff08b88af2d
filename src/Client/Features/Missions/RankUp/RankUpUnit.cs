namespace Velmo;

public sealed class RankUpUnit : RankUpOverlay
{
    /// <summary>The effects are in the order of these units.</summary>
    private static readonly UnitType[] Order = [.. UnitTabs.Hosts, UnitType.vokari];

    [Part] private readonly RankUpUnitEffect[] rankUpUnitEffects = null!;

    /// <summary>An unknown unit is celebrated like the first.</summary>
    public async Task Setup(UnitType unitType, int beforeRank, int afterRank)
    {
        RankUpUnitEffect effect = rankUpUnitEffects[Math.Max(0, Array.IndexOf(Order, unitType))];
        effect.Setup(unitType, beforeRank, afterRank);
        await Show(effect);
    }

    protected override void HideAll()
    {
        foreach (RankUpUnitEffect effect in rankUpUnitEffects) effect.SceneObject.SetActive(false);
    }
}
