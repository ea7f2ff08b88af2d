using Kt;

namespace Velmo.Server;

/// <summary>Lives that were started, and what was answered at their end.</summary>
internal static class LiveRecords
{
    private static readonly TimeSpan KeptFor = TimeSpan.FromDays(7);

    public static string Add<T>(Ledger ledger, long player, T start, long now)
    {
        string id = Guid.NewGuid().ToString("N");
        long old = now - (long)KeptFor.TotalMilliseconds;
        ledger.Run("DELETE FROM lives WHERE player = $player AND startedAt < $old", ("$player", player), ("$old", old));
        ledger.Run(
            "INSERT INTO lives (id, player, startedAt, start) VALUES ($id, $player, $now, $start)",
            ("$id", id),
            ("$player", player),
            ("$now", now),
            ("$start", BinarySerializer.Serialize(start)));
        return id;
    }

    /// <returns>How it was started, and the reply when it has been cleared.</returns>
    public static (TStart Start, TReply? Reply) Find<TStart, TReply>(Ledger ledger, long player, string id)
        where TReply : class
    {
        var found = ledger.Read(
            row => (
                BinarySerializer.Deserialize<TStart>(row.GetFieldValue<byte[]>(0))!,
                row.IsDBNull(1) ? null : BinarySerializer.Deserialize<TReply>(row.GetFieldValue<byte[]>(1))),
            "SELECT start, reply FROM lives WHERE id = $id AND player = $player",
            ("$id", id),
            ("$player", player));
        return found.Count > 0 ? found[0] : throw Refusal.NotFound("live");
    }

    public static void Close<T>(Ledger ledger, string id, T reply) =>
        ledger.Run("UPDATE lives SET reply = $reply WHERE id = $id", ("$reply", BinarySerializer.Serialize(reply)), ("$id", id));
}
