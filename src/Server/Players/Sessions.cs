using System.Collections.Concurrent;

namespace Velmo.Server;

/// <summary>Remembers whose sessions are whose. The players' file is asked once for each.</summary>
internal sealed class Sessions(PlayerDatabase database)
{
    private readonly ConcurrentDictionary<string, long> known = [];

    /// <returns>None for a session that has ended, or never was.</returns>
    public long? Find(string token)
    {
        byte[] session = PlayerAccounts.SessionOf(token);
        string name = Convert.ToHexString(session);
        if (known.TryGetValue(name, out long player)) return player;
        lock (known)
            return database.Transact(ledger => PlayerAccounts.FindBySession(ledger, session)) is { } found ? known[name] = found : null;
    }

    /// <summary>The player has signed in again, and that is stored.</summary>
    public void Forget(long player)
    {
        lock (known)
            foreach ((string name, _) in known.Where(own => own.Value == player)) known.TryRemove(name, out _);
    }
}
