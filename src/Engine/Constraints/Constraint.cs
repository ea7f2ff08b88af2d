namespace Velmo.Engine;

/// <summary>Lets an object follow others, once clips have moved them. In turn, in the order in which they were made.</summary>
public abstract class Constraint : Component
{
    private (Vector3 Position, Quaternion Rotation) rest;

    public List<ConstraintSource> Sources { get; } = [];

    /// <summary>From 0, as it was when it was enabled, to 1, where the sources want it.</summary>
    public float Weight { get; set; } = 1;

    private protected virtual bool MovesPlace => false;

    internal void Apply()
    {
        float sum = 0;
        Vector3 place = default;
        Quaternion turn = default;
        foreach (ConstraintSource source in Sources)
        {
            if (source.Transform is not { SceneObject.IsDestroyed: false } at || source.Weight <= 0) continue;
            Quaternion its = at.Rotation, wanted = its * Angles.ToQuaternion(source.RotationOffset);
            place += (at.Position + Vector3.Transform(source.TranslationOffset, its)) * source.Weight;
            turn += wanted * (Quaternion.Dot(turn, wanted) < 0 ? -source.Weight : source.Weight); // Both signs are the same turn.
            sum += source.Weight;
        }

        if (sum <= 0) return;
        if (MovesPlace)
        {
            Transform.Position = place / sum;
            if (Weight < 1) Transform.LocalPosition = Vector3.Lerp(rest.Position, Transform.LocalPosition, Weight);
        }

        Transform.Rotation = Quaternion.Normalize(turn);
        if (Weight < 1) Transform.LocalRotation = Quaternion.Slerp(rest.Rotation, Transform.LocalRotation, Weight);
    }

    private protected override void OnActiveChanged(bool isActive)
    {
        if (isActive) rest = (Transform.LocalPosition, Transform.LocalRotation);
        GameLoop.Current.Constraints.SetActive(this, isActive);
    }
}
