/*
 * Prepares the singer with the unit before showing the rise in rank.
 */
namespace Velmo;

public sealed class RankUpUnitEffect : RankUpEffect
{
    public void Setup(UnitType unit, int beforeRank, int afterRank)
    {
        singer.Setup(unit);
        ShowRise(beforeRank, afterRank);
    }
}
