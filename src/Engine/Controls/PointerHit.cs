namespace Velmo.Engine;

/// <summary>An object under a pointer, the point of the world where it is touched, and the camera that shows it there.</summary>
public readonly record struct PointerHit(SceneObject Object, Vector3 WorldPoint, Camera Camera);
