using System.Net;
using Kt;
using Velmo.Server.Rooms;

namespace Velmo.Server;

/// <summary>The game's server, for this machine alone unless it has a door. Runs inside the game or by itself, and does nothing while nobody asks.</summary>
public sealed class GameServer : IAsyncDisposable
{
    private const int LargestBody = 1024 * 1024;
    private const string GuestName = "Pebble";

    private readonly WebApplication app;
    private readonly PlayerDatabase database;
    private readonly PlayerMemory memory;
    private readonly Task<GameContent> content;
    private readonly TimeProvider clock;
    private readonly List<long> guests = [];

    private GameServer(
        WebApplication app, PlayerDatabase database, PlayerMemory memory, Task<GameContent> content, RoomService rooms, Door? door, TimeProvider clock, FaultSwitches faults)
    {
        this.app = app;
        this.database = database;
        this.memory = memory;
        this.content = content;
        Rooms = rooms;
        this.clock = clock;
        Faults = faults;
        var own = new Uri(app.Urls.First());
        Address = door is null ? own.ToString() : $"https://{door.Host}:{own.Port}/";
        Invitation = door?.InvitationTo(own.Port);
    }

    /// <summary>Such as "http://127.0.0.1:40123/"; <see cref="ServerSettings.At"/> has the addresses below it.</summary>
    public string Address { get; }

    /// <summary>What friends need to come here; none when only this machine does.</summary>
    public string? Invitation { get; }

    public FaultSwitches Faults { get; }

    /// <summary>Players who are at play, and in memory.</summary>
    internal int Players => memory.Count;

    /// <inheritdoc cref="Townspeople.AreBusy"/>
    public bool IsTownBusy => Rooms.IsTownBusy;

    internal RoomService Rooms { get; }

    /// <exception cref="InvalidDataException">There is no content to hand out, or it contradicts itself.</exception>
    /// <exception cref="IOException">Another program uses the port.</exception>
    public static async Task<GameServer> StartAsync(ServerOptions options)
    {
        AESCrypt crypt = options.Messages.CreateCrypt();
        Task<GameContent> content = OpenContent(options, crypt);
        if (options.ContentIsMade.IsCompleted) await content;
        var database = new PlayerDatabase(options.DataFolder);
        var faults = new FaultSwitches(Path.Join(options.DataFolder, "faults.txt"), options.Log);
        try
        {
            WebApplication app = Build(options);
            new CallLog(options.Log).Use(app);
            UseSingleSlashes(app);
            app.UseRouting();
            new FaultInjector(faults, crypt).Use(app);
            AssetRoutes.Map(app, content);
            Pages.Map(app, content);
            if (options.DrawingsFolder is { } drawings) DrawingRoutes.Map(app, drawings);
            var town = new TownAccounts(database, () => content.Result, options.Clock);
            var sessions = new Sessions(database);
            var rooms = new RoomService(sessions.Find, NamesOf(database, content), town, options);
            rooms.Map(app);
            var memory = new PlayerMemory(options.Clock);
            new ApiRoutes(database, sessions, memory, content, rooms, options, crypt).Map(app);
            await app.StartAsync();
            return new GameServer(app, database, memory, content, rooms, options.Door, options.Clock, faults);
        }
        catch
        {
            database.Dispose();
            throw;
        }
    }

    /// <summary>Makes a player who begins as a page tells, and who goes with this server. No call from outside can ask for one.</summary>
    /// <returns>What signs the player in.</returns>
    /// <exception cref="ArgumentException">There is no such page.</exception>
    public (long Id, string Credential) AddGuest(string page)
    {
        GameContent made = content.Result;
        PlayerPage start = PlayerPage.Find(page);
        return database.Transact(ledger =>
        {
            (long id, string credential) = PlayerAccounts.Add(ledger);
            guests.Add(id);
            var registration = new UserRegistration { userId = id, signature = "", registeredAt = (ulong)clock.GetUtcNow().ToUnixTimeMilliseconds() };
            var player = new Player(id, start.Create(made.Tables, registration));
            if (player.Gamedata.name is null or "") player.Gamedata.name = GuestName;
            new Progress(player, made.Lookup, (long)registration.registeredAt).Begin();
            player.Save(ledger);
            return (id, credential);
        });
    }

    public async ValueTask DisposeAsync()
    {
        await Rooms.DisposeAsync();
        await app.DisposeAsync();
        memory.Dispose();
        database.Transact(ledger =>
        {
            foreach (long guest in guests) PlayerAccounts.Remove(ledger, guest);
            return guests.Count;
        });
        database.Dispose();
    }

    private static RoomNames NamesOf(PlayerDatabase database, Task<GameContent> content) => new(
        name => Profiles.IsName(content.Result.Lookup, name),
        player => database.Transact(ledger => Player.Look(ledger, player, nameof(UserDataAll.user)).user?.userGamedata?.name ?? ""));

    private static async Task<GameContent> OpenContent(ServerOptions options, AESCrypt crypt)
    {
        await options.ContentIsMade;
        return new GameContent(options.ContentFolder, crypt);
    }

    private static WebApplication Build(ServerOptions options)
    {
        // Neither settings files nor variables of the machine change what this server does.
        WebApplicationBuilder builder = WebApplication.CreateEmptyBuilder(new WebApplicationOptions());

        // No call waits for another one on the same line, so whichever thread has read one may answer it.
        builder.WebHost.UseSockets(static sockets => sockets.UnsafePreferInlineScheduling = true).UseKestrelCore().ConfigureKestrel(kestrel =>
        {
            if (options.Door is { } door) kestrel.ListenAnyIP(options.Port, listen => listen.UseHttps(door.Certificate));
            else kestrel.Listen(IPAddress.Loopback, options.Port);
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LargestBody;

            // A game that stands still for a while reads nothing. Its download goes on afterwards.
            kestrel.Limits.MinResponseDataRate = null;
        });
        builder.Services.AddRoutingCore();
        builder.Services.AddSingleton<IHostLifetime, NoLifetime>();
        return builder.Build();
    }

    /// <summary>One call's path begins with a slash where the address has one already.</summary>
    private static void UseSingleSlashes(WebApplication app) => app.Use((context, next) =>
    {
        if (context.Request.Path.Value is { } path && path.Contains("//")) context.Request.Path = path.Replace("//", "/");
        return next(context);
    });

    /// <summary>The program decides when it ends, not the server inside it.</summary>
    private sealed class NoLifetime : IHostLifetime
    {
        public Task WaitForStartAsync(CancellationToken cancellationToken) => Task.CompletedTask;

        public Task StopAsync(CancellationToken cancellationToken) => Task.CompletedTask;
    }
}
