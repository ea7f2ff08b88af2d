using System.Collections.Concurrent;
using System.Net;
using System.Threading.Channels;
using MessagePack;
using Microsoft.AspNetCore.SignalR.Client;

namespace Velmo.Multiplay;

/// <summary>
/// One line to the room service. It works on other threads, sends in the order in which it was asked, and never comes back by itself. Nothing of
/// it is loaded before the first one opens.
/// </summary>
internal sealed class RoomLink(Func<Task<RoomAddress>> find, ServiceClock clock)
{
    private readonly ConcurrentQueue<LineNews> news = new();
    private readonly Channel<Func<HubConnection, Task>> wishes = Channel.CreateUnbounded<Func<HubConnection, Task>>(new() { SingleReader = true });
    private readonly CancellationTokenSource end = new();
    private readonly Moves moves = new();
    private int cause = -1;
    private DisconnectCause toldCause = DisconnectCause.DisconnectByServerReasonUnknown;

    /// <summary>None while the line stands or is being opened.</summary>
    public DisconnectCause? Cause => Volatile.Read(ref cause) is >= 0 and int known ? (DisconnectCause)known : null;

    public void Open(string nickName) => _ = Task.Run(() => Work(nickName));

    public bool TryTake(out LineNews taken) => news.TryDequeue(out taken);

    public void Say(string name, params object?[] values) => Do(hub => hub.SendCoreAsync(name, values));

    /// <param name="hear">Runs on the main thread, in the order of all that arrives.</param>
    public void Ask(string name, Action<short> hear, params object?[] values) => Do(hub =>
    {
        _ = Hear(hub.InvokeCoreAsync<short>(name, values), hear);
        return Task.CompletedTask;
    });

    /// <summary>Makes no garbage here: the rest happens on another thread.</summary>
    public void Move(int view, ReadOnlySpan<byte> values)
    {
        if (moves.Set(view, values)) Do(moves.Send);
    }

    private void Do(Func<HubConnection, Task> wish) => wishes.Writer.TryWrite(wish);

    /// <summary>What was asked before still leaves.</summary>
    public void Close(DisconnectCause why)
    {
        End(why);
        wishes.Writer.TryComplete();
        end.CancelAfter(TimeSpan.FromSeconds(2));
    }

    private async Task Work(string nickName)
    {
        bool isOpen = false;
        RoomAddress? address = null;
        try
        {
            address = await find().ConfigureAwait(false);
            await using HubConnection hub = address.Connect();
            hub.On<byte[]>(RoomHubCalls.Events, Take);
            hub.Closed += error =>
            {
                End(error switch { null => toldCause, TimeoutException => DisconnectCause.ClientTimeout, _ => DisconnectCause.Exception });
                wishes.Writer.TryComplete();
                return Task.CompletedTask;
            };
            await hub.StartAsync(end.Token).ConfigureAwait(false);
            isOpen = true;
            if (await hub.InvokeAsync<short>(RoomHubCalls.Begin, nickName, end.Token).ConfigureAwait(false) != RoomCode.Ok) End(DisconnectCause.MaxCcuReached);
            else await Serve(hub).ConfigureAwait(false);
        }
        catch (Exception) when (Cause is not null)
        {
            // It has ended already, and that was told.
        }
        catch (Exception error)
        {
            LogUtility.LogWarning("The line to the rooms: {0}", error.Message);
            End(isOpen ? DisconnectCause.Exception : address?.Refusal switch
            {
                HttpStatusCode.Unauthorized or HttpStatusCode.Forbidden => DisconnectCause.InvalidAuthentication,
                HttpStatusCode.ServiceUnavailable => DisconnectCause.MaxCcuReached,
                _ => DisconnectCause.ExceptionOnConnect,
            });
        }
    }

    private async Task Serve(HubConnection hub)
    {
        Task learning = clock.Learn(hub, end.Token);
        await foreach (Func<HubConnection, Task> wish in wishes.Reader.ReadAllAsync(end.Token).ConfigureAwait(false)) await wish(hub).ConfigureAwait(false);
        await end.CancelAsync().ConfigureAwait(false);
        await learning.ConfigureAwait(ConfigureAwaitOptions.SuppressThrowing);
        await hub.StopAsync(CancellationToken.None).ConfigureAwait(false);
    }

    private async Task Hear(Task<short> answer, Action<short> hear)
    {
        short code;
        try
        {
            code = await answer.ConfigureAwait(false);
        }
        catch (Exception error)
        {
            if (Cause is not null) return;
            LogUtility.LogWarning("The room service did not answer: {0}", error.Message);
            code = RoomCode.Refused;
        }

        news.Enqueue(new LineNews(null, () => hear(code)));
    }

    /// <summary>Why the line ends counts even while the game takes in nothing else.</summary>
    private void Take(byte[] events)
    {
        var reader = new MessagePackReader(events);
        if (reader.ReadByte() == (byte)RoomEvent.Closing) toldCause = (DisconnectCause)reader.ReadInt32();
        else news.Enqueue(new LineNews(events));
    }

    private void End(DisconnectCause why) => Interlocked.CompareExchange(ref cause, (int)why, -1);
}
