/*
 * Handles what the room session delivers: a handler stores what later code reads, such as the user
 * count or the room list, and raises a callback, or passes the message on to RPC or the network
 * objects. A welcome goes through OnEntered, which chooses between rejoining a room, counting
 * users and telling that the line is up. Changed properties and players are put into an info from
 * callbacks.Next() before it is raised.
 */
namespace Velmo.Multiplay;

/// <summary>What the service tells becomes callbacks.</summary>
public sealed partial class MultiplayManager : IRoomListener
{
    void IRoomListener.OnWelcome(int usersOnline)
    {
        // Stored before OnEntered, which may start CountUsers, and that waits for this number.
        UsersOnline = usersOnline;
        OnEntered();
    }

    void IRoomListener.OnJoined()
    {
        session.Joined();
        // Keyed by actor number: an entry from the last room would silence the warning about
        // whoever has that number here.
        complaints.Clear();
        // Kept after leaving, so RejoinRoom() without a name still knows where to go.
        joinedRoomName = CurrentRoom!.Name;
        // Somebody else may have opened one for the same people a moment before.
        if (isCreating && IsMasterClient) Raise(CallbackType.OnCreatedRoom, GetCallbackInfo());
        isCreating = false;
        Raise(CallbackType.OnJoinedRoom, GetCallbackInfo());
    }

    void IRoomListener.OnLeft()
    {
        objects.Clear();
        // When the line itself has ended, OnEnded deals with it, and no leaving is raised.
        if (IsConnected) Raise(CallbackType.OnLeftRoom, GetCallbackInfo());
    }

    void IRoomListener.OnPlayerEntered(RoomPlayer player) => Raise(CallbackType.OnPlayerEnteredRoom, player);

    void IRoomListener.OnPlayerLeft(RoomPlayer player) => Raise(CallbackType.OnPlayerLeftRoom, player);

    void IRoomListener.OnMasterSwitched(RoomPlayer player) => Raise(CallbackType.OnMasterClientSwitched, player);

    void IRoomListener.OnRoomProperties(PropertyTable changes)
    {
        MultiplayCallbackInfo info = callbacks.Next();
        info.Setup(changes);
        Raise(CallbackType.OnRoomPropertiesUpdate, info);
    }

    void IRoomListener.OnPlayerProperties(RoomPlayer player, PropertyTable changes)
    {
        MultiplayCallbackInfo info = callbacks.Next();
        info.Setup(player, changes);
        Raise(CallbackType.OnPlayerPropertiesUpdate, info);
    }

    void IRoomListener.OnCall(RoomPlayer sender, int sentAt, string name, CallArguments arguments) =>
        RPC.Receive(sender, sentAt, name, arguments);

    void IRoomListener.OnObjectMade(RoomPlayer owner, int sentAt, int id, string template, NetworkStream place) =>
        objects.OnMade(owner, sentAt, id, template, place);

    void IRoomListener.OnObjectGone(int id) => objects.OnGone(id);

    void IRoomListener.OnMove(RoomPlayer owner, int sentAt, int id, NetworkStream values) => objects.OnMoved(owner, sentAt, id, values);

    void IRoomListener.OnRoomList(RoomInfo[] rooms)
    {
        CachedRoomList = rooms;
        Raise(CallbackType.OnUpdateRoomList, GetCallbackInfo());
    }

    private void Raise(CallbackType what, RoomPlayer player)
    {
        MultiplayCallbackInfo info = callbacks.Next();
        info.Setup(player);
        Raise(what, info);
    }
}
