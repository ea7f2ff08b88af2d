namespace Velmo;

/// <summary>Something that stands on the square.</summary>
/// <param name="Turn">About the upright axis, in degrees.</param>
public sealed record SquareThing(string Kind, Vector2 Place, float Turn)
{
    /// <summary>Half of the room that each takes: its radius, or its width and depth.</summary>
    private static readonly Dictionary<string, Vector2> Sizes = new()
    {
        ["lamp"] = new(0.22f, 0), ["tub"] = new(0.5f, 0), ["bench"] = new(0.85f, 0.3f), ["stand"] = new(1.65f, 0.95f), ["board"] = new(1.65f, 0.12f),
    };

    /// <summary>The ring: a round floor with water about it, and a bridge towards those who arrive.</summary>
    public const float RingRadius = 2.75f, FloorRadius = 1.74f, BridgeAngle = 0.3f, FloorHeight = 0.07f;

    /// <summary>So far behind somebody their camera stands at most. It looks along z, and follows them no farther to the sides and towards the sea.</summary>
    public const float CameraBehind = 4, CameraAside = 7, CameraAhead = 10;

    private const float CameraRoom = 0.2f;

    public static IEnumerable<string> Kinds => Sizes.Keys.Append("ring");

    /// <summary>Whether it is high, and stands between somebody there and their camera, or where that stands.</summary>
    public bool Hides(Vector2 at)
    {
        if (Kind is not ("stand" or "board")) return false;
        var nearest = new Vector2(Math.Clamp(at.X, -CameraAside, CameraAside), MathF.Min(at.Y, CameraAhead));
        Vector2 farthest = nearest - new Vector2(0, CameraBehind);
        return Enumerable.Range(0, 17).Select(static step => step / 16f)
            .Any(part => Covers(Vector2.Lerp(nearest, farthest, part), CameraRoom) || Covers(Vector2.Lerp(at, farthest, part), CameraRoom));
    }

    /// <summary>Whether nobody can stand so near to it.</summary>
    public bool Covers(Vector2 at, float margin)
    {
        Vector2 away = at - Place;
        if (Kind == "ring")
        {
            float distance = away.Length();
            return distance > FloorRadius - margin && distance < RingRadius + margin && !(MathF.Abs(away.X) < MathF.Sin(BridgeAngle) * distance - margin && away.Y < 0);
        }

        Vector2 size = Sizes[Kind];
        if (size.Y == 0) return away.Length() < size.X + margin;
        (float sin, float cos) = MathF.SinCos(float.DegreesToRadians(-Turn));
        var own = new Vector2(away.X * cos + away.Y * sin, away.Y * cos - away.X * sin);
        return MathF.Abs(own.X) < size.X + margin && MathF.Abs(own.Y) < size.Y + margin;
    }
}
