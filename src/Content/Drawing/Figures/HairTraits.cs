namespace Velmo.Content.Drawing;

/// <summary>A hairdo. Lengths are heights below the middle of the head, so 40 ends at the chin.</summary>
internal sealed record HairTraits
{
    public required Tint Colour { get; init; }

    /// <summary>What the tips fade into.</summary>
    public required Tint Tips { get; init; }

    public float Parting { get; init; } = -18;

    /// <summary>Its locks; without any there is no hair at all, as on the sheet that compares faces.</summary>
    public required FringeLock[] Fringe { get; init; }
    public float LeftSide { get; init; } = 20;
    public float RightSide { get; init; } = 20;
    public float Back { get; init; } = 40;

    /// <summary>How much wider the back becomes towards its tips.</summary>
    public float Spread { get; init; }

    /// <summary>Tips turn inwards above 0, outwards below.</summary>
    public float Curl { get; init; } = 4;
    public float Wave { get; init; }

    public bool IsShorn => Fringe.Length == 0;

    /// <summary>Tails, buns, braids and the like.</summary>
    public PageLine[] Extras { get; init; } = [];

    /// <summary>One of three strands of what is long, so that they can swing past each other; null is all of it.</summary>
    public int? Strand { get; init; }

    public bool HasLock(int number) => Strand is null || number % 3 == Strand;
}
