/*
 * Shows the player's old and new rank, and the live bonus if it changed.
 */
namespace Velmo;

public sealed class RankUpPlayerEffect : RankUpEffect
{
    [Part] private readonly SceneObject liveBonus = null!;
    [Part] private readonly CustomText beforeLiveBonus = null!;
    [Part] private readonly CustomText afterLiveBonus = null!;

    public void Setup(int beforeRank, int afterRank, int beforeBonus, int afterBonus)
    {
        // Without a unit, the first character of the main deck comes.
        singer.Setup();
        ShowRise(beforeRank, afterRank);
        // From 3 to 3 this part stays hidden, from 3 to 4 it appears.
        liveBonus.SetActive(beforeBonus != afterBonus);
        (beforeLiveBonus.Content, afterLiveBonus.Content) = ($"{beforeBonus}", $"{afterBonus}");
    }
}
