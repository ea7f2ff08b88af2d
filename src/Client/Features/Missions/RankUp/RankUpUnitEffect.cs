namespace Velmo;

public sealed class RankUpUnitEffect : RankUpEffect
{
    public void Setup(int beforeRank, int afterRank) => ShowRise(beforeRank, afterRank);
}
