using System.Text.RegularExpressions;
using Kt;
using MessagePack;

namespace Velmo.Server.Tests;

/// <summary>A test with a server of its own, real down to the files.</summary>
public abstract class ServerTest : IAsyncLifetime
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-server-").FullName;
    private readonly List<string> log = [];
    private readonly List<TestPlayer> players = [];
    private int met;

    private protected static MessageSettings Messages { get; } = new("0123456789abcdef", "fedcba9876543210", "a key for tests");

    private protected ManualClock Clock { get; } = new();

    private protected GameServer Server { get; private set; } = null!;

    private protected string DataFolder => Path.Join(folder, "data");

    private protected string ContentFolder => Path.Join(folder, "content");

    /// <summary>What artists are offered from the next start on.</summary>
    private protected string? Drawings { get; set; }

    /// <summary>Without the times.</summary>
    private protected string[] Log
    {
        get
        {
            lock (log) return [.. log.Select(line => line.EndsWith(" ms") ? string.Join(' ', line.Split(' ')[..^2]) : line)];
        }
    }

    public async ValueTask InitializeAsync()
    {
        TestContent.Write(ContentFolder);
        await Start();
        Clock.IsAwaited = () => Server.IsTownBusy;
    }

    /// <summary>Whatever a test has done, the answers have told its players all that has changed, and the server has stored it.</summary>
    public async ValueTask DisposeAsync()
    {
        TestPlayer[] present = [.. players[met..].Where(static player => player.Token is not null)];
        string?[] told = [.. present.Select(static player => player.Known is { } known ? Write(known) : null)];
        string[] remembered = [.. await Task.WhenAll(present.Select(Read))];
        Assert.Equal(remembered, told.Zip(remembered, static (told, remembered) => remembered is "" ? "" : told ?? remembered));
        if (present.Length > 0) await Restart();
        Assert.Equal(remembered, await Task.WhenAll(present.Select(player => Read(Return(player)))));

        foreach (TestPlayer player in players) player.Dispose();
        await Server.DisposeAsync();
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <param name="change">What is different in the tables from now on.</param>
    private protected async Task Restart(Action<MaserDataAll>? change = null, Door? door = null)
    {
        await Server.DisposeAsync();
        met = players.Count;
        if (change is not null) TestContent.Write(ContentFolder, change: change);
        await Start(door);
    }

    private protected TestPlayer Connect()
    {
        var player = new TestPlayer(Server.Address, Messages);
        players.Add(player);
        return player;
    }

    /// <summary>A new player who has signed in.</summary>
    private protected async Task<TestPlayer> Join()
    {
        TestPlayer player = Connect();
        await player.Register();
        await player.SignIn();
        return player;
    }

    /// <summary>The same player, at a server that was started anew. The session still counts.</summary>
    private protected TestPlayer Return(TestPlayer before)
    {
        TestPlayer player = Connect();
        (player.Id, player.Credential, player.Token, player.DataVersion) = (before.Id, before.Credential, before.Token, before.DataVersion);
        return player;
    }

    /// <summary>Sends calls past all screens. Each must be refused and leave everything as it was.</summary>
    private protected static async Task AreRefused(TestPlayer player, params (string What, Func<Task<object?>> Call)[] calls)
    {
        string before = await All();
        foreach ((string what, Func<Task<object?>> call) in calls)
        {
            Assert.True(await call() is null && player.LastStatus == 400, $"{what} was answered with {player.LastStatus}");
            Assert.True(before == await All(), $"{what} has changed something");
        }

        async Task<string> All() => Convert.ToHexString(BinarySerializer.Serialize(await player.Data()));
    }

    private static async Task<string> Read(TestPlayer player) => await player.Call(Endpoints.GetSuiteUserAPI, null, player.Id) is { } data ? Write(data) : "";

    /// <summary>Without the news, which name the server's address, and without what is told once.</summary>
    private static string Write(UserDataAll data)
    {
        data.userNews = null;
        data.newReleaseConditions = null;
        return Regex.Replace(MessagePackSerializer.ConvertToJson(BinarySerializer.Serialize(data)), """(?<="achievedMissionIds":)\[.*?\]""", "[]");
    }

    private async Task Start(Door? door = null) => Server = await GameServer.StartAsync(new ServerOptions
    {
        DataFolder = DataFolder,
        ContentFolder = ContentFolder,
        Messages = Messages,
        Clock = Clock,
        OldestGame = new Version(1, 0),
        Door = door,
        DrawingsFolder = Drawings,
        Log = line =>
        {
            lock (log) log.Add(line);
        },
    });
}
