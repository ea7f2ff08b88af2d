/*
 * Builds a small web application inside the server: a service container of its own with SignalR,
 * the two hubs and what they share, and a request pipeline that leads to them. Requests come in
 * through Answer, and the hubs get boards, clock and names by injection. The GameLines of a hub
 * manage its connections for SignalR and are also what this class counts and closes.
 */
using System.Diagnostics;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>The services behind rooms and chat, and the way of a line to them. Nothing of it is loaded before the first game asks.</summary>
internal sealed class RoomPipeline : IAsyncDisposable
{
    private readonly ServiceProvider services;

    public RoomPipeline(IHostApplicationLifetime lifetime, RoomNames names, TownAccounts town, ServerOptions options)
    {
        var clock = new RoomClock(options.Clock);
        Boards = new RoomBoards(clock);
        Town = new Townspeople(town, clock, options);
        Town.AddVisits();
        if (options.HasTownspeople) Boards.Opened += Town.Watch;

        var parts = new ServiceCollection();
        parts.AddLogging().AddRoutingCore();
        parts.AddSignalR(hubs =>
        {
            hubs.MaximumReceiveMessageSize = RoomLimits.LargestMessage;
            hubs.KeepAliveInterval = RoomHubCalls.KeepAlive;
            hubs.ClientTimeoutInterval = RoomHubCalls.Silence;
            hubs.AddFilter(new RoomGuard(options.Log));
        }).AddMessagePackProtocol();
        parts.AddSingleton(lifetime);
        // Routing needs a DiagnosticListener, which a web host would supply but a bare container
        // does not.
        parts.AddSingleton(new DiagnosticListener("rooms"));
        parts.AddSingleton(clock);
        parts.AddSingleton(names);
        parts.AddSingleton(Boards);
        parts.AddSingleton<ChatBoard>();
        AddLines<RoomHub>(parts, clock, options.MostLines, cause => RoomMessage.Of(frame => frame.Closing(cause)));
        AddLines<ChatHub>(parts, clock, options.MostLines, cause => new RoomMessage(new ChatFrame().Closing(cause).Take()));
        // Everything must be registered by now, and BuildWay needs the finished container.
        services = parts.BuildServiceProvider();
        Answer = BuildWay();
    }

    public RequestDelegate Answer { get; }

    public RoomBoards Boards { get; }

    public Townspeople Town { get; }

    public int Lines => LinesTo<RoomHub>().Count + LinesTo<ChatHub>().Count;

    public async ValueTask DisposeAsync()
    {
        const DisconnectCause cause = DisconnectCause.DisconnectByServerReasonUnknown;
        // The lines are closed while the container still lives, since they and whatever serves
        // them come from it.
        await Task.WhenAll(LinesTo<RoomHub>().Close(cause), LinesTo<ChatHub>().Close(cause));
        await services.DisposeAsync();
    }

    private static void AddLines<THub>(ServiceCollection parts, RoomClock clock, int most, Func<DisconnectCause, RoomMessage> tellEnd)
        where THub : Hub
    {
        var lines = new GameLines<THub>(clock, most, tellEnd);
        parts.AddSingleton(lines);
        // One object under two types: SignalR takes this registration over its default manager,
        // and LinesTo reaches the very lines that SignalR uses.
        parts.AddSingleton<HubLifetimeManager<THub>>(lines);
    }

    private GameLines<THub> LinesTo<THub>()
        where THub : Hub => services.GetRequiredService<GameLines<THub>>();

    private RequestDelegate BuildWay()
    {
        var way = new ApplicationBuilder(services);
        way.Use((context, next) =>
        {
            // The request arrives with the outer server's services; from here on it has to resolve
            // from this container, where the hubs are registered.
            context.RequestServices = services;
            return next(context);
        });
        // Comes before the endpoints, because the hubs accept no other transport and need the
        // upgrade to be in place.
        way.UseWebSockets();
        way.UseRouting();
        way.UseEndpoints(routes =>
        {
            routes.MapHub<RoomHub>($"/{RoomHubCalls.Path}", line => line.Transports = HttpTransportType.WebSockets);
            routes.MapHub<ChatHub>($"/{ChatHubCalls.Path}", line => line.Transports = HttpTransportType.WebSockets);
        });
        return way.Build();
    }
}
