namespace Velmo;

/// <summary>The shadow of one foot. It lies on the floor, wherever that foot is, and fades while it is lifted.</summary>
public sealed class CharacterShadow : Component
{
    private const float InvisibleHeight = 0.2f, OffsetFloor = 0.01f;

    /// <summary>After all that is solid and the pools of light on it, so that neither covers it.</summary>
    private const int AfterSolids = 3;

    private static readonly string[] BoneNames = ["Left_Toe", "Right_Toe"];

    private static Material? staticMaterial;
    private static Mesh? staticMesh;

    private MeshRenderer renderer = null!;
    private Transform? targetTransform;

    /// <summary>Gives a model the shadows of those feet that it has.</summary>
    public static void Create(SceneObject root)
    {
        foreach (string name in BoneNames)
            if (SearchBone(root, name) is { } bone) new SceneObject($"CharacterShadow:{name}", root).AddComponent<CharacterShadow>().Setup(bone.Transform);
    }

    /// <summary>The first of this name below an object.</summary>
    public static SceneObject? SearchBone(SceneObject parent, string targetName)
    {
        foreach (SceneObject child in parent.Children)
            if (child.FindDeep(targetName) is { } found) return found;
        return null;
    }

    public void Setup(Transform targetTransform)
    {
        this.targetTransform = targetTransform;
        renderer = SceneObject.AddComponent<MeshRenderer>();
        renderer.Mesh = staticMesh ??= CreateMesh();
        renderer.SharedMaterial = staticMaterial ??= Resources.Load<Material>("Materials/Live/CharacterShadow")!.Copy();
        (renderer.SortingOrder, renderer.Values) = (AfterSolids, new ShaderValues());
    }

    protected override void OnLateUpdate()
    {
        if (targetTransform is null || !targetTransform.SceneObject.IsAlive()) return;
        Vector3 foot = targetTransform.Position;
        Transform.Position = foot with { Y = OffsetFloor };
        renderer.Values!.Set(ShaderPropertyID.ALPHA_ID, 1 - Math.Clamp(foot.Y / InvisibleHeight, 0, 1));
    }

    /// <summary>A metre by a metre, flat on the floor.</summary>
    private static Mesh CreateMesh()
    {
        var mesh = new Mesh { Name = "shadow" };
        mesh.SetPositions([new(-0.5f, 0, 0.5f), new(0.5f, 0, 0.5f), new(-0.5f, 0, -0.5f), new(0.5f, 0, -0.5f)]);
        mesh.SetUv(0, [new(0, 1), new(1, 1), new(0, 0), new(1, 0)]);
        mesh.SetTriangles([0, 1, 2, 1, 3, 2]);
        return mesh;
    }
}
