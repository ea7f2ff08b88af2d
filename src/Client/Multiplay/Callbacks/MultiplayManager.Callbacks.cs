/*
 * Lets code subscribe to what happens in multiplay and hands each happening to its subscribers.
 * The events and RegisterCallback fill the same slots of one CallbackBoard, where the number of
 * the CallbackType is the slot. To tell something, a record is taken with GetCallbackInfo or
 * CreateErrorInfo and then passed to Raise, which calls the handlers of that kind. The records
 * come from a ring, so one is valid only until the ring comes round to it again.
 */
namespace Velmo.Multiplay;

public sealed partial class MultiplayManager
{
    /// <summary>
    /// The count of enum values sizes the slots, and their numbers index them. This holds as long
    /// as the values run from 0 without a gap.
    /// </summary>
    private readonly CallbackBoard<MultiplayCallbackInfo> callbacks = new(Enum.GetValues<CallbackType>().Length, EVENT_RESROUCE_SIZE);

    /// <summary>
    /// Has no delegate field of its own: it shares its slot with RegisterCallback, so a handler
    /// added by one way can be removed by the other. Adding a handler twice makes it run twice.
    /// </summary>
    public event Action<MultiplayCallbackInfo> EventOnConnected
    {
        add => RegisterCallback(CallbackType.OnConnected, value);
        // Removes by delegate equality: a lambda must be kept in a variable to be taken out again.
        remove => UnregisterCallback(CallbackType.OnConnected, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnDisconnected
    {
        add => RegisterCallback(CallbackType.OnDisconnected, value);
        remove => UnregisterCallback(CallbackType.OnDisconnected, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnCreatedRoom
    {
        add => RegisterCallback(CallbackType.OnCreatedRoom, value);
        remove => UnregisterCallback(CallbackType.OnCreatedRoom, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnJoinedLobby
    {
        add => RegisterCallback(CallbackType.OnJoinedLobby, value);
        remove => UnregisterCallback(CallbackType.OnJoinedLobby, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnLeftLobby
    {
        add => RegisterCallback(CallbackType.OnLeftLobby, value);
        remove => UnregisterCallback(CallbackType.OnLeftLobby, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnJoinedRoom
    {
        add => RegisterCallback(CallbackType.OnJoinedRoom, value);
        remove => UnregisterCallback(CallbackType.OnJoinedRoom, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnLeftRoom
    {
        add => RegisterCallback(CallbackType.OnLeftRoom, value);
        remove => UnregisterCallback(CallbackType.OnLeftRoom, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnPlayerEnteredRoom
    {
        add => RegisterCallback(CallbackType.OnPlayerEnteredRoom, value);
        remove => UnregisterCallback(CallbackType.OnPlayerEnteredRoom, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnPlayerLeftRoom
    {
        add => RegisterCallback(CallbackType.OnPlayerLeftRoom, value);
        remove => UnregisterCallback(CallbackType.OnPlayerLeftRoom, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnMasterClientSwitched
    {
        add => RegisterCallback(CallbackType.OnMasterClientSwitched, value);
        remove => UnregisterCallback(CallbackType.OnMasterClientSwitched, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnRoomPropertiesUpdate
    {
        add => RegisterCallback(CallbackType.OnRoomPropertiesUpdate, value);
        remove => UnregisterCallback(CallbackType.OnRoomPropertiesUpdate, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnPlayerPropertiesUpdate
    {
        add => RegisterCallback(CallbackType.OnPlayerPropertiesUpdate, value);
        remove => UnregisterCallback(CallbackType.OnPlayerPropertiesUpdate, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnCreateRoomFailed
    {
        add => RegisterCallback(CallbackType.OnCreateRoomFailed, value);
        remove => UnregisterCallback(CallbackType.OnCreateRoomFailed, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnJoinRoomFailed
    {
        add => RegisterCallback(CallbackType.OnJoinRoomFailed, value);
        remove => UnregisterCallback(CallbackType.OnJoinRoomFailed, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnJoinRandomFailed
    {
        add => RegisterCallback(CallbackType.OnJoinRandomFailed, value);
        remove => UnregisterCallback(CallbackType.OnJoinRandomFailed, value);
    }

    public event Action<MultiplayCallbackInfo> EventOnUpdateRoomList
    {
        add => RegisterCallback(CallbackType.OnUpdateRoomList, value);
        remove => UnregisterCallback(CallbackType.OnUpdateRoomList, value);
    }

    /// <summary>
    /// The numbers are indexes into the board. Add and Remove ignore one outside its range, while
    /// Raise would throw.
    /// </summary>
    public enum CallbackType
    {
        OnConnected = 0,
        OnDisconnected = 1,
        OnCreatedRoom = 2,
        OnJoinedLobby = 3,
        OnLeftLobby = 4,
        OnJoinedRoom = 5,
        OnLeftRoom = 6,
        OnPlayerEnteredRoom = 7,
        OnPlayerLeftRoom = 8,
        OnMasterClientSwitched = 9,
        OnRoomPropertiesUpdate = 10,
        OnPlayerPropertiesUpdate = 11,
        OnCreateRoomFailed = 12,
        OnJoinRoomFailed = 13,
        OnJoinRandomFailed = 14,
        /// <summary>
        /// The last of 16 slots. A further kind takes 16, and the board grows to 17 by itself.
        /// </summary>
        OnUpdateRoomList = 15,
    }

    public void RegisterCallback(CallbackType callbackType, Action<MultiplayCallbackInfo> handler) => callbacks.Add((int)callbackType, handler);

    public void UnregisterCallback(CallbackType callbackType, Action<MultiplayCallbackInfo> handler) => callbacks.Remove((int)callbackType, handler);

    /// <summary>Used again after as many callbacks as there are records.</summary>
    public MultiplayCallbackInfo GetCallbackInfo()
    {
        MultiplayCallbackInfo info = callbacks.Next();
        // The ring gives a record back as its last user left it, so an old player or error would
        // otherwise show through.
        info.Reset();
        return info;
    }

    /// <summary>Why the line has ended.</summary>
    public MultiplayCallbackInfo CreateErrorInfo(DisconnectCause cause)
    {
        // Needs no Reset here, since Setup clears the record before it fills in the error.
        MultiplayCallbackInfo info = callbacks.Next();
        // The cause goes in twice: added to a base, as the result code, and plain, for the log. It
        // also picks the message: ServerTimeout gives the connection one, MaxCcuReached the
        // authentication one. A cause not listed, also one added later, falls to the general
        // disconnect message.
        info.Setup(ERROR_CODE_DISCONNETCT + (int)cause, (int)cause, cause switch
        {
            DisconnectCause.ExceptionOnConnect or DisconnectCause.Exception or DisconnectCause.ServerTimeout or DisconnectCause.ClientTimeout
                => "MSG_MULTIPLAY_ERROR_CONNECTION",
            DisconnectCause.InvalidAuthentication or DisconnectCause.MaxCcuReached or DisconnectCause.InvalidRegion => "MSG_MULTIPLAY_ERROR_AUTH",
            _ => "MSG_MULTIPLAY_ERROR_DISCONNECT",
        });
        return info;
    }

    /// <summary>Why the room service has refused something.</summary>
    public MultiplayCallbackInfo CreateErrorInfo(int errorCode, string messageKey)
    {
        MultiplayCallbackInfo info = callbacks.Next();
        // The cast keeps the low 16 bits: 32767 passes unchanged, while 40000 would become -25536
        // in an unchecked context. The cause is 0, as after a Reset, because no disconnect is
        // being reported.
        info.Setup((short)errorCode, 0, messageKey);
        return info;
    }

    /// <summary>
    /// Handlers run inside this call, in the order they were added, and share the one record. One
    /// that subscribes meanwhile is heard from the next Raise on, as the list being walked does not
    /// change. Without handlers nothing happens.
    /// </summary>
    private void Raise(CallbackType callbackType, MultiplayCallbackInfo info) => callbacks.Raise((int)callbackType, info);
}
