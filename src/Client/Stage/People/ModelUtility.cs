namespace Velmo;

/// <summary>Puts people together from the parts that they are delivered in.</summary>
public static partial class ModelUtility
{
    /// <summary>Where a head comes off.</summary>
    private static readonly string[] JointNames = ["Neck", "Head"];

    /// <summary>What the colliders of each part of the body are called, in the order of their flags.</summary>
    private static readonly string[] ColliderNames = ["CL_Hip", "CL_Chest", "CL_Left_Arm", "CL_Right_Arm", "CL_Left_Elbow", "CL_Right_Elbow"];

    /// <summary>Grafts a face on a body: its neck and head take the places of the body's own, and hold its clothes, too.</summary>
    public static void ModelCombineSetup(SkinnedMeshRenderer faceRenderer, SkinnedMeshRenderer bodyRenderer)
    {
        Transform faceRoot = faceRenderer.RootBone!, bodyRoot = bodyRenderer.RootBone!;
        (Transform Old, Transform New)[] joints = [.. JointNames.Select(name => (FindBone(bodyRoot, name), FindBone(faceRoot, name)))];
        faceRenderer.SceneObject.SetParent(bodyRenderer.SceneObject.Parent, keepWorld: false);
        faceRoot.SceneObject.SetParent(joints[0].Old.SceneObject.Parent, keepWorld: false);
        foreach ((Transform old, Transform new_) in joints) (new_.LocalPosition, new_.LocalEulerAngles) = (old.LocalPosition, old.LocalEulerAngles);
        foreach (SkinnedMeshRenderer worn in bodyRenderer.SceneObject.Parent?.GetComponentsInChildren<SkinnedMeshRenderer>() ?? [bodyRenderer])
            worn.Bones = [.. worn.Bones.Select(bone => joints.FirstOrDefault(joint => joint.Old == bone).New ?? bone)];
        // They go with the face's own renderer.
        foreach ((Transform old, _) in joints.Reverse()) old.SceneObject.SetParent(faceRenderer.SceneObject, keepWorld: false);
        faceRenderer.RootBone = bodyRoot;
    }

    /// <summary>Tells each spring bone of a model the colliders that it asks for.</summary>
    public static void SpringBoneSetup(SceneObject model)
    {
        List<RoundCollider> colliders = model.GetComponentsInChildren<RoundCollider>();
        foreach (VelmoSpringBone bone in model.GetComponentsInChildren<VelmoSpringBone>())
        {
            for (int part = 0; part < ColliderNames.Length; part++)
            {
                if (((int)bone.ColliderFlags & (1 << part)) == 0) continue;
                bone.Colliders.AddRange(colliders.Where(it => it.SceneObject.Name.StartsWith(ColliderNames[part], StringComparison.Ordinal)));
            }
        }
    }

    /// <summary>Constraints that came with a part follow the whole model's objects of the same names, at its size.</summary>
    public static void ConstraintSetup(SceneObject model, float height)
    {
        List<Constraint> constraints = model.GetComponentsInChildren<Constraint>();
        foreach (ConstraintSource source in constraints.SelectMany(static it => it.Sources))
            if (source.Transform is { } old) source.Transform = FindActive(model, old.SceneObject.Name)?.Transform;
        foreach (ConstraintSource source in constraints.OfType<ParentConstraint>().SelectMany(static it => it.Sources))
            source.TranslationOffset *= height;
    }

    private static Transform FindBone(Transform root, string name) =>
        root.SceneObject.FindDeep(name)?.Transform ?? throw new InvalidDataException($"The model has no bone \"{name}\"");

    private static SceneObject? FindActive(SceneObject at, string name)
    {
        if (!at.ActiveInHierarchy) return null;
        if (at.Name == name) return at;
        foreach (SceneObject child in at.Children)
            if (FindActive(child, name) is { } found) return found;
        return null;
    }
}
