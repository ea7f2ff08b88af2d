namespace Velmo;

public static partial class EnvironmentConfig
{
    private static Func<Task<ServerSettings>>? findServers;
    private static Task<ServerSettings>? servers;

    /// <summary>Tells the accounts of different servers apart. Empty for the one that comes with the game.</summary>
    public static string ServerName { get; private set; } = "";

    private static ServerSettings Servers => servers is { IsCompletedSuccessfully: true } found ? found.Result : Settings.Current.Server;

    /// <summary>What a program finds holds over the settings. Without a search, or after one that failed, these count.</summary>
    /// <param name="find">Runs when the servers are first needed.</param>
    /// <param name="name">The <see cref="ServerName"/>.</param>
    public static void FindServersBy(Func<Task<ServerSettings>>? find, string name = "") => (findServers, servers, ServerName) = (find, null, name);

    /// <summary>How the player has come to a friend's server; empty without.</summary>
    public static Invitation Invitation { get; private set; } = new("");

    /// <summary>Plays on a friend's server.</summary>
    public static void Visit(Invitation friend)
    {
        TrustedServer.Know(new Uri(friend.Address).Host, friend.Fingerprint);
        Invitation = friend;
        // A server may move to another address, and two homes may have the same one.
        FindServersBy(() => Task.FromResult(ServerSettings.At(friend.Address)), friend.Fingerprint.Length > 0 ? friend.Fingerprint : friend.Address);
    }

    /// <summary>
    /// Begins the search, once, and anew after one that failed. The addresses are right when it has ended: calls wait for that, frames never do.
    /// </summary>
    public static Task FindServers() =>
        servers is { IsFaulted: false } ? servers : servers = findServers?.Invoke() ?? Task.FromResult(Settings.Current.Server);
}
