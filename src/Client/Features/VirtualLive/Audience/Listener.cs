namespace Velmo;

/// <summary>Somebody in the crowd: three rows of numbers for the graphics card.</summary>
public record struct Listener()
{
    public Vector3 Place { get; set; }

    /// <summary>In radians; 0 looks along z.</summary>
    public float Turn { get; set; }

    /// <summary>The number of the pose that they share with others.</summary>
    public int Pose { get; set; }

    public float Size { get; set; } = 1;

    public int Coat { get; set; }

    /// <summary>What is worn on the head, counted from 1; 0 is nothing.</summary>
    public int Thing { get; set; }

    public Color Skin { get; set; } = Color.White;

    /// <summary>Black is a light that is off.</summary>
    public Color Left { get; set; }

    public Color Right { get; set; }

    public bool IsShown { get; set; }

    public readonly void Write(Span<Vector4> rows)
    {
        rows[0] = new Vector4(Place, Turn);
        rows[1] = new Vector4(Pose, Size, Coat, Pack(Skin));
        rows[2] = new Vector4(Pack(Left), Pack(Right), 0, 0);
    }

    /// <summary>Three bytes fit a float exactly.</summary>
    private static float Pack(Color it) => MathF.Round(Math.Clamp(it.R, 0, 1) * 255) * 65536 + MathF.Round(Math.Clamp(it.G, 0, 1) * 255) * 256 + MathF.Round(Math.Clamp(it.B, 0, 1) * 255);
}
