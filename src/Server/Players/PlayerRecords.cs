using Kt;

namespace Velmo.Server;

/// <summary>
/// Players' data as they are stored: each kind in a row of its own, and what each call has changed since in one more. So a call writes little, and
/// holds up nobody. Whoever comes back after many of them has them taken into the kinds.
/// </summary>
internal static class PlayerRecords
{
    /// <summary>With each, reading takes a little longer.</summary>
    private const int MostChanges = 64;

    public static UserDataAll Open(Ledger ledger, long id)
    {
        (UserDataAll data, int changes) = Read(ledger, id, static _ => true);
        if (changes > MostChanges) TakeIn(ledger, id);
        return data;
    }

    /// <param name="kinds">By the names of their fields. The others are none.</param>
    public static UserDataAll Look(Ledger ledger, long id, string[] kinds) => Read(ledger, id, kinds.Contains).Data;

    /// <param name="changes">Kinds, each of them whole, as they are written.</param>
    public static void Add(Ledger ledger, long id, byte[] changes) =>
        ledger.Run("INSERT INTO changes (player, record) VALUES ($player, $record)", ("$player", id), ("$record", PackedRecord.Pack(changes)));

    public static void Remove(Ledger ledger, long id)
    {
        ledger.Run("DELETE FROM kinds WHERE player = $player", ("$player", id));
        ledger.Run("DELETE FROM changes WHERE player = $player", ("$player", id));
    }

    private static (UserDataAll Data, int Changes) Read(Ledger ledger, long id, Func<string, bool> isWanted)
    {
        const string kindsFirst = """
            SELECT 0, name, record FROM kinds WHERE player = $player
            UNION ALL SELECT id, '', record FROM changes WHERE player = $player ORDER BY 1
            """;
        var rows = ledger.Read(static row => (Name: row.GetString(1), Record: PackedRecord.Unpack(row.GetFieldValue<byte[]>(2))), kindsFirst, ("$player", id));
        Dictionary<string, ReadOnlyMemory<byte>> kinds = [];
        foreach ((string name, byte[] record) in rows)
        {
            if (name.Length > 0) kinds[name] = record;
            else Replace(kinds, record);
        }

        return (UserDataKinds.Join([.. kinds.Where(kind => isWanted(kind.Key))]), rows.Count(static row => row.Name.Length == 0));
    }

    /// <summary>Nobody else writes meanwhile.</summary>
    private static void TakeIn(Ledger ledger, long id)
    {
        var changes = ledger.Change(
            static row => (Id: row.GetInt64(0), Record: PackedRecord.Unpack(row.GetFieldValue<byte[]>(1))),
            "DELETE FROM changes WHERE player = $player RETURNING id, record",
            ("$player", id));
        Dictionary<string, ReadOnlyMemory<byte>> kinds = [];
        foreach ((_, byte[] record) in changes.OrderBy(static change => change.Id)) Replace(kinds, record);
        foreach ((string name, ReadOnlyMemory<byte> record) in kinds)
            ledger.Run("REPLACE INTO kinds VALUES ($player, $name, $record)", ("$player", id), ("$name", name), ("$record", PackedRecord.Pack(record)));
    }

    private static void Replace(Dictionary<string, ReadOnlyMemory<byte>> kinds, byte[] changes)
    {
        foreach ((string name, ReadOnlyMemory<byte> record) in UserDataKinds.Split(changes)) kinds[name] = record;
    }
}
