namespace Velmo;

/// <summary>A joint of somebody's skeleton at rest, where no joint is turned.</summary>
/// <param name="Parent">The number of the joint above it, −1 for none. It comes earlier in the list.</param>
/// <param name="Place">In the model, in the game's axes: x to the person's right, y up, z ahead.</param>
public readonly record struct RigJoint(string Name, int Parent, Vector3 Place);
