using System.Collections.Concurrent;
using System.Net;
using System.Threading.Channels;
using Microsoft.AspNetCore.SignalR.Client;

namespace Velmo.Multiplay;

/// <summary>
/// A line that works on other threads, sends in the order in which it was asked, and never comes back by itself. Whoever makes the first one loads
/// all that it stands on, which takes a while.
/// </summary>
/// <param name="readClosing">Why the service ends the line, if a frame says so.</param>
/// <param name="greeting">What the service wants to know first.</param>
[LoadedOnDemand]
internal sealed class HubLink(
    Func<Task<HubAddress>> find, string path, Func<byte[], DisconnectCause?> readClosing, ServiceClock? clock, params object?[] greeting) : IServiceLink
{
    private readonly ConcurrentQueue<LineNews> news = new();
    private readonly Channel<LineWish> wishes = Channel.CreateUnbounded<LineWish>(new() { SingleReader = true });
    private readonly CancellationTokenSource end = new();
    private readonly Moves moves = new();
    private int cause = -1;

    public DisconnectCause? Cause => Volatile.Read(ref cause) is >= 0 and int known ? (DisconnectCause)known : null;

    public void Open() => _ = Task.Run(Work);

    public bool TryTake(out LineNews taken) => news.TryDequeue(out taken);

    public void Say(string name, params object?[] values) => Do(hub => hub.SendCoreAsync(name, values));

    public void Ask(string name, Action<short> hear, params object?[] values) => Do(hub =>
    {
        _ = Hear(hub.InvokeCoreAsync<short>(name, values), hear);
        return Task.CompletedTask;
    });

    public void Move(int view, ReadOnlySpan<byte> values)
    {
        if (moves.Set(view, values)) Do(moves.Send);
    }

    public void Close(DisconnectCause why)
    {
        End(why);
        end.CancelAfter(RoomHubCalls.Silence);
    }

    private void Do(LineWish wish) => wishes.Writer.TryWrite(wish);

    private async Task Work()
    {
        HubAddress? address = null;
        bool isOpen = false;
        try
        {
            address = await find().ConfigureAwait(false);
            await using HubConnection hub = address.Connect(path);
            hub.On<byte[]>(RoomHubCalls.Events, Take);
            hub.Closed += error =>
            {
                End(error is TimeoutException ? DisconnectCause.ClientTimeout : DisconnectCause.Exception);
                return Task.CompletedTask;
            };
            await hub.StartAsync(end.Token).ConfigureAwait(false);
            isOpen = true;
            if (await hub.InvokeCoreAsync<short>(RoomHubCalls.Begin, greeting, end.Token).ConfigureAwait(false) != RoomCode.Ok) End(DisconnectCause.MaxCcuReached);
            Task learning = clock?.Learn(hub, end.Token) ?? Task.CompletedTask;
            await foreach (LineWish wish in wishes.Reader.ReadAllAsync(end.Token).ConfigureAwait(false)) await wish(hub).ConfigureAwait(false);
            await end.CancelAsync().ConfigureAwait(false);
            await learning.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        }
        catch (Exception error)
        {
            if (Cause is null) LogUtility.LogWarning("The line to {0}: {1}", path, error.Message);
            if (!isOpen) End(address?.Refusal switch
            {
                HttpStatusCode.Unauthorized or HttpStatusCode.Forbidden => DisconnectCause.InvalidAuthentication,
                HttpStatusCode.ServiceUnavailable => DisconnectCause.MaxCcuReached,
                _ => DisconnectCause.ExceptionOnConnect,
            });
        }
    }

    private async Task Hear(Task<short> answer, Action<short> hear)
    {
        short code = RoomCode.Refused;
        try
        {
            code = await answer.ConfigureAwait(false);
        }
        catch (Exception error)
        {
            if (Cause is null) LogUtility.LogWarning("The service did not answer: {0}", error.Message);
        }

        news.Enqueue(new LineNews(null, () => hear(code)));
    }

    /// <summary>Told why the line ends, the game hangs up at once, even while it takes in nothing else.</summary>
    private void Take(byte[] events)
    {
        if (readClosing(events) is { } why) End(why);
        else news.Enqueue(new LineNews(events));
    }

    /// <summary>The first reason counts. What was asked before still leaves.</summary>
    private void End(DisconnectCause why)
    {
        Interlocked.CompareExchange(ref cause, (int)why, -1);
        wishes.Writer.TryComplete();
    }
}
