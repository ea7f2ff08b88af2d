namespace Velmo.Engine;

/// <summary>Objects with bones and meshes, as they were read from a model file.</summary>
/// <param name="nodes">Each after the one above it.</param>
public sealed class ModelAsset(IReadOnlyList<ModelNode> nodes) : EngineObject
{
    public const string MainTexture = "_MainTex";

    public IReadOnlyList<ModelNode> Nodes { get; } = nodes;

    /// <summary>Makes the model's objects under one that bears its name. All copies share meshes and materials.</summary>
    public SceneObject Create(SceneObject? parent = null)
    {
        var root = new SceneObject(Name, parent);
        var made = new Transform[Nodes.Count];
        for (int i = 0; i < made.Length; i++)
        {
            ModelNode node = Nodes[i];
            made[i] = new SceneObject(node.Name, node.Parent < 0 ? root : made[node.Parent].SceneObject).Transform;
            (made[i].LocalPosition, made[i].LocalRotation, made[i].LocalScale) = node.Placement;
        }

        for (int i = 0; i < made.Length; i++)
            foreach (ModelPart part in Nodes[i].Parts) Show(part, made[i].SceneObject, made);
        return root;
    }

    private static void Show(ModelPart part, SceneObject at, Transform[] nodes)
    {
        var shown = at.AddComponent<SkinnedMeshRenderer>();
        (shown.Mesh, shown.SharedMaterial) = (part.Mesh, part.Material);
        if (part.Bones.Count == 0) return;
        shown.Bones = [.. part.Bones.Select(bone => nodes[bone])];
        shown.RootBone = shown.Bones[0];
    }

    private protected override void OnLeave()
    {
        foreach (ModelPart part in Nodes.SelectMany(static node => node.Parts))
        {
            part.Mesh.DestroyImmediate();
            part.Material.Values.Texture(MainTexture)?.DestroyImmediate();
        }
    }
}
