/*
 * Holds one member's picture of a room: its settings, properties, master and players. Reads come
 * straight from that picture, while the public setters and SetCustomProperties only pass a wish to
 * the desk and change nothing here themselves. RoomMirror changes the picture through the internal
 * members and the property table when the service's events arrive.
 */
namespace Velmo.Multiplay;

/// <summary>A room as one of its members sees it. What the master changes counts when it comes back from the service.</summary>
public sealed class Room(string name, IRoomDesk desk)
{
    private readonly List<RoomPlayer> players = [];
    private readonly RoomOptions options = new();

    public string Name { get; } = name;

    /// <summary>By actor number, whoever has been there longest first.</summary>
    public IReadOnlyList<RoomPlayer> Players => players;

    public int PlayerCount => players.Count;

    /// <summary>
    /// The live table, not a copy: RoomMirror merges the service's changes into it.
    /// </summary>
    public PropertyTable Properties => options.Properties;

    public int MasterActor { get; internal set; }

    public bool IsOpen
    {
        get => options.IsOpen;
        set => desk.ChangeSetting(RoomSetting.IsOpen, value ? 1 : 0);
    }

    public bool IsVisible
    {
        get => options.IsVisible;
        set => desk.ChangeSetting(RoomSetting.IsVisible, value ? 1 : 0);
    }

    public int MaxPlayers
    {
        get => options.MaxPlayers;
        set => desk.ChangeSetting(RoomSetting.MaxPlayers, value);
    }

    public int PlayerTtl
    {
        get => options.PlayerTtl;
        set => desk.ChangeSetting(RoomSetting.PlayerTtl, value);
    }

    public int EmptyRoomTtl
    {
        get => options.EmptyRoomTtl;
        set => desk.ChangeSetting(RoomSetting.EmptyRoomTtl, value);
    }

    public void SetCustomProperties(PropertyTable changes) => desk.SetRoom(changes);

    public RoomPlayer? Find(int actor)
    {
        foreach (RoomPlayer player in players)
            if (player.ActorNumber == actor) return player;
        return null;
    }

    internal void Apply(RoomSetting setting, int value) => options[setting] = value;

    internal void Add(RoomPlayer player)
    {
        player.Room = this;
        // The first player with a higher number marks the place: with 1, 3 and 4 here, 2 goes in
        // at index 1, while 5 finds none, gets -1 and goes to the end.
        int place = players.FindIndex(other => other.ActorNumber > player.ActorNumber);
        players.Insert(place < 0 ? players.Count : place, player);
    }

    internal void Remove(RoomPlayer player) => players.Remove(player);
}
