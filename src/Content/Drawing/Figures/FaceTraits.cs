namespace Velmo.Content.Drawing;

/// <summary>What makes a face a person's own.</summary>
internal sealed record FaceTraits
{
    /// <summary>0 for a child, 1 for somebody grown up: a longer face, smaller eyes, a bridge on the nose.</summary>
    public float Grown { get; init; } = 0.3f;

    /// <summary>The width of the lower half.</summary>
    public float Jaw { get; init; } = 1;

    /// <summary>How round the cheeks are.</summary>
    public float Cheeks { get; init; } = 1;

    /// <summary>How much lower it ends.</summary>
    public float Chin { get; init; }

    /// <summary>Under 1 it is pointed, above it square.</summary>
    public float ChinWidth { get; init; } = 1;
    public float BrowWeight { get; init; } = 1;

    /// <summary>Under 0 a brow runs straight, above it in a high arch.</summary>
    public float BrowArch { get; init; }

    /// <summary>How full and red lips are, 0 to 1.</summary>
    public float Lips { get; init; }
    public required Tint Skin { get; init; }
    public required Tint Eyes { get; init; }
    public float EyeSize { get; init; } = 1;
    public float EyeOpenness { get; init; } = 0.9f;

    /// <summary>From the middle of the face.</summary>
    public float EyeDistance { get; init; } = 18;

    /// <summary>Where the upper lid is highest: under 0 towards the nose, which looks gentle, above it towards the temple, which looks keen.</summary>
    public float EyePeak { get; init; }

    /// <summary>Above 1 eyes are long and narrow, below it round.</summary>
    public float EyeLength { get; init; } = 1;
    public float NoseSize { get; init; } = 1;
    public float MouthWidth { get; init; } = 1;

    /// <summary>Degrees by which the outer corners rise.</summary>
    public float EyeTilt { get; init; }
    public int Lashes { get; init; } = 1;
    public bool HasFreckles { get; init; }
    public bool HasMole { get; init; }

    /// <summary>It sits beside the mouth instead of under the eye.</summary>
    public bool IsMoleLow { get; init; }
    public bool HasPlaster { get; init; }
}
