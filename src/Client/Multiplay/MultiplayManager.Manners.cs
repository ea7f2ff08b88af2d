namespace Velmo.Multiplay;

public sealed partial class MultiplayManager
{
    private readonly HashSet<(int Actor, string What)> complaints = [];

    /// <summary>Somebody has sent what makes no sense. It is dropped, and logged once for each sender and kind.</summary>
    public void Complain(RoomPlayer sender, string what)
    {
        if (complaints.Add((sender.ActorNumber, what))) LogUtility.LogWarning("Player {0} sent something else as {1}", sender.ActorNumber, what);
    }

    internal void Call(string name, CallTarget target, ReadOnlySpan<object?> arguments) =>
        session.Say(RoomHubCalls.Call, (byte)target, name, RoomValues.ToBytes(arguments));
}
