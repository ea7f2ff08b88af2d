namespace Velmo;

public sealed class RankUpCharacter : RankUpOverlay
{
    [Part] private readonly RankUpCharacterEffect rankUpEffect = null!;

    /// <param name="totalPowerBonus">By how many percent the character's cards are stronger now.</param>
    public async Task Setup(int characterId, int beforeRank, int afterRank, float totalPowerBonus)
    {
        rankUpEffect.Setup(characterId, beforeRank, afterRank, totalPowerBonus);
        await Show(rankUpEffect);
    }

    protected override void HideAll() => rankUpEffect.SceneObject.SetActive(false);
}
