using System.Diagnostics;
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;
using Velmo.Multiplay;
using Velmo.Server.Tests;

namespace Velmo.Server.Bench;

/// <summary>A game in a room that walks, or tells each second how its live goes, and measures how long both take.</summary>
internal sealed class BenchGame : IRoomListener, IRoomDesk, IAsyncDisposable
{
    private readonly HubConnection hub;
    private readonly RoomMirror mirror;
    private readonly NetworkStream place = new();
    private TaskCompletionSource echo = new();

    private BenchGame(string server, string token)
    {
        mirror = new RoomMirror(this, this);
        hub = new HubConnectionBuilder().WithUrl($"{server}{RoomHubCalls.Path}", line =>
        {
            line.Transports = HttpTransportType.WebSockets;
            line.SkipNegotiation = true;
            line.Headers[RoomHubCalls.SessionHeader] = token;
        }).AddMessagePackProtocol().Build();
        hub.KeepAliveInterval = RoomHubCalls.KeepAlive;
        hub.On<byte[]>(RoomHubCalls.Events, frame =>
        {
            for (int next = 0; next < frame.Length;) next = mirror.Apply(frame, next);
        });
    }

    /// <summary>Milliseconds from one game to another.</summary>
    public List<double> Moves { get; } = [];

    /// <summary>Milliseconds through the room and back.</summary>
    public List<double> Calls { get; } = [];

    public static async Task<BenchGame> Enter(string server, MessageSettings messages, string room, int size, bool opens, string lobby = "L")
    {
        using var player = new TestPlayer(server, messages);
        await player.Register();
        await player.SignIn();
        var game = new BenchGame(server, player.Token!);
        await game.hub.StartAsync();
        await game.hub.InvokeAsync<short>(RoomHubCalls.Begin, "Walker");
        byte[] own = RoomValues.ToBytes(new PropertyTable { ["POS"] = -1, ["S_H_IDS"] = new[] { 2, 3 }, ["IMG"] = "original" });
        short code = opens
            ? await game.hub.InvokeAsync<short>(RoomHubCalls.Create, room, lobby, new RoomOptions { MaxPlayers = size }.ToBytes(), own)
            : await game.hub.InvokeAsync<short>(RoomHubCalls.Join, room, false, own);
        if (code != RoomCode.Ok) throw new InvalidOperationException($"The room answers with {code}");
        while (game.mirror.Room is null) await Task.Delay(1);
        return game;
    }

    /// <summary>As a game does it: a place ten times a second, a call each second.</summary>
    public async Task Play(bool walks, CancellationToken end)
    {
        int view = (mirror.Me.ActorNumber * 1000) + 1;
        if (walks) await hub.SendAsync(RoomHubCalls.MakeObject, view, "Walker", Place(), end);
        for (int step = 0; !end.IsCancellationRequested; step++)
        {
            if (walks) await hub.SendAsync(RoomHubCalls.Move, view, Place(), end);
            if (step % 10 == 0) await Call();
            await Task.Delay(100, CancellationToken.None);
        }
    }

    /// <summary>Ends when the call has come back through the room.</summary>
    public async Task CallAndHear()
    {
        echo = new TaskCompletionSource();
        await Call();
        await echo.Task;
    }

    public void OnCall(RoomPlayer sender, int sentAt, string name, CallArguments arguments)
    {
        if (!sender.IsLocal || !arguments.Take(out string _) || !arguments.Take(out long sent)) return;
        Calls.Add(Stopwatch.GetElapsedTime(sent).TotalMilliseconds);
        echo.TrySetResult();
    }

    public void OnMove(RoomPlayer owner, int sentAt, int view, NetworkStream values)
    {
        double sent = values.ReadSingle(), now = Now;
        if (now >= sent) Moves.Add(now - sent);
    }

    public void SetRoom(PropertyTable changes)
    {
    }

    public void ChangeSetting(RoomSetting setting, int value)
    {
    }

    public void SetPlayer(PropertyTable changes)
    {
    }

    public ValueTask DisposeAsync() => hub.DisposeAsync();

    /// <summary>Small enough to be told in a place.</summary>
    private static float Now => (float)(Stopwatch.GetElapsedTime(0).TotalMilliseconds % 100_000);

    private Task Call() =>
        hub.SendAsync(RoomHubCalls.Call, (byte)CallTarget.All, RemoteCallNames.RoomChat, RoomValues.ToBytes("", Stopwatch.GetTimestamp()));

    private byte[] Place()
    {
        place.BeginWriting();
        place.Write(Now);
        place.Write(new System.Numerics.Vector3(1, 2, 3));
        place.Write(System.Numerics.Quaternion.Identity);
        return place.Written.ToArray();
    }
}
