namespace Velmo.Engine;

/// <summary>A graphic under a pointer, the point of the world where it is touched, and the camera that showed it there.</summary>
public readonly record struct GraphicHit(Graphic Graphic, Vector3 WorldPoint, Camera Camera);
