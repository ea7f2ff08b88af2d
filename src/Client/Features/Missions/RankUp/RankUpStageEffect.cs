namespace Velmo;

/// <summary>The badge of the old stage, and the larger one of the new.</summary>
public sealed class RankUpStageEffect : Component
{
    [Part] private readonly RankUpSinger singer = null!;
    [Part] private readonly ChallengeLiveStageBadge beforeRank = null!;
    [Part] private readonly ChallengeLiveStageBadge afterRank = null!;

    public void Setup(ScreenLayerChallengeLiveStageUp.ViewData viewData)
    {
        singer.Setup(viewData.CharacterId);
        beforeRank.Setup(viewData.PrevRank, isEx: false);
        afterRank.Setup(viewData.CurrentRank, MasterDataManager.Instance.GetMasterChallengeLiveStageEx(viewData.CharacterId, viewData.CurrentRank) is not null);
    }
}
