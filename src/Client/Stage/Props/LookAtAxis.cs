namespace Velmo;

/// <summary>Turns its back to whichever camera draws it, about one axis alone: a beam of light, a paper tree.</summary>
public sealed class LookAtAxis : TurningProp
{
    public enum Axis
    {
        X, Y, Z,
    }

    public Axis Around { get; set; } = Axis.Y;

    protected override void OnDrawing(Camera camera)
    {
        Quaternion look = Angles.Along(Transform.Position - camera.Transform.Position), parent = SceneObject.Parent?.Transform.Rotation ?? Quaternion.Identity;
        Vector3 angles = Angles.FromQuaternion(Quaternion.Inverse(parent) * look);
        Transform.LocalEulerAngles = Around switch
        {
            Axis.X => angles with { Y = 0, Z = 0 },
            Axis.Y => angles with { X = 0, Z = 0 },
            _ => angles with { X = 0, Y = 0 },
        };
    }
}
