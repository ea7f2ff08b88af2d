namespace Velmo;

/// <summary>Somebody in the room, on the sheet of a test scene.</summary>
public sealed class RoomTestRow : Component
{
    private static readonly Color[] colors = [.. ((string[])["#66DD11", "#33BBEE", "#FFAA00", "#EE4466", "#BB33EE"]).Select(Color.Parse)];

    [Part] private readonly Ellipse note = null!;
    [Part] private readonly SceneObject isMaster = null!;
    [Part] private readonly SceneObject isReady = null!;
    [Part] private readonly Text label = null!;

    /// <summary>Whoever has come at this place in the order keeps the colour.</summary>
    public static Color ColorOf(int actorNumber) => colors[Math.Abs(actorNumber - 1) % colors.Length];

    /// <summary>An empty name stands for an empty place.</summary>
    public void Show(string name, bool master, bool ready, Color color)
    {
        label.Content = name;
        isMaster.SetActive(master);
        isReady.SetActive(ready);
        note.Fill = name.Length > 0 ? color : color.WithAlpha(0.25f);
    }
}
