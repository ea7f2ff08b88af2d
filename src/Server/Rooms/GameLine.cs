using Microsoft.AspNetCore.SignalR;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>One game's line, and where the game is.</summary>
internal sealed class GameLine(HubConnectionContext connection, RoomManners manners, RoomClock clock, Func<DisconnectCause, RoomMessage> tellEnd) : IRoomLine
{
    /// <summary>Whoever lets more pile up than this does not read.</summary>
    private const int MostWaiting = 256 * 1024;

    /// <summary>For a game that stays on the line when it has been told to go.</summary>
    private const int Patience = 5000;

    private int waiting;

    public bool IsFree => Volatile.Read(ref waiting) == 0;

    public string UserId => connection.UserIdentifier!;

    /// <summary>Those among whom this game looks for rooms.</summary>
    public RoomBoard Board { get; set; } = null!;

    public string NickName { get; set; } = "";

    public Room? Room { get; set; }

    /// <summary>What this game has looked for in vain, and when.</summary>
    public (string Lobby, int MaxPlayers, LobbyFilter Filter, int At)? Missed { get; set; }

    public Dictionary<string, ChatChannel> Channels { get; } = new(StringComparer.Ordinal);

    public RoomManners Manners => manners;

    public static GameLine Of(HubCallerContext context) => (GameLine)context.Items[typeof(GameLine)]!;

    public void Send(RoomMessage message)
    {
        ValueTask sending = connection.WriteAsync(message.OnLine);
        if (sending.IsCompletedSuccessfully) return;
        if (Interlocked.Add(ref waiting, message.Events.Length) > MostWaiting) connection.Abort();
        _ = Finish(sending, message.Events.Length);
    }

    /// <summary>The game hangs up when it has heard why: a line that ends on this side may be gone before its last word is read.</summary>
    public void Close(DisconnectCause cause)
    {
        Send(tellEnd(cause));
        clock.After(Patience, connection.Abort);
    }

    private async Task Finish(ValueTask sending, int length)
    {
        try
        {
            await sending;
        }
        catch (Exception error) when (error is OperationCanceledException or IOException or InvalidOperationException)
        {
            // The line has ended, which its own end tells.
        }

        Interlocked.Add(ref waiting, -length);
    }
}
