/*
 * Builds the SignalR connection that HubLink starts, over a WebSocket opened here so that session,
 * version and application travel as headers of the handshake. Connect only configures; Open runs
 * when the hub is started. If the handshake fails, Open keeps the HTTP status in Refusal, from
 * which HubLink picks the cause it reports.
 */
using System.Net;
using System.Net.WebSockets;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;

namespace Velmo.Multiplay;

/// <summary>Where the service is, and who asks there.</summary>
[LoadedOnDemand]
internal sealed record HubAddress(string Server, string Session, string Version, string Application)
{
    /// <summary>After such a silence the line counts as lost.</summary>
    public TimeSpan Silence { get; init; } = RoomHubCalls.Silence;

    /// <summary>What the server said when it let nobody in.</summary>
    public HttpStatusCode Refusal { get; private set; }

    public HubConnection Connect(string path)
    {
        HubConnection hub = new HubConnectionBuilder().WithUrl($"{Server}{path}", options =>
        {
            options.Transports = HttpTransportType.WebSockets;
            // SignalR can skip negotiation only when WebSockets is the sole transport. The
            // handshake in Open is then the first request, so a refusal shows in its status.
            options.SkipNegotiation = true;
            options.WebSocketFactory = async (context, end) => await Open(context.Uri, end).ConfigureAwait(false);
        }).AddMessagePackProtocol().Build();
        hub.KeepAliveInterval = RoomHubCalls.KeepAlive;
        hub.ServerTimeout = Silence;
        return hub;
    }

    private async Task<WebSocket> Open(Uri address, CancellationToken end)
    {
        var socket = new ClientWebSocket();
        socket.Options.RemoteCertificateValidationCallback = TrustedServer.Accept;
        socket.Options.CollectHttpResponseDetails = true;
        socket.Options.SetRequestHeader(RoomHubCalls.SessionHeader, Session);
        socket.Options.SetRequestHeader(RoomHubCalls.VersionHeader, Version);
        socket.Options.SetRequestHeader(RoomHubCalls.ApplicationHeader, Application);
        try
        {
            await socket.ConnectAsync(address, end).ConfigureAwait(false);
            return socket;
        }
        catch
        {
            // Read before the socket is disposed. Without an HTTP response it matches none of
            // HubLink's named codes and ends as ExceptionOnConnect.
            Refusal = socket.HttpStatusCode;
            socket.Dispose();
            throw;
        }
    }
}
