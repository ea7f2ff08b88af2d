namespace Velmo.Multiplay;

/// <summary>Hears what happens in a room. The mirror is up to date when it is called.</summary>
public interface IRoomListener
{
    void OnJoined()
    {
    }

    void OnLeft()
    {
    }

    void OnPlayerEntered(RoomPlayer player)
    {
    }

    /// <summary>For good, or for as long as the place is kept: then the player is inactive and still in the list.</summary>
    void OnPlayerLeft(RoomPlayer player)
    {
    }

    void OnMasterSwitched(RoomPlayer player)
    {
    }

    void OnRoomProperties(PropertyTable changes)
    {
    }

    void OnPlayerProperties(RoomPlayer player, PropertyTable changes)
    {
    }

    void OnCall(RoomPlayer sender, int sentAt, string name, CallArguments arguments)
    {
    }

    /// <summary>Also for what has been there before, and for one's own.</summary>
    void OnObjectMade(RoomPlayer owner, int sentAt, int view, string template, NetworkStream place)
    {
    }

    void OnObjectGone(int view)
    {
    }

    /// <summary>Only what others move.</summary>
    void OnMove(RoomPlayer owner, int sentAt, int view, NetworkStream values)
    {
    }

    void OnWelcome(int usersOnline)
    {
    }

    void OnRoomList(RoomInfo[] rooms)
    {
    }

    void OnClosing(DisconnectCause cause)
    {
    }
}
