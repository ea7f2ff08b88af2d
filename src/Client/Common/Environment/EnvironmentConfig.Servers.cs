namespace Velmo;

public static partial class EnvironmentConfig
{
    private static Func<Task<ServerSettings>>? findServers;
    private static Task<ServerSettings>? servers;

    private static ServerSettings Servers => servers is { IsCompletedSuccessfully: true } found ? found.Result : Settings.Current.Server;

    /// <summary>What a program finds holds over the settings. Without a search, or after one that failed, these count.</summary>
    /// <param name="find">Runs when the servers are first needed.</param>
    public static void FindServersBy(Func<Task<ServerSettings>>? find) => (findServers, servers) = (find, null);

    /// <summary>Begins the search, once. The addresses are right when it has ended: calls wait for that, frames never do.</summary>
    public static Task FindServers() => servers ??= findServers?.Invoke() ?? Task.FromResult(Settings.Current.Server);
}
