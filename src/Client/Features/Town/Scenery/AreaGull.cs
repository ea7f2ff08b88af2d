/*
 * Moves its object on a looping path around the place it had on the first frame, and picks a wing
 * picture for the renderer found then. Everything follows from the clock and Turn, so gulls with
 * different Turn values don't move in step.
 */
namespace Velmo;

/// <summary>Circles over the bay, glides and flaps.</summary>
public sealed class AreaGull : Component
{
    private const float FlapsASecond = 9;

    private SpriteRenderer picture = null!;
    private Vector3 start;
    private float size;

    /// <summary>One beat of its wings. The second holds them still.</summary>
    public Sprite[] Wings { get; set; } = [];

    /// <summary>Which of the flock it is.</summary>
    public float Turn { get; set; }

    protected override void OnFirstFrame()
    {
        picture = this.GetComponentInChildren<SpriteRenderer>()!;
        (start, size) = (Transform.LocalPosition, Transform.LocalScale.Y);
    }

    protected override void OnUpdate()
    {
        float time = AreaPainter.Now, way = time * (0.16f + 0.02f * Turn) + Turn * 2.1f;
        bool glides = MathF.Sin(time * 0.5f + Turn * 1.7f) > 0.1f;
        // Wings needs two pictures at least, as a glide takes index 1.
        picture.Sprite = Wings[glides ? 1 : (int)(time * FlapsASecond + Turn * 1.3f) % Wings.Length];
        Transform.LocalPosition = start + new Vector3(330 * MathF.Sin(way), -70 * MathF.Cos(way * 1.4f), 0);
        // The cosine gives the direction of the sine above: while it is positive the gull flies
        // right and is mirrored.
        Transform.LocalScale = new Vector3(MathF.Cos(way) > 0 ? -size : size, size, 1);
        Transform.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, -0.25f * MathF.Cos(way));
    }
}
