namespace Velmo;

/// <summary>Plays a story.</summary>
public sealed partial class ScenarioPlayer
{
    /// <summary>How far a mouth opens, one value after the other, while a text is typed that nobody speaks.</summary>
    public static readonly float[] LipLevels =
    [
        0.12f, 0.24f, 0.9f, 1, 0.5f, 0.24f, 0.1f, 0.24f, 0.45f, 0.8f, 0.8f, 0.96f, 0.8f, 0.4f, 0.24f, 0.1f, 0.06f, 0.1f, 0.24f,
        0.24f, 0.5f, 0.7f, 0.96f, 0.9f, 0.8f, 0.24f, 0.24f, 0.1f, 0.06f, 0.1f, 0.24f, 0.4f, 0.5f, 0.9f, 0.8f, 0.45f, 0.3f, 0.24f,
    ];
}
