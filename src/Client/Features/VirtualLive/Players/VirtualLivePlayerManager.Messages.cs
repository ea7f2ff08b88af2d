/*
 * Hands on what arrives from the room. OnReceiveAction, which SetPlaceHandlingEvent hooks up for
 * the square, finds the sender in players and passes the action to their behaviour, avatar or
 * player object. Chat is cleaned by VisitorText, then goes to the log and perhaps over the
 * speaker's head. Both paths ask muted.
 */
using Velmo.Multiplay;

namespace Velmo;

/// <summary>What others do and say.</summary>
public sealed partial class VirtualLivePlayerManager
{
    private readonly HashSet<string> muted = [], strangers = [];

    /// <summary>Hides what somebody says and sends, as long as this visit lasts.</summary>
    public void Mute(string userId) => muted.Add(userId);

    public void OnReceiveAction(CallInfo info, ActionParam action)
    {
        string userId = info.Sender.UserId;
        if (!players.TryGetValue(userId, out IVirtualLivePlayer? player))
        {
            // Add is true only the first time, so an unknown sender is logged once and not with
            // every action.
            if (strangers.Add(userId)) LogUtility.LogError("アクション受信: ユーザが見つかりません {0}", userId);
            return;
        }

        VirtualLivePlayerBehaviourBase? behaviour = player.State.CurrentPlayerBehaviour;
        switch (action.actionType)
        {
            case ActionType.Action: behaviour?.ReceiveEmoteAction(action); break;
            // A muted sender's stamp fits no case and is dropped; their other actions still show.
            case ActionType.Stamp when !muted.Contains(userId): behaviour?.ReceiveStampAction(action); break;
            case ActionType.LeftPenlight: player.Avatar?.LeftPenlight.ChangeColor(PenlightColorData.Get(action.actionId)); break;
            case ActionType.RightPenlight: player.Avatar?.RightPenlight.ChangeColor(PenlightColorData.Get(action.actionId)); break;
            case ActionType.Move: behaviour?.ReceiveMoveAction(action); break;
            case ActionType.Gesture: player.OnReceiveGesture(action.actionId); break;
            case ActionType.Jump: behaviour?.Jump(action.param); break;
        }
    }

    /// <param name="speakTime">By the server's clock, in milliseconds.</param>
    public void OnReceiveChat(string userId, string userName, string message, long speakTime)
    {
        string line = VisitorText.LineOf(message);
        if (line.Length == 0 || muted.Contains(userId)) return;
        if (LobbyController is not null) LobbyController.ChatWindow?.AddLog(userId, VisitorText.NameOf(userName), line);
        // Old lines reach only the log: one spoken 7000 ms ago is past the 6000 of BalloonTime.
        // One's own line gets no balloon from here.
        if (MyPlayer?.UserId != userId && TimeUtility.GetCurrentTimestamp() - speakTime < BalloonTime) ShowChatMessage(userId, line);
    }

    /// <summary>Over their head.</summary>
    public void ShowChatMessage(string userId, string message)
    {
        if (players.TryGetValue(userId, out IVirtualLivePlayer? player)) LobbyController?.LayerHUD?.ShowChatBalloon(player, message);
    }
}
