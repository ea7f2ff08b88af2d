namespace Velmo.Multiplay;

/// <summary>What happens when the line is lost.</summary>
public abstract partial class VirtualLiveMultiplayBase
{
    protected virtual void OnDisconnected(MultiplayCallbackInfo info) => ComeBackAfter(info);

    protected virtual void OnJoinRoomFailed(MultiplayCallbackInfo info) => GiveUpAfter(info);

    partial void ComeBackAfter(MultiplayCallbackInfo info);

    partial void GiveUpAfter(MultiplayCallbackInfo info);

    partial void StopRejoin();

    partial void ShowDisconnectErrorDialog();

    /// <summary>The service has let the player in: on to the room that is remembered.</summary>
    partial void JoinRoomComeBack(MultiplayCallbackInfo info);

    /// <summary>The player is in that room: on to the remembered seat.</summary>
    partial void EnterAfterComeBack();
}
