namespace Velmo;

/// <summary>A moth that cannot leave a light alone.</summary>
public sealed class ScenarioMoth : ScenarioAir
{
    private const float WingSpeed = 26;

    /// <summary>Its right wing, and beside it its body.</summary>
    public Texture Picture { get; set; } = Texture.White;

    public float Size { get; set; } = 64;

    /// <summary>How far it flies from the light.</summary>
    public Vector2 Reach { get; set; } = new(230, 120);

    protected override void Draw(DrawList list)
    {
        Matrix4x4 toWorld = Transform.LocalToWorld;
        // From outside, and back there.
        Vector2 place = WayAt(Age) + new Vector2(0, 700 * (1 - Presence)), way = WayAt(Age + 0.05f) - WayAt(Age - 0.05f);
        // It rests now and then, with its wings half open.
        float rests = Course.Smooth(MathF.Sin(Age * 0.55f), 0.82f, 0.95f), open = float.Lerp(0.25f + 0.75f * MathF.Abs(MathF.Sin(Age * WingSpeed)), 0.7f, rests);
        (float sin, float cos) = MathF.SinCos(Math.Clamp(-way.X * 0.012f, -0.7f, 0.7f));
        Vector2 across = new Vector2(cos, sin) * Size / 2, along = new Vector2(-sin, cos) * Size / 2;
        Span<Vertex> corners = list.AddQuads(Picture, 3, Material);
        Vector2 half = new(0.5f), left = new(0, 0.5f);
        Place(corners, toWorld, place + across * open, across * open, along, DrawnColor, new Rect(left, half));
        Place(corners[4..], toWorld, place - across * open, -across * open, along, DrawnColor, new Rect(left, half));
        Place(corners[8..], toWorld, place, across, along, DrawnColor, new Rect(half, half));
    }

    /// <summary>Three circles that never meet in the same way.</summary>
    private Vector2 WayAt(float time) => new Vector2(
        0.6f * MathF.Sin(time * 1.7f) + 0.3f * MathF.Sin(time * 4.3f + 1) + 0.1f * MathF.Sin(time * 11),
        0.6f * MathF.Cos(time * 2.1f) + 0.3f * MathF.Sin(time * 5.1f) + 0.1f * MathF.Sin(time * 13 + 2)) * Reach;
}
