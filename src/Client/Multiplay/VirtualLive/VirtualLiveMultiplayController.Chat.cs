/*
 * Exchanges stamps and used items with other rooms over a chat channel. ConnectChat chooses one
 * member, notes them in the room's properties and, on that member's own client, opens the chat;
 * once connected, the channel's name is found and joined. Relay gathers actions and UpdateRelay
 * sends a choice of them at each interval, while OnChatReceiveMessage hands what other rooms sent
 * to the RPC. ListenToChat attaches the chat events and LeaveChat takes them off.
 */
using System.Globalization;
using Kt;
using static Velmo.Multiplay.VirtualLivePlayerProperty;
using static Velmo.Multiplay.VirtualLiveRoomProperty;

namespace Velmo.Multiplay;

/// <summary>
/// What other rooms of the same performance see of this one. One member holds the line to them. Of all stamps and of all things that are used, it passes
/// one on at a time.
/// </summary>
public sealed partial class VirtualLiveMultiplayController
{
    /// <summary>
    /// The keys form the message that PassOne writes and OnChatReceiveMessage reads, so both sides
    /// have to agree on them. LonelyChannel serves when there is no room or no schedule.
    /// </summary>
    private const string ROOM_ID = "RoomId", USER_NAME = "UserName", USER_ID = "UserId", ACTION = "Action", LonelyChannel = "VirtualLiveInnerChat0";

    private readonly List<ActionStack> itemStack = [], stampStack = [];
    private string chatChannelName = "";
    private double pollingSeconds, sinceRelay;

    /// <summary>Who holds the line.</summary>
    private static string ChatUser => MultiplayUtility.GetRoomCustomProperties<string>(CHAT_USER_ID) ?? "";

    /// <summary>Nothing leaves the room while its master is somebody else than that.</summary>
    private static bool CanRelay => HasLine && Manager.IsMasterClient;

    private static bool HasLine => Manager is { InRoom: true, EnableChat: true, Chat.IsConnected: true };

    /// <summary>Finds somebody for it, unless there is one.</summary>
    protected override void ConnectChat()
    {
        if (!Manager.InRoom) return;
        // The present holder stays if still watching. Otherwise the lowest seat among the watchers
        // is chosen, so watchers on 4 and 2 give 2, and with no watcher at all it is oneself.
        // Members who see the same watchers come to the same choice.
        RoomPlayer chosen = Players.FirstOrDefault(player => player.UserId == ChatUser && IsWatching(player)) ??
            Players.Where(IsWatching).MinBy(static player => MultiplayUtility.GetPlayerCustomProperties<int>(player, POSITION_INDEX)) ?? Manager.MyPlayer;
        // Written only when the holder changes, so that repeated calls cause no property updates.
        if (chosen.UserId != ChatUser) Manager.CurrentRoom!.SetCustomProperties(new() { [CHAT_USER_ID] = chosen.UserId });
        if (!chosen.IsLocal || Manager.Chat.IsConnected) return;
        // DisconnectChat and HasLine both ask for this flag, and ComeBackToChat may have cleared
        // it.
        Manager.EnableChat = true;
        Manager.Chat.Connect();

        bool IsWatching(RoomPlayer player) =>
            !player.IsInactive && !CheckPlayerFlag(player, FLAG_WITHOUT_CHAT) && MultiplayUtility.GetPlayerCustomProperties<Place>(player, PLACE) == Place.VirtualLive;
    }

    protected override void DisconnectChat()
    {
        if (Manager.EnableChat) Manager.Chat.Disconnect();
    }

    protected override void OnJoinedRoom(MultiplayCallbackInfo info)
    {
        base.OnJoinedRoom(info);
        // Only somebody in this place counts as watching, so it is published before the holder is
        // chosen, and only if it differs.
        if (MultiplayUtility.GetPlayerCustomProperties<Place>(Manager.MyPlayer, PLACE) != Place.VirtualLive) Publish(new() { [PLACE] = Place.VirtualLive });
        ConnectChat();
    }

    protected override void OnPlayerLeftRoom(MultiplayCallbackInfo info)
    {
        base.OnPlayerLeftRoom(info);
        // The one who left may have held the line. If not, ConnectChat keeps the holder.
        ConnectChat();
    }

    protected override void OnMasterClientSwitched(MultiplayCallbackInfo info)
    {
        base.OnMasterClientSwitched(info);
        ConnectChat();
    }

    protected override void OnLeftRoom(MultiplayCallbackInfo info)
    {
        base.OnLeftRoom(info);
        DisconnectChat();
    }

    private void ListenToChat()
    {
        // A missing, unreadable, zero or negative setting gives one second; zero would relay on
        // every frame. The invariant culture reads 0.5 the same on every device.
        pollingSeconds = double.TryParse(GameContext.MasterConfig(MasterConfig.VIRTUAL_LIVE_SYNC_POLLING_SECOND), CultureInfo.InvariantCulture, out double seconds) && seconds > 0 ? seconds : 1;
        Manager.Chat.EventOnConnected += OnChatConnected;
        Manager.Chat.EventOnJoinedChannel += OnChatJoinChannel;
        Manager.Chat.EventOnReceivePublicMessage += OnChatReceiveMessage;
        Manager.Chat.EventOnDisconnected += OnChatDisconnected;
    }

    private void LeaveChat()
    {
        Manager.Chat.EventOnConnected -= OnChatConnected;
        Manager.Chat.EventOnJoinedChannel -= OnChatJoinChannel;
        Manager.Chat.EventOnReceivePublicMessage -= OnChatReceiveMessage;
        Manager.Chat.EventOnDisconnected -= OnChatDisconnected;
        // After the handlers are off, so that this disconnect does not reach OnChatDisconnected
        // and start a new search.
        DisconnectChat();
    }

    /// <summary>
    /// The name is stored as the channel is joined, because PassOne sends to it.
    /// </summary>
    private void OnChatConnected(ChatManager.CallbackInfo info) => CreateChatChannelName(name => Manager.Chat.JoinChannel([chatChannelName = name]));

    /// <summary>Whoever holds the line later goes to the same channel.</summary>
    private void CreateChatChannelName(Action<string> onReady)
    {
        if (!Manager.InRoom || MasterVirtualLiveSchedule is not { } schedule)
        {
            onReady(LonelyChannel);
        }
        else if (MultiplayUtility.GetRoomCustomProperties<string>(CHAT_CHANNEL) is { Length: > 0 } known)
        {
            onReady(known);
        }
        else
        {
            // The answer comes later. If the call fails, onReady is not called and no channel is
            // joined.
            APIExecutor.Instance.Execute(new GetUserVirtualLiveChannelAPI(schedule.virtualLiveId), call =>
            {
                if (call.CurrentState != APIState.SuccessComplete) return;
                string name = string.Format(CultureInfo.InvariantCulture, VirtualLiveMultiplayConst.CHAT_CNANNEL_NAME, schedule.id, call.Response!.channelNo);
                // The room may have been left meanwhile, hence the null check. Later holders find
                // the name here and skip the call.
                Manager.CurrentRoom?.SetCustomProperties(new() { [CHAT_CHANNEL] = name });
                onReady(name);
            });
        }
    }

    private void Relay(RoomPlayer sender, ActionParam action)
    {
        // Gathered only where it can also be sent. An item without master data is dropped, and a
        // stamp weighs 1 while an item weighs its priority.
        if (!CanRelay) return;
        if (action.actionType == ActionType.Stamp) stampStack.Add(new ActionStack(sender.NickName, sender.UserId, action, 1));
        else if (action.actionType == ActionType.Item && MasterDataManager.Instance.GetMasterVirtualItem(action.actionId) is { } item)
            itemStack.Add(new ActionStack(sender.NickName, sender.UserId, action, item.priority));
    }

    private void UpdateRelay()
    {
        sinceRelay += Time.DeltaTime;
        if (sinceRelay < pollingSeconds) return;
        // Set to zero and not reduced by the interval, so a long frame causes one relay and no
        // catching up.
        sinceRelay = 0;
        PassOne(itemStack);
        PassOne(stampStack);
    }

    private void PassOne(List<ActionStack> stack)
    {
        if (stack.Count > 0 && CanRelay)
        {
            // The priorities serve as weights, so stamps, which all weigh 1, are equal among
            // themselves.
            ActionStack one = stack[ArrayUtility.WeightedPick([.. stack.Select(static each => each.priority)], RandomNumbers.General.Range(0, int.MaxValue))];
            var news = new PropertyTable { [ROOM_ID] = Manager.CurrentRoom!.Name, [USER_NAME] = one.userName, [USER_ID] = one.userId, [ACTION] = one.action };
            Manager.Chat.SendPublicMessage(chatChannelName, news);
        }

        // Cleared whether or not something was sent, so old actions do not go out late. Of ten
        // stamps in one interval, one is passed on and nine are dropped.
        stack.Clear();
    }

    private void OnChatReceiveMessage(ChatManager.CallbackInfo info)
    {
        // A message with this room's own name is dropped, so that what PassOne sent does not
        // return as another room's action.
        if (!HasLine || info.messageHashData is not { } news || news.GetValueOrDefault(ROOM_ID) is not string room || room == Manager.CurrentRoom!.Name) return;
        // A missing key or a value of another type fails its pattern, and the whole message is
        // ignored without an exception.
        if (news.GetValueOrDefault(USER_NAME) is string name && news.GetValueOrDefault(USER_ID) is string userId && news.GetValueOrDefault(ACTION) is ActionParam action)
            Manager.RPC.SendVirtualLiveOtherRoomAction(name, userId, action);
    }

    private readonly record struct ActionStack(string userName, string userId, ActionParam action, int priority);
}
