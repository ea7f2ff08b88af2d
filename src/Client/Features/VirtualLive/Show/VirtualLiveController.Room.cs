using Velmo.Multiplay;

namespace Velmo;

/// <summary>The room with which one watches. Its clock is everybody's, and leaving leads back to its square.</summary>
public sealed partial class VirtualLiveController
{
    /// <summary>So long before the end the cheers are counted, in milliseconds.</summary>
    private const long CountingMs = 30_000;

    private readonly CancellationTokenSource startAPICancellationTokenSource = new();
    private bool isRoomLost;

    /// <summary>None for whoever is alone.</summary>
    public VirtualLiveMultiplayController? MultiplayController { get; private set; }

    private void EnterRoom(VirtualLiveMultiplayController room)
    {
        (room.OnRecvAction, room.OnRecvItem, room.OnRecvOtherRoomAction) = (OnRecvAction, OnReceiveItem, avatar.OnRecvOtherRoomAction);
        (room.OnPlayerChangePlace, room.OnUpdateCheerPoint, room.OnDisconnectExit) = (PlayerManager.OnPlayerChangePlace, OnUpdateCheerPoint, OnDisconnectExit);
        room.OnEnteredAnew = PlayerManager.CreatePlayer;
        room.OnStartLive = _ =>
        {
            if (!IsOn && !IsTransitionState) OnStartLive(); // Whoever comes back to the room hears it again.
        };
        if (room.Ready()) TellStart(room).Forget();
        else OnDisconnectExit();
    }

    /// <summary>The server counts nobody before the first word, nor who is still looking for the room. The time of a minimised window counts, too.</summary>
    private async Task TellStart(VirtualLiveMultiplayController room)
    {
        await Frames.Until(() => room.LiveElapsedTime >= 0 && MultiplayManager.Instance.InRoom, startAPICancellationTokenSource.Token);
        room.StartVirtualLive();
    }

    private void OnUpdateCheerPoint(UserVirtualLiveUpdateResponse response)
    {
        MultiCheerInfoView?.CheerRankingView.UpdateRanking(response.topRankings ?? []);
        UsageHistoryData.SaveToStorage(UsageHistory);
    }

    private void OnDisconnectExit()
    {
        isRoomLost = true;
        Exit();
    }

    private void CheckCounting()
    {
        if (MultiCheerInfoView is { CheerRankingView: { IsAggregateView: false } ranking } && StateExt.CalculateLiveTime(states, FadeOutTime) - CurrentLiveElapsedTime <= CountingMs) ranking.ChangeAggregate();
    }

    private void GoBack()
    {
        if (MultiplayController?.ReturnVirtualLiveLobby() == true && !isRoomLost)
        {
            SceneManager.Instance.RequestScene(SceneManager.Scene.VirtualLiveLobby);
            return;
        }

        MultiplayController.OrNone()?.Disconnect(); // It may still be looking for the room.
        if (IsMulti) PlayerManager.OrNone()?.Destroy();
        OutGameController.BootData.BootScreenType = IsMulti ? MenuScreenType.LiveTop : MenuScreenType.Home;
        SceneManager.Instance.RequestScene(SceneManager.Scene.OutGame);
    }
}
