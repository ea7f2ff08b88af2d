using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;
using Velmo.Multiplay;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>
/// Does in a room whatever a game should not, as fast as it can: floods, huge tables, bytes without a meaning, the work of the master. Each time the
/// line ends it comes back at once.
/// </summary>
internal sealed class RudeGame(string server, string token, string room)
{
    private const int HugeTable = 5 * 1024 * 1024, Flood = 5000;

    /// <summary>How often the service has shown it the door.</summary>
    public int Dismissals { get; private set; }

    public static async Task<RudeGame> Invite(string server, MessageSettings messages, string room)
    {
        using var player = new TestPlayer(server, messages);
        await player.Register();
        await player.SignIn();
        return new RudeGame(server, player.Token!, room);
    }

    public async Task Play(CancellationToken end)
    {
        for (int turn = 0; !end.IsCancellationRequested; turn++)
        {
            await using HubConnection hub = new HubConnectionBuilder().WithUrl($"{server}{RoomHubCalls.Path}", line =>
            {
                line.Transports = HttpTransportType.WebSockets;
                line.SkipNegotiation = true;
                line.Headers[RoomHubCalls.SessionHeader] = token;
            }).AddMessagePackProtocol().Build();
            try
            {
                await hub.StartAsync(end);
                await hub.InvokeAsync<short>(RoomHubCalls.Begin, "Walker", end);
                await hub.InvokeAsync<short>(RoomHubCalls.Join, room, false, RoomValues.ToBytes(new PropertyTable()), end);
                await (turn % 2 == 0 ? Shout(hub, end) : hub.SendAsync(RoomHubCalls.SetPlayer, new byte[HugeTable], end));
                await hub.InvokeAsync<int>(RoomHubCalls.Now, end);
            }
            catch (Exception) when (!end.IsCancellationRequested)
            {
                Dismissals++;
            }
            catch (Exception)
            {
                // The evening is over.
            }
        }
    }

    private static async Task Shout(HubConnection hub, CancellationToken end)
    {
        for (int i = 0; i < Flood; i++)
        {
            await ((i % 4) switch
            {
                0 => hub.SendAsync(RoomHubCalls.Call, (byte)CallTarget.All, RemoteCallNames.Stamp, RoomValues.ToBytes(i), end),
                1 => hub.SendAsync(RoomHubCalls.SetRoom, RoomValues.ToBytes(new PropertyTable { ["STEP"] = i }), end),
                2 => hub.SendAsync(RoomHubCalls.CloseConnection, 1, end),
                _ => hub.SendAsync(RoomHubCalls.Call, (byte)CallTarget.All, RemoteCallNames.MultiLivePlayerLiveInfo, new byte[27], end),
            });
        }
    }
}
