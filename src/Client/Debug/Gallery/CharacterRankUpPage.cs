/*
 * Adds the rank-up screen first, because the data goes to its layer component; the ranks 11 and 12
 * must fit the master entry looked up with 12.
 */
namespace Velmo;

/// <summary>A singer whom the player knows better than before.</summary>
public sealed class CharacterRankUpPage : MenuPage
{
    protected override void OnMenuReady(ScreenLayerHeader header)
    {
        ScreenManager.Instance.AddScreen(MenuScreenType.CharacterRankUp);
        ScreenManager.Instance.GetLayerComponent<ScreenLayerCharacterRankUp>(MenuScreenType.CharacterRankUp)!.SetData(new()
        {
            masterCharacterRank = MasterDataManager.Instance.GetMasterCharacterRank(1, 12)!, prevRank = 11, currentRank = 12,
        });
    }
}
