namespace Velmo;

/// <summary>A place that hands know by name. Directions are outwards, up and ahead.</summary>
/// <param name="From">What the place counts from.</param>
/// <param name="Place">In arm's lengths; from the body or the floor in parts of a body's height.</param>
/// <param name="Fingers">Where they point; none for wherever the forearm does.</param>
internal sealed record HandSpot(string Name, HandAnchor From, Vector3 Place, Vector3 Palm, Vector3 Fingers, Vector3 Elbow, HandForm Form);

internal enum HandAnchor
{
    Shoulder,

    /// <summary>Between the shoulders, where both hands can meet.</summary>
    Middle,

    /// <summary>The middle of the head.</summary>
    Head,

    /// <summary>The floor under somebody who stands straight, for what hangs on their chest.</summary>
    Body,

    /// <summary>The same for what stands before them, wherever the chest goes.</summary>
    Floor,
}
