using System.Collections.Concurrent;
using Microsoft.AspNetCore.SignalR;
using Microsoft.Extensions.Logging.Abstractions;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>All lines to one hub. Whoever has one writes to it directly: one message, put into its form once, goes to everybody.</summary>
/// <param name="tellEnd">What a game hears before its line ends.</param>
internal sealed class GameLines<THub>(RoomClock clock, int most, Func<DisconnectCause, RoomMessage> tellEnd)
    : DefaultHubLifetimeManager<THub>(NullLogger<DefaultHubLifetimeManager<THub>>.Instance)
    where THub : Hub
{
    private readonly ConcurrentDictionary<string, GameLine> lines = [];

    /// <summary>By player: whoever loses the line for flooding it cannot go on with a new one.</summary>
    private readonly ConcurrentDictionary<string, RoomManners> manners = [];

    public int Count => lines.Count;

    /// <summary>Whoever asks has a line already.</summary>
    public bool IsFull => lines.Count > most;

    public override Task OnConnectedAsync(HubConnectionContext connection)
    {
        RoomManners own = manners.GetOrAdd(connection.UserIdentifier!, _ => new RoomManners(clock.Time));
        var line = new GameLine(connection, own, clock, tellEnd);
        connection.Items[typeof(GameLine)] = line;
        lines[connection.ConnectionId] = line;
        return base.OnConnectedAsync(connection);
    }

    public override Task OnDisconnectedAsync(HubConnectionContext connection)
    {
        lines.TryRemove(connection.ConnectionId, out _);
        clock.After(RoomManners.Forgotten, () => Forget(connection.UserIdentifier!));
        return base.OnDisconnectedAsync(connection);
    }

    /// <summary>Tells everybody why, and waits a moment for them to hang up.</summary>
    public async Task Close(DisconnectCause cause)
    {
        const int patience = 150, glance = 20;
        foreach (GameLine line in lines.Values) line.Close(cause);
        for (int i = 0; i < patience && !lines.IsEmpty; i++) await Task.Delay(glance);
    }

    private void Forget(string userId)
    {
        if (lines.Values.All(line => line.UserId != userId)) manners.TryRemove(userId, out _);
    }
}
