/*
 * Connects a test to the room hub over SignalR and lets it wait for what arrives. Frames and the
 * end of the line come in through Take, which runs the subclass's Read or notes the end, and then
 * wakes the waiters whose condition has come true. Heard is both the record and the lock under
 * which news is taken and conditions are tested.
 */
using Microsoft.AspNetCore.Http.Connections;
using Microsoft.AspNetCore.SignalR.Client;
using Microsoft.Extensions.DependencyInjection;
using Velmo.Multiplay;

namespace Velmo.Server.Tests.Rooms;

/// <summary>A game on a line, which writes down what it hears.</summary>
internal abstract class TestLine : IAsyncDisposable
{
    private readonly HubConnection hub;
    private readonly List<(Func<bool> Condition, TaskCompletionSource Done)> waiting = [];

    protected TestLine(string address, string token, string version = "1")
    {
        hub = new HubConnectionBuilder()
            .WithUrl(address, line =>
            {
                line.Transports = HttpTransportType.WebSockets;
                // Only WebSockets can connect without negotiation, so this depends on the
                // transport chosen above.
                line.SkipNegotiation = true;
                line.Headers[RoomHubCalls.SessionHeader] = token;
                line.Headers[RoomHubCalls.VersionHeader] = version;
            })
            .AddMessagePackProtocol()
            .Build();
        hub.KeepAliveInterval = RoomHubCalls.KeepAlive;
        hub.On<byte[]>(RoomHubCalls.Events, frame => Take(() => Read(frame)));
        hub.Closed += error =>
        {
            Take(() => Heard.Add($"line ended{(error is null ? "" : " badly")}"));
            return Task.CompletedTask;
        };
    }

    public List<string> Heard { get; } = [];

    public Task Open() => hub.StartAsync();

    public Task<short> Ask(string call, params object[] arguments) => hub.InvokeCoreAsync<short>(call, arguments);

    public Task<int> AskNumber(string call) => hub.InvokeAsync<int>(call);

    public Task Send(string call, params object[] arguments) => hub.SendCoreAsync(call, arguments);

    public Task Hear(string what) => Until(() => Heard.Contains(what));

    /// <summary>All since the last time somebody asked.</summary>
    public string TakeHeard()
    {
        lock (Heard)
        {
            string all = string.Join(", ", Heard);
            Heard.Clear();
            return all;
        }
    }

    /// <summary>What the game sees does not change while it is looked at.</summary>
    public bool Is(Func<bool> condition)
    {
        lock (Heard) return condition();
    }

    /// <summary>
    /// Tests the condition and queues it under one lock, so no news slips in between. It is tried
    /// again only when Take brings news, and after three minutes the task fails with a
    /// TimeoutException.
    /// </summary>
    public Task Until(Func<bool> condition)
    {
        lock (Heard)
        {
            if (condition()) return Task.CompletedTask;
            // Take completes this while it holds the lock; without the option the waiting test
            // could run on inside that lock.
            var done = new TaskCompletionSource(TaskCreationOptions.RunContinuationsAsynchronously);
            waiting.Add((condition, done));
            return done.Task.WaitAsync(TimeSpan.FromMinutes(3));
        }
    }

    public ValueTask DisposeAsync() => hub.DisposeAsync();

    protected abstract void Read(byte[] frame);

    protected void HangUp(DisconnectCause why)
    {
        Heard.Add($"closing {why}");
        // Not awaited, because Read runs under the lock that the Closed handler needs to report
        // the end.
        _ = hub.StopAsync();
    }

    private void Take(Action news)
    {
        lock (Heard)
        {
            news();
            // Goes through a copy, since the loop removes from the list.
            foreach ((Func<bool> condition, TaskCompletionSource done) in waiting.ToArray())
            {
                if (!condition()) continue;
                waiting.RemoveAll(waiter => waiter.Done == done);
                done.SetResult();
            }
        }
    }
}
