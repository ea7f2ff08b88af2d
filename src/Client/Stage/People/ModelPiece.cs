namespace Velmo;

/// <summary>A mesh and what it is painted with. Nothing on the scene, so any thread may work with it.</summary>
public readonly record struct ModelPiece(Mesh Mesh, Material Material);
