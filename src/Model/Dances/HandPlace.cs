namespace Velmo;

/// <summary>Where a hand is and how it is held, beside a chest at rest, in the model's own axes.</summary>
/// <param name="Wrist">Its place.</param>
/// <param name="Palm">What the palm faces.</param>
/// <param name="Fingers">Where the fingers want to point; the shorter, the less. Without it they go on where the forearm points.</param>
/// <param name="Elbow">Where the elbow bends.</param>
public readonly record struct HandPlace(Vector3 Wrist, Vector3 Palm, Vector3 Fingers, Vector3 Elbow);
