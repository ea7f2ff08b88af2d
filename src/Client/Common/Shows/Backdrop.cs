namespace Velmo;

/// <summary>What lies behind a picture: light in one colour that becomes another, rays, and rings that run outwards.</summary>
public sealed class Backdrop : PicturePainter
{
    private const int Rings = 3;

    private static readonly ValueName InnerValue = "_Inner", MiddleValue = "_Middle", OuterValue = "_Outer", CentreValue = "_Centre", RingValue = "_Ring", TimeValue = "_Time", AspectValue = "_Aspect";

    private readonly Material material = new(Shader.Find("Velmo/Backdrop"));

    public Color Inner { get; set; }

    public Color Middle { get; set; }

    public Color Outer { get; set; }

    /// <summary>What is left when the light has gone.</summary>
    public Color Night { get; set; } = Color.Parse("#0a0820");

    /// <summary>How much of the light is there. It comes from the middle, and goes out from the edges inwards.</summary>
    public float Light { get; set; } = 1;

    public float Reach { get; set; } = 1;

    public float Rays { get; set; } = 1;

    /// <summary>When the first ring leaves the middle, and how soon another follows.</summary>
    public Vector2 RingTimes { get; set; }

    /// <summary>How far they run, how wide they are, how bright.</summary>
    public Vector3 Ring { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        ShaderValues values = material.Values;
        values.Set(InnerValue, Color.Lerp(Night, Inner, Light));
        values.Set(MiddleValue, Color.Lerp(Night, Middle, Light * Light));
        values.Set(OuterValue, Color.Lerp(Night, Outer, Light * Light * Light));
        values.Set(CentreValue, new Vector4(0.5f, 0.52f, Reach * (0.75f + 0.25f * Light), Rays * Light));
        Span<Vector4> rings = stackalloc Vector4[Rings];
        for (int i = 0; i < Rings; i++)
        {
            float age = Age - RingTimes.X - RingTimes.Y * i;
            if (age > 0) rings[i] = new Vector4(Ring.X * (1 - MathF.Exp(-age * 2.2f)), Ring.Y, Ring.Z * Light * MathF.Exp(-age * 2.5f), 0);
        }

        values.Set(RingValue, rings);
        values.Set(TimeValue, Age);
        values.Set(AspectValue, camera.Aspect);
        AddGround(list, material);
    }
}
