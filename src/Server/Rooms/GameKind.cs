/*
 * Reads application and version from the request headers of a connection and makes them a key that
 * compares by value, so equal pairs share chat channels.
 */
using Microsoft.AspNetCore.SignalR;
using Velmo.Multiplay;

namespace Velmo.Server.Rooms;

/// <summary>Games of different versions or applications neither find nor hear each other.</summary>
internal readonly record struct GameKind(string Application, string Version)
{
    public static GameKind Of(HubCallerContext context)
    {
        IHeaderDictionary headers = context.GetHttpContext()!.Request.Headers;
        return new GameKind(Short(headers[RoomHubCalls.ApplicationHeader]), Short(headers[RoomHubCalls.VersionHeader]));
    }

    /// <summary>
    /// A missing header becomes empty text, and a long one is cut.
    /// </summary>
    private static string Short(string? text) => text is { Length: > RoomLimits.LongestName } ? text[..RoomLimits.LongestName] : text ?? "";
}
