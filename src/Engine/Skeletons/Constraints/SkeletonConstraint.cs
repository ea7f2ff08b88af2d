namespace Velmo.Engine;

/// <summary>Moves bones once animations have placed them. Lower orders come first.</summary>
internal abstract class SkeletonConstraint(int order)
{
    public int Order { get; } = order;

    public abstract void Rest();

    public abstract void Apply(Skeleton skeleton);

    private protected static Vector2 AxisX(in Matrix3x2 bone) => new(bone.M11, bone.M12);

    private protected static Vector2 AxisY(in Matrix3x2 bone) => new(bone.M21, bone.M22);

    /// <summary>In radians, as all angles here.</summary>
    private protected static float AngleOf(Vector2 direction) => MathF.Atan2(direction.Y, direction.X);

    private protected static Vector2 Towards(float angle) => new(MathF.Cos(angle), MathF.Sin(angle));

    /// <summary>The same turn the short way round.</summary>
    private protected static float Short(float angle) => MathF.IEEERemainder(angle, MathF.Tau);

    private protected static Matrix3x2 Turned(in Matrix3x2 bone, float angle) => Matrix3x2.Multiply(bone, Matrix3x2.CreateRotation(angle, bone.Translation));
}
