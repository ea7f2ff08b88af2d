/*
 * Fills the player's rank picture, then shows it and soon lets a tap end it.
 */
namespace Velmo;

public sealed class RankUpPlayer : RankUpOverlay
{
    [Part] private readonly RankUpPlayerEffect rankUpPlayerEffect = null!;

    public async Task Setup(int beforeRank, int afterRank, int beforeBonus, int afterBonus)
    {
        // Must precede Show: the singer looks up its character when the picture becomes active.
        rankUpPlayerEffect.Setup(beforeRank, afterRank, beforeBonus, afterBonus);
        await Show(rankUpPlayerEffect);
    }

    protected override void HideAll() => rankUpPlayerEffect.SceneObject.SetActive(false);
}
