namespace Velmo.Engine;

/// <summary>
/// An object's placement, relative to its parent and in the world. Space is left-handed: X right, Y up, Z forward.
/// Angles are degrees, turned about Z, then X, then Y.
/// </summary>
public class Transform
{
    private protected Vector3 localPosition;
    private Quaternion localRotation = Quaternion.Identity;
    private Vector3 localScale = Vector3.One;
    private Matrix4x4 world = Matrix4x4.Identity;
    private bool isStale;

    internal Transform(SceneObject owner) => SceneObject = owner;

    public SceneObject SceneObject { get; }

    public Transform? Parent => SceneObject.Parent?.Transform;

    /// <summary>Changes whenever this or anything above it has moved since <see cref="LocalToWorld"/> was last read.</summary>
    public int Version { get; private set; }

    public virtual Vector3 LocalPosition
    {
        get => localPosition;
        set
        {
            if (localPosition == value) return;
            localPosition = value;
            MarkMoved();
        }
    }

    public Quaternion LocalRotation
    {
        get => localRotation;
        set
        {
            if (localRotation == value) return;
            localRotation = value;
            MarkMoved();
        }
    }

    public Vector3 LocalScale
    {
        get => localScale;
        set
        {
            if (localScale == value) return;
            localScale = value;
            MarkMoved();
        }
    }

    public Vector3 LocalEulerAngles
    {
        get => Angles.FromQuaternion(localRotation);
        set => LocalRotation = Angles.ToQuaternion(value);
    }

    public Matrix4x4 LocalToWorld
    {
        get
        {
            if (!isStale) return world;
            isStale = false;
            var local = new Placement(LocalPosition, localRotation, localScale).ToMatrix();
            world = Parent is { } parent ? local * parent.LocalToWorld : local;
            return world;
        }
    }

    /// <summary>The way back. All zero when something above has no size.</summary>
    public Matrix4x4 WorldToLocal => Matrix4x4.Invert(LocalToWorld, out Matrix4x4 inverse) ? inverse : default;

    public Vector3 Position
    {
        get => LocalToWorld.Translation;
        set => LocalPosition = Parent is { } parent ? Vector3.Transform(value, parent.WorldToLocal) : value;
    }

    public Quaternion Rotation
    {
        get => Parent is { } parent ? parent.Rotation * localRotation : localRotation;
        set => LocalRotation = Parent is { } parent ? Quaternion.Inverse(parent.Rotation) * value : value;
    }

    public Vector3 EulerAngles
    {
        get => Angles.FromQuaternion(Rotation);
        set => Rotation = Angles.ToQuaternion(value);
    }

    /// <summary>The size in the world. Exact as long as nothing above is turned and stretched at once.</summary>
    public Vector3 WorldScale => Parent is { } parent ? parent.WorldScale * localScale : localScale;

    public Vector3 Right => Vector3.Transform(Vector3.UnitX, Rotation);

    public Vector3 Up => Vector3.Transform(Vector3.UnitY, Rotation);

    public Vector3 Forward => Vector3.Transform(Vector3.UnitZ, Rotation);

    internal Placement WorldPlacement
    {
        get => new(Position, Rotation, WorldScale);
        set
        {
            Position = value.Position;
            Rotation = value.Rotation;
            Vector3 above = Parent?.WorldScale ?? Vector3.One;
            LocalScale = new Vector3(Ratio(value.Scale.X, above.X), Ratio(value.Scale.Y, above.Y), Ratio(value.Scale.Z, above.Z));
            static float Ratio(float wanted, float scale) => scale == 0 ? 0 : wanted / scale;
        }
    }

    /// <summary>Turns it upright, with its +Z towards a place.</summary>
    public void LookAt(Vector3 place) => Rotation = Angles.Along(place - Position);

    public Vector3 TransformPoint(Vector3 local) => Vector3.Transform(local, LocalToWorld);

    public Vector3 InverseTransformPoint(Vector3 worldPoint) => Vector3.Transform(worldPoint, WorldToLocal);

    /// <summary>A stale object has only stale children, so the walk ends at the first stale one.</summary>
    internal void MarkMoved()
    {
        if (isStale) return;
        isStale = true;
        Version++;
        foreach (SceneObject child in SceneObject.ChildList) child.Transform.MarkMoved();
    }

    /// <summary>The object came, went or changed its place among others.</summary>
    internal void MarkOrderChanged()
    {
        GameLoop.Current.Scenes.OrderVersion++;
        Canvas.MarkAround(SceneObject);
        if (SceneObject.Parent is { } parent) LayoutController.MarkChanged(parent);
    }
}
