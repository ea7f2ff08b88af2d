using Velmo.Multiplay;

namespace Velmo;

/// <summary>What a player reads when the line to a room has ended.</summary>
public abstract class RoomErrorPage(DisconnectCause cause) : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        MultiLiveUtility.ShowErrorDisconnectedDialog(null, MultiplayManager.Instance.CreateErrorInfo(cause).ErrorInfo.MessageKey);
}
