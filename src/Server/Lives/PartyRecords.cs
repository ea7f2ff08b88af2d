/*
 * Keeps shared lives in the table parties, with one row per live and member. A row fills in steps:
 * Open inserts it with the party, Join adds the member's start and Close their reply. Find tells
 * from the empty columns how far a member has come.
 */
using Kt;

namespace Velmo.Server;

/// <summary>Lives that several players share: one line for each of them.</summary>
internal static class PartyRecords
{
    /// <summary>
    /// Compared with startedAt in milliseconds, so it amounts to 604,800,000.
    /// </summary>
    private static readonly TimeSpan KeptFor = TimeSpan.FromDays(7);

    public static string Open(Ledger ledger, MultiLiveRequest party, IEnumerable<long> members, long now)
    {
        string id = Guid.NewGuid().ToString("N");
        // Old lives are cleared away only when a new one opens; after that, Find refuses them as
        // not found.
        ledger.Run("DELETE FROM parties WHERE startedAt < $old", ("$old", now - (long)KeptFor.TotalMilliseconds));
        foreach (long member in members)
        {
            ledger.Run(
                "INSERT INTO parties (id, player, startedAt, party) VALUES ($id, $player, $now, $party)",
                ("$id", id), ("$player", member), ("$now", now), ("$party", BinarySerializer.Serialize(party)));
        }

        return id;
    }

    /// <summary>What one of its players has to do with a live.</summary>
    /// <exception cref="Refusal">They have nothing to do with it.</exception>
    public static (MultiLiveRequest Party, UserMultiLiveRequest? Start, UserMultiLiveClearResponse? Reply) Find(Ledger ledger, string id, long player)
    {
        // The column numbers follow the order in the SELECT. A null start means not joined, a null
        // reply not yet cleared.
        var found = ledger.Read(
            row => (
                BinarySerializer.Deserialize<MultiLiveRequest>(row.GetFieldValue<byte[]>(0))!,
                row.IsDBNull(1) ? null : BinarySerializer.Deserialize<UserMultiLiveRequest>(row.GetFieldValue<byte[]>(1)),
                row.IsDBNull(2) ? null : BinarySerializer.Deserialize<UserMultiLiveClearResponse>(row.GetFieldValue<byte[]>(2))),
            "SELECT party, start, reply FROM parties WHERE id = $id AND player = $player",
            ("$id", id), ("$player", player));
        return found.Count > 0 ? found[0] : throw Refusal.NotFound("live");
    }

    /// <summary>
    /// Replaces an earlier start without asking, so callers check with Find first. Without a
    /// matching row nothing is changed.
    /// </summary>
    public static void Join(Ledger ledger, string id, long player, UserMultiLiveRequest start) => ledger.Run(
        "UPDATE parties SET start = $start WHERE id = $id AND player = $player",
        ("$id", id), ("$player", player), ("$start", BinarySerializer.Serialize(start)));

    /// <summary>
    /// The bytes must be a serialized UserMultiLiveClearResponse, since Find reads them back as
    /// one.
    /// </summary>
    public static void Close(Ledger ledger, string id, long player, byte[] reply) => ledger.Run(
        "UPDATE parties SET reply = $reply WHERE id = $id AND player = $player",
        ("$id", id), ("$player", player), ("$reply", reply));
}
