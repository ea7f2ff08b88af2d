namespace Velmo;

/// <summary>What somebody plays or holds on a stage: an instrument, a microphone.</summary>
public sealed class MusicItemModel : Component
{
    private int formationId;

    /// <summary>The place in the formation, from 0, whose lights shine on it.</summary>
    public int FormationId
    {
        get => formationId;
        set
        {
            formationId = value;
            UpdateFormationId();
        }
    }

    /// <param name="height">Of whom it belongs to, in metres.</param>
    /// <param name="offset">How far their heels lift them.</param>
    public void Setup(float height, float offset)
    {
        if (SceneObject.FindDeep("Position") is { } position) position.Transform.LocalScale = new Vector3(height);
        if (SceneObject.FindDeep("PositionOffset") is { } lifted) lifted.Transform.LocalPosition = new Vector3(0, offset, 0);
    }

    /// <summary>Goes with whoever plays it: each of its joints with theirs of the same name, and "Floor" with the place where they are.</summary>
    public void Follow(CharacterModel player)
    {
        foreach (SceneObject joint in SceneObject.FindDeep("PositionOffset")?.Children ?? [])
        {
            SceneObject? bone = joint.Name == "Floor" ? player.PositionNote : player.SceneObject.FindDeep(joint.Name);
            if (bone is null) continue;
            ParentConstraint constraint = joint.GetComponent<ParentConstraint>() ?? joint.AddComponent<ParentConstraint>();
            constraint.Sources.Clear();
            constraint.Sources.Add(new ConstraintSource { Transform = bone.Transform });
        }
    }

    public void UpdateFormationId()
    {
        foreach (Renderer renderer in this.GetComponentsInChildren<Renderer>()) (renderer.Values ??= new ShaderValues()).Set(ShaderPropertyID.CHARACTER_ID, formationId);
    }

    protected override void OnCreated() => UpdateFormationId();
}
