namespace Velmo;

/// <summary>Where a foot is.</summary>
/// <param name="Ball">Its ball, in the model.</param>
/// <param name="Turn">Degrees to the person's left.</param>
/// <param name="Heel">Degrees by which the heel is raised over the toes.</param>
public readonly record struct FootPlace(Vector3 Ball, float Turn, float Heel);
