namespace Velmo.Multiplay;

public sealed partial class MultiplayManager
{
    private double lastSent;

    /// <summary>How often a second something leaves this game, at most.</summary>
    public int SendRate { get; set; } = 20;

    /// <summary>How often a second one's own objects say where they are.</summary>
    public int SerializationRate { get; set; } = 10;

    /// <summary>Makes an object in every game of the room, also for those who come later. It leaves with its maker.</summary>
    /// <param name="template">Has a <see cref="NetworkView"/> at its root.</param>
    public NetworkView Instantiate(string template, Vector3 position, Quaternion rotation) => objects.Make(template, position, rotation, ServerTimestamp);

    /// <summary>Takes something of one's own away, for everybody.</summary>
    public void Destroy(NetworkView made) => objects.Destroy(made);

    public void DestroyPlayerObjects() => objects.DestroyMine();

    protected override void OnLateUpdate()
    {
        if (!InRoom || objects.Count == 0) return;
        double now = GameLoop.Current.RealtimeSinceStartup, cycle = 1.0 / Math.Max(1, Math.Min(SendRate, SerializationRate));
        if (now - lastSent < cycle) return;
        // In step with the clock, unless a frame took too long.
        lastSent = Math.Max(lastSent + cycle, now - cycle);
        objects.Send(ServerTimestamp);
    }
}
