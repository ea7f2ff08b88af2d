using Velmo.Engine.Tests;
using Velmo.Multiplay;
using Velmo.Server;
using Velmo.Server.Tests;

namespace Velmo.Client.Tests;

/// <summary>Plays the whole game in front of the real server.</summary>
public abstract class ServedTest : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("velmo-start-");
    private readonly (string Data, string Cache) foldersBefore = (DataFolders.PersistentData, DataFolders.TemporaryCache);
    private readonly List<string> log = [];
    private readonly int port = FreePort.Find();
    private GameServer? server;

    private protected ServedTest()
    {
        MultiplayManager.LineTime = Clock;
        Clock.IsAwaited = () => server is { IsTownBusy: true };
    }

    /// <summary>The server's, which passes with the game in front of it: however long a test takes, it is as late as its player sees.</summary>
    private protected ManualClock Clock { get; } = new() { Now = DateTimeOffset.UtcNow };

    private protected FaultSwitches Faults => server!.Faults;

    /// <summary>A second call starts it anew, perhaps with new tables.</summary>
    protected void StartServer(string dataVersion = "tables-1")
    {
        string content = Path.Join(folder.FullName, "content");
        TestContent.Write(content, dataVersion, hasGifts: false, NameTown, StandIns.PackTown());
        StartServerWith(content);
    }

    private static void NameTown(MaserDataAll tables)
    {
        tables.areas![0].assetbundleName = "area01";
        tables.areaItems = [new MasterAreaItem { id = 1, areaId = 1, assetbundleName = "areaitem_01" }];
    }

    /// <summary>Opens a page of the gallery, or any screen or dialog by its name, for a player who has signed in.</summary>
    /// <param name="player">The page by which the player has begun.</param>
    /// <param name="built">Where the whole content lies. None: a small one is enough.</param>
    private protected PlayedGame Open(string page, string player = "far", string? built = null) =>
        OpenScene(nameof(Gallery), new() { ["page"] = page, ["player"] = player }, built);

    /// <summary>Opens a scene for developers whose player the server makes.</summary>
    /// <param name="meanwhile">Happens after each frame.</param>
    private protected PlayedGame OpenScene(string scene, Dictionary<string, string> values, string? built = null, Action? meanwhile = null)
    {
        StartServerWithContent(built);
        DemoContent.AddPlayer = name =>
        {
            (long id, string credential) = server!.AddGuest(name);
            return Task.FromResult(new UserAccountData(id, credential));
        };
        PlayedGame game = Play(scene, values: values);
        if (meanwhile is not null) game.Passed += _ => meanwhile();
        try
        {
            game.Until(() => !game.IsPreparing);
            return game;
        }
        catch
        {
            game.Dispose(); // No other test could begin one.
            throw;
        }
    }

    /// <inheritdoc cref="Open"/>
    private protected void StartServerWithContent(string? built)
    {
        StartServerWith(built ?? SmallContent.Folder);
        if (built is not null) Resources.Add(BuiltContent.ShippedFolder(built));
    }

    /// <summary>Concerts begin every half hour.</summary>
    /// <param name="seconds">Until the next one begins; below zero since one has begun.</param>
    private protected void ComeBeforeConcert(int seconds)
    {
        const int halfAnHour = 30 * 60;
        Clock.Now = DateTimeOffset.FromUnixTimeSeconds((Clock.Now.ToUnixTimeSeconds() / halfAnHour + 1) * halfAnHour - seconds);
    }

    protected void StartServerWith(string content)
    {
        StopServer();
        CommonLibrary.Start(PlayerFolder, Path.Join(PlayerFolder, "temporary"));
        server = Task.Run(() => GameServer.StartAsync(new ServerOptions
        {
            DataFolder = Path.Join(folder.FullName, "server"),
            ContentFolder = content,
            Port = port,
            DrawingsFolder = Drawings,
            Messages = Settings.Current.Messages,
            Clock = Clock,
            Log = line =>
            {
                lock (log) log.Add(line);
            },
        })).Result;
    }

    private protected string Folder => folder.FullName;

    /// <summary>Where artists save their work, if there are any.</summary>
    private protected string? Drawings { get; set; }

    /// <summary>Each has a data folder of its own.</summary>
    private protected string DeviceName { get; set; } = "player";

    private string PlayerFolder => Path.Join(Folder, DeviceName);

    private protected string ServerAddress => $"http://127.0.0.1:{port}/";

    /// <summary>What lies between the game and its server; none for a short wire.</summary>
    private protected Relay? Network { get; set; }

    private ServerSettings Addresses => ServerSettings.At(Network?.Address ?? ServerAddress);

    public virtual void Dispose()
    {
        DemoContent.AddPlayer = null;
        StopServer();
        MultiplayManager.LineTime = TimeProvider.System;
        CommonLibrary.Start(foldersBefore.Data, foldersBefore.Cache);
        folder.Delete(recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>Starts the game on the present device.</summary>
    /// <param name="findServer">Runs before the game asks for its server.</param>
    /// <param name="values">What a developer would set on the scene.</param>
    private protected PlayedGame Play(string scene = "Splash", Action? findServer = null, Dictionary<string, string>? values = null)
    {
        var game = new PlayedGame(
            PlayerFolder,
            () => Task.Run(() =>
            {
                findServer?.Invoke();
                return Addresses;
            }),
            scene,
            values)
        {
            IsLeftAlone = () => server?.Faults.KeepSilence ?? false,
        };
        game.Passed += seconds => Clock.Now += TimeSpan.FromSeconds(seconds);
        return game;
    }

    /// <summary>Another game comes into the room of this one, and hears in each frame. No time passes until it is there: people of the town would be faster.</summary>
    /// <param name="look">What it tells of its player.</param>
    private protected OtherGame Invite(PlayedGame game, string name, PropertyTable? look = null)
    {
        var guest = new OtherGame(ServerAddress, name);
        game.Passed += _ => guest.Hear();
        Await(() => guest.IsConnected);
        if (look is not null) guest.Me.SetCustomProperties(look);
        guest.Join(MultiplayManager.Instance.CurrentRoom!.Name);
        Await(() => guest.Room is not null);
        return guest;

        void Await(Func<bool> condition) => Assert.True(
            SpinWait.SpinUntil(
                () =>
                {
                    guest.Hear();
                    return condition();
                },
                GameTest.Patience),
            $"{name} never came: {string.Join(", ", guest.Heard)}");
    }

    /// <summary>The calls since the last time, without numbers that differ from run to run.</summary>
    protected string[] TakeLog()
    {
        lock (log)
        {
            string[] taken = [.. log.Select(static line => string.Join(' ', line.Split(' ')[..2]))];
            log.Clear();
            return [.. taken.Select(static call => call.Replace("user/1", "user/{me}").Split("?t=")[0])];
        }
    }

    /// <summary>Lets another server take the next call with this verb, and tells what it carried. No call is answered from then on.</summary>
    private protected static string ReadNextCall(PlayedGame game, string verb, Action act)
    {
        using var listener = new PretendServer { Answer = static _ => null };
        EnvironmentConfig.FindServersBy(() => Task.FromResult(ServerSettings.At(listener.Address)), EnvironmentConfig.ServerName);
        game.IsLeftAlone = static () => true;
        act();
        PretendServer.Call? call = null;
        game.Until(() =>
        {
            lock (listener.Calls) call = listener.Calls.Find(it => it.Verb == verb);
            return call is not null;
        });
        return MessagePack.MessagePackSerializer.ConvertToJson(listener.Open(call!));
    }

    private protected void StopServer()
    {
        if (server is not null) Task.Run(() => server.DisposeAsync().AsTask()).Wait();
        server = null;
    }
}
