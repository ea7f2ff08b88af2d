/*
 * Lets others subscribe to what happens in the chat and gives them records to read. The events and
 * the Register and Unregister methods all lead to one CallbackBoard, where handlers are kept by
 * the number of their CallbackType. Whoever has news takes a record from GetCallbackInfo, fills in
 * what applies and passes it to Raise. Records are shared and reused, so their contents hold only
 * for a while.
 */
namespace Velmo.Multiplay;

public sealed partial class ChatManager
{
    /// <summary>
    /// One slot for each CallbackType, 11 in all with the indexes 0 to 10, and 128 records to go
    /// round.
    /// </summary>
    private readonly CallbackBoard<CallbackInfo> callbacks = new(Enum.GetValues<CallbackType>().Length, EVENT_RESROUCE_SIZE);

    /// <summary>
    /// The event stores nothing itself. A handler added here lands in the same slot as one given to
    /// RegisterCallback with OnConnected, and the other events work alike.
    /// </summary>
    public event Action<CallbackInfo> EventOnConnected
    {
        add => RegisterCallback(CallbackType.OnConnected, value);
        remove => UnregisterCallback(CallbackType.OnConnected, value);
    }

    public event Action<CallbackInfo> EventOnDisconnected
    {
        add => RegisterCallback(CallbackType.OnDisconnected, value);
        remove => UnregisterCallback(CallbackType.OnDisconnected, value);
    }

    public event Action<CallbackInfo> EventOnJoinedChannel
    {
        add => RegisterCallback(CallbackType.OnJoinedChannel, value);
        remove => UnregisterCallback(CallbackType.OnJoinedChannel, value);
    }

    public event Action<CallbackInfo> EventOnJoinedChannelFailed
    {
        add => RegisterCallback(CallbackType.OnJoinedChannelFailed, value);
        remove => UnregisterCallback(CallbackType.OnJoinedChannelFailed, value);
    }

    public event Action<CallbackInfo> EventOnLeaveChannel
    {
        add => RegisterCallback(CallbackType.OnLeaveChannel, value);
        remove => UnregisterCallback(CallbackType.OnLeaveChannel, value);
    }

    public event Action<CallbackInfo> EventOnChatStateChange
    {
        add => RegisterCallback(CallbackType.OnChatStateChange, value);
        remove => UnregisterCallback(CallbackType.OnChatStateChange, value);
    }

    public event Action<CallbackInfo> EventOnReceivePublicMessage
    {
        add => RegisterCallback(CallbackType.OnReceivePublicMessage, value);
        remove => UnregisterCallback(CallbackType.OnReceivePublicMessage, value);
    }

    public event Action<CallbackInfo> EventOnReceivePrivateMessage
    {
        add => RegisterCallback(CallbackType.OnReceivePrivateMessage, value);
        remove => UnregisterCallback(CallbackType.OnReceivePrivateMessage, value);
    }

    public event Action<CallbackInfo> EventOnStatusUpdate
    {
        add => RegisterCallback(CallbackType.OnStatusUpdate, value);
        remove => UnregisterCallback(CallbackType.OnStatusUpdate, value);
    }

    public event Action<CallbackInfo> EventOnUserJoinedChannel
    {
        add => RegisterCallback(CallbackType.OnUserJoinedChannel, value);
        remove => UnregisterCallback(CallbackType.OnUserJoinedChannel, value);
    }

    public event Action<CallbackInfo> EventOnUserLeaveChannel
    {
        add => RegisterCallback(CallbackType.OnUserLeaveChannel, value);
        remove => UnregisterCallback(CallbackType.OnUserLeaveChannel, value);
    }

    /// <summary>
    /// The numbers are indexes into the board, whose size is the count of names. They must run from
    /// 0 without gaps: a twelfth name has to be 11, as 20 would lie outside of its 12 slots.
    /// </summary>
    public enum CallbackType
    {
        OnConnected = 0,
        OnDisconnected = 1,
        OnJoinedChannel = 2,
        OnJoinedChannelFailed = 3,
        OnLeaveChannel = 4,
        OnChatStateChange = 5,
        OnReceivePublicMessage = 6,
        OnReceivePrivateMessage = 7,
        OnStatusUpdate = 8,
        OnUserJoinedChannel = 9,
        OnUserLeaveChannel = 10,
    }

    public void RegisterCallback(CallbackType callbackType, Action<CallbackInfo> handler) => callbacks.Add((int)callbackType, handler);

    public void UnregisterCallback(CallbackType callbackType, Action<CallbackInfo> handler) => callbacks.Remove((int)callbackType, handler);

    /// <summary>Used again after as many callbacks as there are records.</summary>
    public CallbackInfo GetCallbackInfo()
    {
        CallbackInfo info = callbacks.Next();
        // Empty comes before the state is set, since it puts the state back to Uninitialized.
        // Client must exist by now, so Initialize has to run before this.
        info.Empty();
        info.state = Client.State;
        return info;
    }

    private void Raise(CallbackType callbackType, CallbackInfo info) => callbacks.Raise((int)callbackType, info);

    /// <summary>What a callback of the chat tells. It is used again later: a handler copies what it keeps.</summary>
    public sealed class CallbackInfo
    {
        /// <summary>
        /// Filled for OnDisconnected only, and None in the other callbacks.
        /// </summary>
        public ChatDisconnectCause disconnectCause { get; set; }

        public string channelName { get; set; } = "";

        /// <summary>
        /// The author of a message, or the person who came or went. Blank where a callback is about
        /// no one in particular.
        /// </summary>
        public string senderUserId { get; set; } = "";

        public string message { get; set; } = "";

        /// <summary>A message that is a table, or none.</summary>
        public PropertyTable? messageHashData { get; set; }

        /// <summary>
        /// The state when the record was taken, which may differ from the client's state when a
        /// handler reads it later.
        /// </summary>
        public ChatState state { get; set; }

        /// <summary>
        /// The last id of the whole batch, the same for each message in it, and not the message's
        /// own number.
        /// </summary>
        public int LastMessageId { get; set; }

        /// <summary>
        /// A property that is added to the record must be reset here too, or a value from an
        /// earlier callback shows up in a later one.
        /// </summary>
        public void Empty()
        {
            disconnectCause = ChatDisconnectCause.None;
            (channelName, senderUserId, message, messageHashData) = ("", "", "", null);
            (state, LastMessageId) = (ChatState.Uninitialized, 0);
        }
    }
}
