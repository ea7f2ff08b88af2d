namespace Velmo;

/// <summary>Where somebody stands on the floor, and which way.</summary>
/// <param name="Place">x and z of the stage.</param>
/// <param name="Turn">Degrees to the person's left, away from the crowd.</param>
public readonly record struct Standing(Vector2 Place, float Turn)
{
    public Quaternion Rotation => Rig.Turn(0, Turn, 0);

    /// <summary>A place on the floor beside the person, in the stage.</summary>
    public Vector2 ToStage(Vector2 beside) => Place + Turned(beside, Turn);

    public Vector2 FromStage(Vector2 place) => Turned(place - Place, -Turn);

    private static Vector2 Turned(Vector2 way, float left)
    {
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(left));
        return new Vector2(way.X * cos - way.Y * sin, way.X * sin + way.Y * cos);
    }
}
