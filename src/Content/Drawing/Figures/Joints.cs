namespace Velmo.Content.Drawing;

/// <summary>Shoulder, elbow and wrist, or hip, knee and ankle.</summary>
internal readonly record struct Joints(Vector2 Root, Vector2 Bend, Vector2 End)
{
    public Vector2 EndWay => Vector2.Normalize(End - Bend);

    /// <summary>Degrees between the two bones; 0 is straight.</summary>
    public float Angle => MathF.Acos(Math.Clamp(Vector2.Dot(Vector2.Normalize(Bend - Root), EndWay), -1, 1)) * 180 / MathF.PI;

    /// <summary>A place on the second bone.</summary>
    public Vector2 Below(float share) => Vector2.Lerp(Bend, End, share);
}
