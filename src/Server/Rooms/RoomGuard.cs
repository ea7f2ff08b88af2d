/*
 * Runs ahead of each hub call: the weight of its arguments is charged to the player's RoomManners,
 * which the line carries, and only then does the method itself run. Errors from unreadable or
 * senseless arguments are logged once per method and reach the caller as a HubException; other
 * errors pass through.
 */
using MessagePack;
using Microsoft.AspNetCore.SignalR;

namespace Velmo.Server.Rooms;

/// <summary>Stands before every call of a game: too many end the line, and what makes no sense is dropped with one line in the log.</summary>
internal sealed class RoomGuard(Action<string> log) : IHubFilter
{
    public async ValueTask<object?> InvokeMethodAsync(HubInvocationContext call, Func<HubInvocationContext, ValueTask<object?>> next)
    {
        var line = GameLine.Of(call.Context);
        if (!line.Manners.Allow(LengthOf(call.HubMethodArguments)))
        {
            if (line.Manners.IsNew("")) log($"rooms: player {line.UserId} floods the line and loses it");
            call.Context.Abort();
            throw new HubException("Too much");
        }

        try
        {
            return await next(call);
        }
        catch (Exception error) when (error is MessagePackSerializationException or EndOfStreamException or ArgumentException)
        {
            if (line.Manners.IsNew(call.HubMethodName)) log($"rooms: player {line.UserId} sends {call.HubMethodName} without sense: {CallLog.Plain(error.Message)}");
            throw new HubException("This makes no sense");
        }
    }

    private static int LengthOf(IReadOnlyList<object?> arguments)
    {
        int length = 0;
        // Only byte arrays and strings weigh by their length, the rest 4 each: a Move with a view
        // and 100 bytes comes to 104.
        foreach (object? argument in arguments) length += argument switch { byte[] bytes => bytes.Length, string text => text.Length, _ => 4 };
        return length;
    }
}
