using Kt;

namespace Velmo.Server;

/// <summary>Lives that were started, and what was answered at their end.</summary>
internal static class LiveRecords
{
    private static readonly TimeSpan KeptFor = TimeSpan.FromDays(7);

    public static string Add<T>(ApiCall call, T start)
        where T : class
    {
        // Such ids grow: new lives lie side by side in the file, and many at once are stored sooner.
        string id = Guid.CreateVersion7().ToString("N");
        long old = call.Now - (long)KeptFor.TotalMilliseconds;
        call.Ledger.Run("DELETE FROM lives WHERE player = $player AND startedAt < $old", ("$player", call.Player.Id), ("$old", old));
        call.Ledger.Run(
            "INSERT INTO lives (id, player, startedAt, start) VALUES ($id, $player, $now, $start)",
            ("$id", id),
            ("$player", call.Player.Id),
            ("$now", call.Now),
            ("$start", BinarySerializer.Serialize(start)));
        call.Player.Live = (id, start);
        return id;
    }

    /// <returns>How it was started, and the reply when it has been cleared.</returns>
    public static (TStart Start, TReply? Reply) Find<TStart, TReply>(ApiCall call, string id)
        where TReply : class
    {
        if (call.Player.Live is (var last, TStart known) && last == id) return (known, null);
        var found = call.Ledger.Read(
            row => (
                BinarySerializer.Deserialize<TStart>(row.GetFieldValue<byte[]>(0))!,
                row.IsDBNull(1) ? null : BinarySerializer.Deserialize<TReply>(PackedRecord.Unpack(row.GetFieldValue<byte[]>(1)))),
            "SELECT start, reply FROM lives WHERE id = $id AND player = $player",
            ("$id", id),
            ("$player", call.Player.Id));
        return found.Count > 0 ? found[0] : throw Refusal.NotFound("live");
    }

    /// <summary>The reply is kept as it goes out.</summary>
    public static void Close(ApiCall call, string id) => call.KeepReply = reply =>
    {
        call.Ledger.Run("UPDATE lives SET reply = $reply WHERE id = $id", ("$reply", PackedRecord.Pack(reply)), ("$id", id));
        call.Player.Live = null;
    };
}
