namespace Velmo;

/// <summary>A place for a camera that follows an avatar, at a height that may be another's.</summary>
public sealed class AvatarCameraRoot : Component
{
    private SceneObject? heightRoot;

    public SceneObject? Pivot { get; set; }

    public Vector3 PositionOffset { get; set; }

    public SceneObject? HeightRoot
    {
        get => heightRoot;
        set
        {
            heightRoot = value;
            Follow();
        }
    }

    protected override void OnUpdate() => Follow();

    /// <summary>Goes there at once.</summary>
    public void Follow()
    {
        if (!Pivot.IsAlive()) return;
        Vector3 place = Pivot.Transform.Position;
        if (heightRoot.IsAlive()) place.Y = heightRoot.Transform.Position.Y;
        Transform.Position = place + PositionOffset;
        Transform.Rotation = Pivot.Transform.Rotation;
    }
}
