namespace Velmo.Server;

/// <summary>Who is who: credentials, which never change, and the session of each player's last sign-in.</summary>
internal static class PlayerAccounts
{
    /// <summary>Stands in no secret.</summary>
    private const char Mark = '.';

    public static (long Id, string Credential) Add(Ledger ledger)
    {
        string credential = Secret.Create();
        byte[] salt = Secret.CreateSalt();
        List<long> id = ledger.Change(
            row => row.GetInt64(0),
            "INSERT INTO players (salt, credential) VALUES ($salt, $credential) RETURNING id",
            ("$salt", salt),
            ("$credential", Secret.Hash(credential, salt)));
        return (id[0], credential);
    }

    public static void Remove(Ledger ledger, long id)
    {
        ledger.Run("DELETE FROM lives WHERE player = $id", ("$id", id));
        ledger.Run("DELETE FROM parties WHERE player = $id", ("$id", id));
        PlayerRecords.Remove(ledger, id);
        ledger.Run("DELETE FROM town WHERE player = $id", ("$id", id));
        ledger.Run("DELETE FROM players WHERE id = $id", ("$id", id));
    }

    /// <returns>A new session's token, or none when the credential is not this player's.</returns>
    public static string? SignIn(Ledger ledger, long id, string credential)
    {
        var known = ledger.Read(
            row => (Salt: row.GetFieldValue<byte[]>(0), Hash: row.GetFieldValue<byte[]>(1)),
            "SELECT salt, credential FROM players WHERE id = $id",
            ("$id", id));
        if (known.Count == 0 || !Secret.Equals(credential, known[0].Salt, known[0].Hash)) return null;

        string token = Secret.Create();
        ledger.Run("DELETE FROM paid WHERE player = $id", ("$id", id));
        ledger.Run("UPDATE players SET session = $session WHERE id = $id", ("$session", Secret.Hash(token)), ("$id", id));
        return token;
    }

    /// <summary>Another token for the same session: it tells which reply the player got last.</summary>
    public static string Renew(string token, byte[] reply) => $"{WordOf(token)}{Mark}{Convert.ToHexString(reply)}";

    /// <summary>The same for all tokens of one session.</summary>
    public static byte[] SessionOf(string token) => Secret.Hash(WordOf(token));

    public static long? FindBySession(Ledger ledger, byte[] session)
    {
        List<long> found = ledger.Read(row => row.GetInt64(0), "SELECT id FROM players WHERE session = $session", ("$session", session));
        return found.Count > 0 ? found[0] : null;
    }

    private static string WordOf(string token) => token.Split(Mark)[0];
}
