using Velmo.Multiplay;

namespace Velmo;

/// <summary>The board beside the ring: who has cheered loudest at the last concerts.</summary>
public sealed class ScreenLayerVirtualLiveCheerRanking : ScreenLayer
{
    [Part] private readonly VirtualLiveCheerRanking rankingView = null!;

    protected override void OnBoot()
    {
        VirtualLiveUtility.CoverLobby(VirtualLivePlayerProperty.LobbyStatus.Ranking);
        ScreenBootDone();
    }

    /// <summary>Whoever comes back from a profile finds the board as it was.</summary>
    protected override void OnInitComponent()
    {
        if (ScreenInsertDirection == InsertDirection.Forward) rankingView.Initialize().Forget();
    }
}
