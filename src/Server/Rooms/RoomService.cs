using System.Diagnostics;
using System.Globalization;
using System.Security.Claims;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>
/// Everything that players share while they play. It is made when the first game asks for it: until then a server knows its address and no more.
/// </summary>
internal sealed class RoomService(Func<string, long?> findPlayer, RoomNames names, TownAccounts town, ServerOptions options) : IAsyncDisposable
{
    private readonly Lock first = new();
    private ServiceProvider? services;
    private RequestDelegate? answer;
    private volatile bool hasEnded;

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.Map($"/{RoomHubCalls.Path}", Answer);
        routes.Map($"/{ChatHubCalls.Path}", Answer);
    }

    /// <returns>None when nobody is in a room of this name.</returns>
    public Room? Find(string name) => services?.GetRequiredService<RoomBoards>().Find(name);

    public async ValueTask DisposeAsync()
    {
        hasEnded = true;
        if (Interlocked.Exchange(ref services, null) is not { } ending) return;
        await Task.WhenAll(
            ending.GetRequiredService<GameLines<RoomHub>>().Close(DisconnectCause.DisconnectByServerReasonUnknown),
            ending.GetRequiredService<GameLines<ChatHub>>().Close(DisconnectCause.DisconnectByServerReasonUnknown));
        await ending.DisposeAsync();
    }

    private Task Answer(HttpContext context)
    {
        if (hasEnded)
        {
            // As if there were no server any more: soon there is none.
            context.Abort();
            return Task.CompletedTask;
        }

        if ((string?)context.Request.Headers[RoomHubCalls.SessionHeader] is not { Length: > 0 } token || findPlayer(token) is not { } player)
        {
            context.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return Task.CompletedTask;
        }

        string id = player.ToString(CultureInfo.InvariantCulture);
        context.User = new ClaimsPrincipal(new ClaimsIdentity([new Claim(ClaimTypes.NameIdentifier, id)], "session"));
        lock (first) answer ??= Begin(context.RequestServices.GetRequiredService<IHostApplicationLifetime>());
        context.SetEndpoint(null);
        return answer(context);
    }

    private RequestDelegate Begin(IHostApplicationLifetime lifetime)
    {
        var clock = new RoomClock(options.Clock);
        var boards = new RoomBoards(clock);
        var people = new Townspeople(town, clock, options);
        people.AddVisits();
        if (options.HasTownspeople) boards.Opened += people.Watch;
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
        parts.AddSingleton(new DiagnosticListener("rooms"));
        parts.AddSingleton(clock);
        parts.AddSingleton(names);
        parts.AddSingleton(boards);
        parts.AddSingleton<ChatBoard>();
        AddLines<RoomHub>(parts, clock, cause => RoomMessage.Of(frame => frame.Closing(cause)));
        AddLines<ChatHub>(parts, clock, cause => new RoomMessage(new ChatFrame().Closing(cause).Take()));
        services = parts.BuildServiceProvider();

        var pipeline = new ApplicationBuilder(services);
        pipeline.Use((context, next) =>
        {
            context.RequestServices = services;
            return next(context);
        });
        pipeline.UseWebSockets();
        pipeline.UseRouting();
        pipeline.UseEndpoints(routes =>
        {
            routes.MapHub<RoomHub>($"/{RoomHubCalls.Path}", line => line.Transports = HttpTransportType.WebSockets);
            routes.MapHub<ChatHub>($"/{ChatHubCalls.Path}", line => line.Transports = HttpTransportType.WebSockets);
        });
        return pipeline.Build();
    }

    private static void AddLines<THub>(ServiceCollection parts, RoomClock clock, Func<DisconnectCause, RoomMessage> tellEnd)
        where THub : Hub
    {
        var lines = new GameLines<THub>(clock, tellEnd);
        parts.AddSingleton(lines);
        parts.AddSingleton<HubLifetimeManager<THub>>(lines);
    }
}
