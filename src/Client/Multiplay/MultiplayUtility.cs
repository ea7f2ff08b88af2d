/*
 * Answers questions about the current room and its players from MultiplayManager.Instance at the
 * moment of the call, and keeps no state. Outside a room the lookups find nobody and room
 * properties read as default. The flag helpers are plain bit arithmetic. GetCCUStatus turns a user
 * count into free, busy or full by a limit from the master config, unless IsCCULimitIgnoreUser
 * exempts the user.
 */
namespace Velmo.Multiplay;

/// <summary>Reads what a room and its players tell, and knows who is in it.</summary>
public static class MultiplayUtility
{
    private const int LeastConnectionLimit = 15;
    private const float BusyFrom = 0.65f;

    private static IReadOnlyList<RoomPlayer> Players => MultiplayManager.Instance.CurrentRoom?.Players ?? [];

    /// <summary>Others write these: what is missing or of another kind reads as 0, false or none.</summary>
    public static T? GetPlayerCustomProperties<T>(RoomPlayer? player, string key) => Read<T>(player?.Properties, key);

    /// <inheritdoc cref="GetPlayerCustomProperties"/>
    public static T? GetRoomCustomProperties<T>(string key) => Read<T>(MultiplayManager.Instance.CurrentRoom?.Properties, key);

    public static void ClearPlayerCustomProperties(RoomPlayer? player)
    {
        if (player is not { Properties.Count: > 0 }) return;
        var nothing = new PropertyTable();
        // Collected in a table of its own and set after the loop, so the player's keys do not
        // change while they are enumerated.
        foreach (string key in player.Properties.Keys) nothing[key] = null;
        player.SetCustomProperties(nothing);
    }

    /// <summary>
    /// One shared bit is enough: state 4 and flag 6 share 4, so this is true.
    /// </summary>
    public static bool IsFlagValid(int state, int flag) => (state & flag) > 0;

    public static int AddFlag(int state, int flag) => state | flag;

    public static int RemoveFlag(int state, int flag) => state & ~flag;

    /// <summary>Whether the flag is new.</summary>
    public static bool CheckFlagUpdate(int current, int before, int flag) => !IsFlagValid(before, flag) && IsFlagValid(current, flag);

    public static RoomPlayer? GetRoomPlayerByActorNumber(int actorNumber) => MultiplayManager.Instance.CurrentRoom?.Find(actorNumber);

    public static RoomPlayer? GetRoomPlayerByUserId(string? userId)
    {
        foreach (RoomPlayer player in Players)
            if (player.UserId == userId) return player;
        return null;
    }

    /// <summary>0 also for somebody who is not there.</summary>
    public static int GetPlayerListIndex(string? userId)
    {
        for (int i = 0; i < Players.Count; i++)
            if (Players[i].UserId == userId) return i;
        return 0;
    }

    /// <summary>Gone for good: no place is kept.</summary>
    public static bool IsDisconnectPlayerCompletely(string? userId) => GetRoomPlayerByUserId(userId) is null;

    public static RoomCCUStatus GetCCUStatus(int ccuCount)
    {
        if (IsCCULimitIgnoreUser()) return RoomCCUStatus.Free;
        // A failed parse leaves 0, so a missing, unreadable or non-positive limit ends in the
        // fallback below.
        _ = int.TryParse(GameContext.MasterConfig(MasterConfig.TRIAL_VIRTUAL_LIVE_MAX_CONNECTION), out int limit);
        if (limit < 1)
        {
            LogUtility.LogError("CCULimit not found from MasterConfig.");
            limit = LeastConnectionLimit;
        }

        // The cast avoids integer division, and limit is at least 1 here. With a limit of 15, 9
        // users give 0.6 and Free, 10 give 0.67 and Busy, 15 give 1 and Full.
        float share = ccuCount / (float)limit;
        return share <= BusyFrom ? RoomCCUStatus.Free : share < 1 ? RoomCCUStatus.Busy : RoomCCUStatus.Full;
    }

    /// <summary>Some are always let in.</summary>
    public static bool IsCCULimitIgnoreUser()
    {
        string? ignored = GameContext.MasterConfig(MasterConfig.VIRTUAL_LIVE_IGNORE_FULL_USER_IDS);
        if (string.IsNullOrEmpty(ignored) || !UserDataManager.ExistsInstance) return false;
        string? me = UserDataManager.Instance.information?.userGamedata?.userId.ToString();
        // Whole entries are compared: 123 in the list does not let 12 in.
        return me is not null && ignored.Split(',').Contains(me);
    }

    private static T? Read<T>(PropertyTable? table, string key)
    {
        if (table is null || !table.TryGetValue(key, out object? value)) return default;
        if (value is T found) return found;
        // A boxed int does not match an enum T above, so it is converted here; a number the enum
        // does not define reads as default.
        return typeof(T).IsEnum && value is int && Enum.IsDefined(typeof(T), value) ? (T)Enum.ToObject(typeof(T), value) : default;
    }
}
