/*
 * Records the local place, turn and size of each part below a model's root when constructed, and
 * Restore writes them back. The constructor must therefore run while the model still stands as it
 * was modelled.
 */
namespace Velmo;

/// <summary>How somebody was modelled. Whoever has danced or talked would otherwise begin the next part with what they did last.</summary>
internal sealed class ModelledPose
{
    private readonly List<(Transform Part, Vector3 Place, Quaternion Turn, Vector3 Size)> parts = [];
    private readonly SkinnedMeshRenderer[] meshes;

    public ModelledPose(CharacterModel model)
    {
        meshes = [.. model.SceneObject.GetComponentsInChildren<SkinnedMeshRenderer>(includeInactive: true)];
        Note(model.SceneObject);
    }

    public void Restore()
    {
        foreach ((Transform part, Vector3 place, Quaternion turn, Vector3 size) in parts) (part.LocalPosition, part.LocalRotation, part.LocalScale) = (place, turn, size);
        // Morphs are not recorded but set to 0. Without a mesh the count is null, the comparison
        // is false and the loop is skipped.
        foreach (SkinnedMeshRenderer mesh in meshes)
            for (int i = 0; i < mesh.Mesh?.MorphTargets.Count; i++) mesh.SetMorph(i, 0);
    }

    /// <summary>
    /// Starts with the children, so the root is not noted and Restore leaves the model where it
    /// stands.
    /// </summary>
    private void Note(SceneObject above)
    {
        foreach (SceneObject part in above.Children)
        {
            parts.Add((part.Transform, part.Transform.LocalPosition, part.Transform.LocalRotation, part.Transform.LocalScale));
            Note(part);
        }
    }
}
