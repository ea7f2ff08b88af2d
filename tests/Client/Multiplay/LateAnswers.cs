using Velmo.Multiplay;

namespace Velmo.Client.Tests;

/// <summary>A line on which what happens overtakes the answers, and the one to a question for rooms comes when nobody listens any more.</summary>
internal sealed class LateAnswers(IServiceLink line) : IServiceLink
{
    public DisconnectCause? Cause => line.Cause;

    public void Open() => line.Open();

    public bool TryTake(out LineNews taken) => line.TryTake(out taken);

    public void Say(string name, params object?[] values) => line.Say(name, values);

    public void Ask(string name, Action<short> hear, params object?[] values) => line.Ask(name, name == RoomHubCalls.List ? static _ => { } : hear, values);

    public void Move(int view, ReadOnlySpan<byte> values) => line.Move(view, values);

    public void Close(DisconnectCause why) => line.Close(why);
}
