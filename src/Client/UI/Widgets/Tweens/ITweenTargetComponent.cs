namespace Velmo.UI;

/// <summary>What a tween component moves. A value that the object has no use for is kept and changes nothing that is seen.</summary>
public interface ITweenTargetComponent
{
    Vector3 LocalPosition { get; set; }

    /// <summary>Degrees about each axis.</summary>
    Vector3 LocalRotation { get; set; }

    Vector3 LocalScale { get; set; }

    Color Color { get; set; }

    float Alpha { get; set; }

    void Initialize(SceneObject targetObject);
}
