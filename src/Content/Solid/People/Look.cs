namespace Velmo.Content.Solid;

/// <summary>What a face does. The same curves are drawn for each expression, and the differences are its morph targets.</summary>
internal readonly record struct Look()
{
    /// <summary>By the names that clips use.</summary>
    public static readonly (string Name, Look Look)[] All =
    [
        ("blinkLeft", new() { OpenLeft = 0 }), ("blinkRight", new() { OpenRight = 0 }), ("laughEyes", new() { OpenLeft = 0, OpenRight = 0, Arc = 1 }),
        ("smileEyes", new() { Lower = 1 }), ("wideEyes", new() { OpenLeft = 1.16f, OpenRight = 1.16f }),
        ("browsUp", new() { Brow = 1 }), ("browsKeen", new() { BrowTilt = 1 }), ("browsSoft", new() { BrowTilt = -1 }),
        ("smile", new() { Smile = 1 }), ("open", new() { Jaw = 1 }), ("round", new() { Round = 1 }), ("wide", new() { Wide = 1 }),
    ];

    /// <summary>0 is shut.</summary>
    public float OpenLeft { get; init; } = 1;

    public float OpenRight { get; init; } = 1;

    /// <summary>Shut eyes bend upwards, as when somebody laughs.</summary>
    public float Arc { get; init; }

    /// <summary>The lower lids rise.</summary>
    public float Lower { get; init; }

    public float Brow { get; init; }

    /// <summary>Above 0 keen, below it worried.</summary>
    public float BrowTilt { get; init; }

    public float Smile { get; init; }

    public float Jaw { get; init; }

    public float Round { get; init; }

    public float Wide { get; init; }

    public float Open(int side) => side > 0 ? OpenLeft : OpenRight;
}
