using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>How large things may become that others have to carry.</summary>
internal static class RoomLimits
{
    public const int LargestMessage = 32 * 1024;
    public const int MostPlayers = 20;
    public const int LongestTtl = 60_000;
    public const int LongestName = 64;
    public const int MostListedRooms = 100;
    public const int MostObjects = 8;

    /// <summary>The views of an actor's own objects have its number before the last three digits.</summary>
    public const int ViewsOfOne = 1000;

    public static int Of(RoomSetting setting, int value) => setting switch
    {
        RoomSetting.IsOpen or RoomSetting.IsVisible => value == 0 ? 0 : 1,
        RoomSetting.MaxPlayers => Math.Clamp(value, 1, MostPlayers),
        _ => Math.Clamp(value, 0, LongestTtl),
    };

    /// <exception cref="ArgumentException">Nobody could be told of such a room.</exception>
    public static RoomOptions Check(RoomOptions options)
    {
        for (RoomSetting setting = 0; setting <= RoomSetting.EmptyRoomTtl; setting++) options[setting] = Of(setting, options[setting]);
        return Allow([], options.Properties) ? options : throw new ArgumentException("A room with too many properties");
    }

    /// <summary>Whether a table stays one that everybody can be told.</summary>
    public static bool Allow(PropertyTable table, PropertyTable changes)
    {
        var merged = new PropertyTable(table);
        merged.Merge(changes);
        return merged.Count <= RoomValues.MostEntries && merged.Keys.All(key => key.Length is > 0 and <= LongestName)
            && RoomValues.ToBytes(merged).Length <= LargestMessage;
    }
}
