namespace Velmo;

/// <summary>Where a step wants a foot.</summary>
/// <param name="Place">Outwards and ahead of its resting place, in parts of a body's height.</param>
/// <param name="Toes">Degrees that they look outwards.</param>
/// <param name="Heel">Degrees by which the heel is raised.</param>
/// <param name="Lift">How high the foot is held; 0 stands.</param>
internal readonly record struct FootMark(Vector2 Place, float Toes, float Heel, float Lift);
