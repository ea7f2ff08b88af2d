using System.Globalization;
using System.Security.Claims;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>
/// Everything that players share while they play. It is made when the first game asks for it: until then a server knows its address and no more.
/// </summary>
internal sealed class RoomService(Func<string, long?> findPlayer, RoomNames names, TownAccounts town, ServerOptions options) : IAsyncDisposable
{
    private readonly Lock first = new();
    private RoomPipeline? pipeline;
    private bool hasEnded;

    /// <summary>What parties play.</summary>
    public PartyBoard Parties { get; } = new();

    /// <inheritdoc cref="Townspeople.AreBusy"/>
    public bool IsTownBusy => pipeline?.Town.AreBusy ?? false;

    public void Map(IEndpointRouteBuilder routes)
    {
        routes.Map($"/{RoomHubCalls.Path}", Answer);
        routes.Map($"/{ChatHubCalls.Path}", Answer);
    }

    /// <summary>Games that are on a line to rooms or chat.</summary>
    public int Lines => pipeline?.Lines ?? 0;

    /// <returns>None when nobody is in a room of this name.</returns>
    public Room? Find(string name) => pipeline?.Boards.Find(name);

    public ValueTask DisposeAsync()
    {
        lock (first)
        {
            if (hasEnded) return ValueTask.CompletedTask;
            hasEnded = true;
            return pipeline?.DisposeAsync() ?? ValueTask.CompletedTask;
        }
    }

    private Task Answer(HttpContext context)
    {
        if ((string?)context.Request.Headers[RoomHubCalls.SessionHeader] is not { Length: > 0 } token || findPlayer(token) is not { } player)
        {
            context.Response.StatusCode = StatusCodes.Status401Unauthorized;
            return Task.CompletedTask;
        }

        lock (first)
        {
            if (!hasEnded) pipeline ??= new RoomPipeline(context.RequestServices.GetRequiredService<IHostApplicationLifetime>(), names, town, options);
        }

        if (hasEnded)
        {
            // As if there were no server any more: soon there is none.
            context.Abort();
            return Task.CompletedTask;
        }

        string id = player.ToString(CultureInfo.InvariantCulture);
        context.User = new ClaimsPrincipal(new ClaimsIdentity([new Claim(ClaimTypes.NameIdentifier, id)], "session"));
        context.SetEndpoint(null);
        return pipeline!.Answer(context);
    }
}
