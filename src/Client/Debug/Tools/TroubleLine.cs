namespace Velmo;

/// <summary>Says at the edge of a tool what went wrong last. Not everybody who draws has the log before their eyes.</summary>
public sealed class TroubleLine : Component
{
    private const double Seconds = 12;

    [Part] private readonly SceneObject line = null!;
    [Part] private readonly Text text = null!;
    private double end;

    protected override void OnEnabled() => Log.Written += Hear;

    protected override void OnDisabled() => Log.Written -= Hear;

    protected override void OnUpdate() => line.SetActive(Time.RealtimeSinceStartup < end);

    /// <summary>On any thread.</summary>
    private void Hear(LogLine written)
    {
        if (written.Kind < LogKind.Error) return;
        string first = written.Text.Split('\n')[0], words = first[(first.LastIndexOf('>') + 1)..]; // Behind the name of who wrote it.
        GameLoop.Current.Inbox.Post(() =>
        {
            if (!this.IsAlive()) return;
            end = Time.RealtimeSinceStartup + Seconds;
            line.SetActive(true);
            text.WriteShort(words);
        });
    }
}
