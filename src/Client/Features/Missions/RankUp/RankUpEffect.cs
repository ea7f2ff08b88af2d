namespace Velmo;

/// <summary>The picture of a higher rank: what it was, and what it is now.</summary>
public abstract class RankUpEffect : Component
{
    private const int TEXTURE_FILE_NAME_SIZE = 52;

    private static readonly Vector3 Smaller = new(0.8f, 0.8f, 1);

    [Part] protected readonly RankUpSinger singer = null!;
    [Part] private readonly UIPartsRankNumber beforeRankNumber = null!;
    [Part] private readonly UIPartsRankNumber afterRankNumber = null!;

    /// <summary>The new rank is the larger one, in pink.</summary>
    protected void ShowRise(int beforeRank, int afterRank)
    {
        beforeRankNumber.Setup(beforeRank, TEXTURE_FILE_NAME_SIZE, RankUpColorType.NAVY, Smaller);
        afterRankNumber.Setup(afterRank, TEXTURE_FILE_NAME_SIZE, RankUpColorType.PINK, Vector3.One);
    }

    protected void ShowEqual(int beforeRank, int afterRank)
    {
        beforeRankNumber.Setup(beforeRank, TEXTURE_FILE_NAME_SIZE, RankUpColorType.NAVY, Vector3.One);
        afterRankNumber.Setup(afterRank, TEXTURE_FILE_NAME_SIZE, RankUpColorType.NAVY, Vector3.One);
    }
}
