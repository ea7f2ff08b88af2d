namespace Velmo;

/// <summary>Something that fills the air of a picture. It comes and goes gently.</summary>
public abstract class ScenarioAir : Graphic
{
    private bool isLeaving;
    private float left;

    /// <summary>Seconds until all of it is there.</summary>
    public float Arrival { get; set; } = 1;

    /// <summary>Seconds in which the last of it goes.</summary>
    public float Farewell { get; set; } = 1.5f;

    /// <summary>0 to 1, for timelines.</summary>
    public float Strength { get; set; } = 1;

    public bool HasLife => !isLeaving || left < Farewell;

    /// <summary>Seconds since it came.</summary>
    protected float Age { get; private set; }

    /// <summary>How much of it is there.</summary>
    protected float Presence => Strength * (Age < Arrival ? Course.Smooth(Age, 0, Arrival) : 1) * (isLeaving ? 1 - Course.Smooth(left, 0, Farewell) : 1);

    public void Leave() => isLeaving = true;

    protected override void OnUpdate()
    {
        Age += Time.DeltaTime;
        if (isLeaving) left += Time.DeltaTime;
        MarkChanged();
    }

    /// <summary>A picture in the plane of the canvas.</summary>
    /// <param name="across">From the middle to the right edge.</param>
    /// <param name="along">From the middle to the upper edge.</param>
    protected static void Place(Span<Vertex> corners, in Matrix4x4 toWorld, Vector2 middle, Vector2 across, Vector2 along, Color color, Rect uv)
    {
        corners[0] = new Vertex(At(middle - across - along, toWorld), color, uv.Min);
        corners[1] = new Vertex(At(middle - across + along, toWorld), color, new Vector2(uv.Min.X, uv.Max.Y));
        corners[2] = new Vertex(At(middle + across + along, toWorld), color, uv.Max);
        corners[3] = new Vertex(At(middle + across - along, toWorld), color, new Vector2(uv.Max.X, uv.Min.Y));
    }

    protected static Vector3 At(Vector2 place, in Matrix4x4 toWorld) => Vector3.Transform(new Vector3(place, 0), toWorld);
}
