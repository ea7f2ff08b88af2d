namespace Velmo.Server;

/// <summary>
/// Moves players to other devices, by an id and a password or by a platform's account. The new device gets a credential of its own, and until
/// it first signs in nothing changes: a reply may get lost, and the old device goes on.
/// </summary>
internal static class PlayerTransfers
{
    /// <returns>The player's id for moving, which stays when the password changes.</returns>
    public static string SetPassword(Ledger ledger, long player, string password)
    {
        byte[] salt = Secret.CreateSalt();
        return ledger.Change(
            row => row.GetString(0),
            """
            INSERT INTO transfers VALUES ($player, $id, $salt, $password)
            ON CONFLICT (player) DO UPDATE SET salt = excluded.salt, password = excluded.password RETURNING id
            """,
            ("$player", player),
            ("$id", Guid.NewGuid().ToString("N")[..16]),
            ("$salt", salt),
            ("$password", Secret.HashPassword(password, salt)))[0];
    }

    /// <returns>Whose id it is, and whether the password is right.</returns>
    public static (long Player, bool IsRight)? Find(Ledger ledger, string id, string password)
    {
        var found = ledger.Read(
            row => (Player: row.GetInt64(0), Salt: row.GetFieldValue<byte[]>(1), Hash: row.GetFieldValue<byte[]>(2)),
            "SELECT player, salt, password FROM transfers WHERE id = $id",
            ("$id", id));
        return found is [var own] ? (own.Player, Secret.EqualsPassword(password, own.Salt, own.Hash)) : null;
    }

    /// <returns>Who was linked to this account before, if somebody else was.</returns>
    public static long? Link(Ledger ledger, long player, string subject)
    {
        long? before = FindLinked(ledger, subject);
        ledger.Run("DELETE FROM platforms WHERE subject = $subject OR player = $player", ("$subject", subject), ("$player", player));
        ledger.Run("INSERT INTO platforms VALUES ($subject, $player)", ("$subject", subject), ("$player", player));
        return before == player ? null : before;
    }

    public static void Unlink(Ledger ledger, long player) =>
        ledger.Run("DELETE FROM platforms WHERE player = $player", ("$player", player));

    public static long? FindLinked(Ledger ledger, string subject)
    {
        List<long> found = ledger.Read(row => row.GetInt64(0), "SELECT player FROM platforms WHERE subject = $subject", ("$subject", subject));
        return found.Count > 0 ? found[0] : null;
    }

    /// <returns>What signs the player in on the new device.</returns>
    public static string CreateCredential(Ledger ledger, long player)
    {
        string credential = Secret.Create();
        byte[] salt = Secret.CreateSalt();
        ledger.Run(
            "INSERT INTO arrivals VALUES ($player, $salt, $credential)",
            ("$player", player),
            ("$salt", salt),
            ("$credential", Secret.Hash(credential, salt)));
        return credential;
    }

    /// <summary>When a new device signs in for the first time, its credential takes the place of the old one, and the id is used up.</summary>
    /// <returns>Whether this was such a time.</returns>
    public static bool Arrive(Ledger ledger, long player, string credential)
    {
        var waiting = ledger.Read(
            row => (Salt: row.GetFieldValue<byte[]>(0), Hash: row.GetFieldValue<byte[]>(1)),
            "SELECT salt, credential FROM arrivals WHERE player = $player",
            ("$player", player));
        int place = waiting.FindIndex(one => Secret.Equals(credential, one.Salt, one.Hash));
        if (place < 0) return false;
        ledger.Run(
            "UPDATE players SET salt = $salt, credential = $credential WHERE id = $player",
            ("$salt", waiting[place].Salt),
            ("$credential", waiting[place].Hash),
            ("$player", player));
        ledger.Run("DELETE FROM arrivals WHERE player = $player", ("$player", player));
        ledger.Run("DELETE FROM transfers WHERE player = $player", ("$player", player));
        return true;
    }
}
