using Velmo.Engine;
using Velmo.Server;

namespace Velmo.Desktop;

/// <summary>The server inside this program.</summary>
internal sealed class OwnServer(string dataFolder, string contentFolder) : IDisposable
{
    private Task<GameServer>? start;

    /// <summary>Starts beside the frames.</summary>
    public async Task<ServerSettings> Start()
    {
        start = Task.Run(() => GameServer.StartAsync(new ServerOptions
        {
            DataFolder = dataFolder,
            ContentFolder = contentFolder,
            ContentIsMade = ContentMaking.Current?.Finished ?? Task.CompletedTask,
            Messages = Settings.Current.Messages,
            Log = Log.Info,
        }));
        try
        {
            return ServerSettings.At((await start.ConfigureAwait(false)).Address);
        }
        catch (Exception error)
        {
            // Not to the log, which nobody reads yet when there is no content.
            Console.Error.WriteLine($"The game has no server: {error.Message}");
            throw;
        }
    }

    /// <summary>For scenes of developers: a player who begins as a page tells.</summary>
    public async Task<UserAccountData> AddPlayer(string page)
    {
        await EnvironmentConfig.FindServers();
        if (ContentMaking.Current is { } making) await making.Finished;
        (long id, string credential) = start!.Result.AddGuest(page);
        return new UserAccountData(id, credential);
    }

    public void Dispose()
    {
        if (start is { IsCompletedSuccessfully: true }) start.Result.DisposeAsync().AsTask().Wait();
    }
}
