/*
 * Brings the client up to date with what the chat service tells, then raises the matching
 * callback. The calls come out of ChatClient.Service, so handlers run within the component's
 * update. Channels are entered or left before the callback, so a handler already finds the new
 * situation.
 */
namespace Velmo.Multiplay;

/// <summary>What the service tells becomes callbacks.</summary>
public sealed partial class ChatManager : IChatListener
{
    void IChatListener.OnWelcome()
    {
        // Raises the state changes first, so IsConnected is already true when OnConnected arrives.
        Client.Welcome();
        Raise(CallbackType.OnConnected, GetCallbackInfo());
    }

    void IChatListener.OnClosing(DisconnectCause cause)
    {
        CallbackInfo info = GetCallbackInfo();
        // Converted by name because the numbers differ. A name that ChatDisconnectCause lacks
        // would make Enum.Parse throw.
        info.disconnectCause = Enum.Parse<ChatDisconnectCause>($"{cause}");
        Raise(CallbackType.OnDisconnected, info);
    }

    void IChatListener.OnJoined(string channel, bool isIn)
    {
        if (isIn) Client.Enter(channel);
        Raise(isIn ? CallbackType.OnJoinedChannel : CallbackType.OnJoinedChannelFailed, channel);
    }

    void IChatListener.OnLeft(string channel)
    {
        Client.Leave(channel);
        Raise(CallbackType.OnLeaveChannel, channel);
    }

    void IChatListener.OnMessages(string channel, int lastId, ChatMessage[] messages)
    {
        // Messages of a channel that was not entered are still raised.
        if (GetPublicChannel(channel) is { } known) known.LastMsgId = lastId;
        foreach (ChatMessage message in messages)
        {
            CallbackInfo info = GetCallbackInfo();
            (info.channelName, info.senderUserId, info.LastMessageId) = (channel, message.Sender, lastId);
            (info.message, info.messageHashData) = (message.Text, message.Data);
            Raise(CallbackType.OnReceivePublicMessage, info);
        }

        // This copy outlives the client's channels, which are cleared when the link ends, so a
        // later join can ask from here.
        UpdateLastMessageId(channel, lastId);
    }

    void IChatListener.OnPersonJoined(string channel, string userId) => Raise(CallbackType.OnUserJoinedChannel, channel, userId);

    void IChatListener.OnPersonLeft(string channel, string userId) => Raise(CallbackType.OnUserLeaveChannel, channel, userId);

    private void OnState(ChatState state) => Raise(CallbackType.OnChatStateChange, GetCallbackInfo());

    private void Raise(CallbackType callbackType, string channel, string userId = "")
    {
        CallbackInfo info = GetCallbackInfo();
        (info.channelName, info.senderUserId) = (channel, userId);
        Raise(callbackType, info);
    }
}
