namespace Velmo.Content.Drawing;

/// <summary>What makes a face a person's own.</summary>
internal sealed record FaceTraits
{
    public float Jaw { get; init; } = 1;
    public float Chin { get; init; }
    public float BrowWeight { get; init; } = 1;
    public required Tint Skin { get; init; }
    public required Tint Eyes { get; init; }
    public float EyeSize { get; init; } = 1;
    public float EyeOpenness { get; init; } = 0.9f;

    /// <summary>Above 1 eyes are long and narrow, below it round.</summary>
    public float EyeLength { get; init; } = 1;
    public float NoseSize { get; init; } = 1;
    public float MouthWidth { get; init; } = 1;

    /// <summary>Degrees by which the outer corners rise.</summary>
    public float EyeTilt { get; init; }
    public int Lashes { get; init; } = 1;
    public bool HasFreckles { get; init; }
    public bool HasMole { get; init; }
    public bool HasPlaster { get; init; }
}
