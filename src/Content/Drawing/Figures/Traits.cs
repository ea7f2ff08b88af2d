namespace Velmo.Content.Drawing;

/// <summary>A singer, read from a page of traits.</summary>
internal sealed record Traits
{
    public required int Id { get; init; }
    public required string FirstName { get; init; }
    public required string GivenName { get; init; }
    public required string Unit { get; init; }
    public required int Age { get; init; }

    /// <summary>In centimetres.</summary>
    public required int Height { get; init; }
    public required string Gender { get; init; }

    /// <summary>The kind of body, by which the game files clothes: "girls", and "m" for the chest.</summary>
    public required string Figure { get; init; }
    public required string Chest { get; init; }

    /// <summary>The character colour.</summary>
    public required Tint Colour { get; init; }

    /// <summary>As it is written: "#33aaee".</summary>
    public required string ColourCode { get; init; }
    public required Build Build { get; init; }
    public required FaceTraits Face { get; init; }
    public required HairTraits Hair { get; init; }

    /// <summary>By name: "day" is what this person usually wears, "stage" the unit's costume.</summary>
    public required IReadOnlyDictionary<string, Outfit> Outfits { get; init; }

    /// <summary>What this person adds to any unit's costume.</summary>
    public required IReadOnlyList<PageLine> OwnPieces { get; init; }

    /// <summary>How this person likes to stand.</summary>
    public required string Stance { get; init; }

    public required string Mood { get; init; }

    public string FullName => $"{FirstName} {GivenName}";
}
