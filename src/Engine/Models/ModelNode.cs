namespace Velmo.Engine;

/// <summary>An object of a model, such as a bone.</summary>
/// <param name="Parent">The number of the node above it, which comes before it; −1 for none.</param>
public sealed record ModelNode(string Name, int Parent, Placement Placement)
{
    /// <summary>What is seen at this place.</summary>
    public IReadOnlyList<ModelPart> Parts { get; init; } = [];
}

/// <summary>A mesh of a model, painted with one material.</summary>
/// <param name="Bones">The nodes that hold it, one for each of its bind poses. Empty: it stands where its own node does.</param>
public sealed record ModelPart(Mesh Mesh, Material Material, IReadOnlyList<int> Bones);
