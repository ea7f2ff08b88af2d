
namespace Velmo.Content.Solid;

/// <summary>
/// How somebody in the audience stands. Ways are those of arms and of the lights in their hands, seen from the body: x to its right, z ahead. Turns are in
/// degrees: a nod, to the right, a tilt. Places are in metres.
/// </summary>
internal readonly record struct AudiencePose()
{
    private static readonly Vector3 Body = new(0, 0.2f, 0), Head = new(0, 0.52f, -0.01f), Curl = new(0, 0.95f, -0.03f), Arm = new(0.115f, 0.46f, 0), Wrist = new(0.28f, 0.28f, 0.025f);

    public Vector3 Hips { get; init; }

    /// <summary>All of it, in degrees.</summary>
    public float Turn { get; init; }

    public Vector3 Lean { get; init; }

    public Vector3 Look { get; init; }

    public float Sway { get; init; }

    /// <summary>Below 1 somebody crouches, above it they stretch.</summary>
    public float Stretch { get; init; } = 1;

    public Vector3 LeftArm { get; init; } = new(-0.7f, -1, 0.1f);

    public Vector3 RightArm { get; init; } = new(0.7f, -1, 0.1f);

    public Vector3 LeftLight { get; init; } = Vector3.UnitY;

    public Vector3 RightLight { get; init; } = Vector3.UnitY;

    public float LeftLeg { get; init; }

    public float RightLeg { get; init; }

    /// <summary>Where each joint stands, seen from the one above it.</summary>
    public IEnumerable<(string Path, Vector3 Place, Quaternion Turn, Vector3 Size)> Joints()
    {
        float wide = 1 / MathF.Sqrt(Stretch);
        yield return ("hips", Hips, Turned(new Vector3(0, Turn, 0)), Vector3.One);
        yield return ("hips/body", Body, Turned(Lean), new Vector3(wide, Stretch, wide));
        yield return ("hips/body/Head", Head - Body, Turned(Look), Vector3.One);
        yield return ("hips/body/Head/curl", Curl - Head, Turned(new Vector3(0, 0, Sway)), Vector3.One);
        yield return ("hips/leg.left", new Vector3(-0.072f, 0.21f, 0), Turned(new Vector3(LeftLeg, 0, 0)), Vector3.One);
        yield return ("hips/leg.right", new Vector3(0.072f, 0.21f, 0), Turned(new Vector3(RightLeg, 0, 0)), Vector3.One);
        foreach ((string end, Vector3 side, Vector3 arm, Vector3 light) in ((string, Vector3, Vector3, Vector3)[])[("left", new(-1, 1, 1), LeftArm, LeftLight), ("right", Vector3.One, RightArm, RightLight)])
        {
            Vector3 shoulder = Arm * side, reach = (Wrist - Arm) * side, way = Vector3.Normalize(arm);
            // Short arms get longer as they rise: else no light would come over its own head.
            float size = 1 + 0.62f * MathF.Max(0, way.Y);
            Quaternion turn = Between(Vector3.Normalize(reach), way);
            yield return ($"hips/body/arm.{end}", shoulder - Body, turn, new Vector3(size));
            yield return ($"hips/body/hand.{end}", shoulder + Vector3.Transform(reach, turn) * size - Body, Between(Vector3.UnitY, Vector3.Normalize(light)), Vector3.One);
        }
    }

    private static Quaternion Turned(Vector3 degrees) => Quaternion.CreateFromRotationMatrix(
        Matrix4x4.CreateRotationZ(float.DegreesToRadians(-degrees.Z)) * Matrix4x4.CreateRotationX(float.DegreesToRadians(degrees.X)) * Matrix4x4.CreateRotationY(float.DegreesToRadians(degrees.Y)));

    /// <summary>The shortest turn that takes one way to another.</summary>
    private static Quaternion Between(Vector3 from, Vector3 to) => Vector3.Dot(from, to) is var share && share < -0.9999f
        ? Quaternion.CreateFromAxisAngle(Vector3.UnitZ, MathF.PI)
        : Quaternion.Normalize(new Quaternion(Vector3.Cross(from, to), 1 + share));
}
