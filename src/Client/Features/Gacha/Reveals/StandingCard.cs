namespace Velmo;

/// <summary>The person alone, who steps out before the colours of the unit.</summary>
public sealed class StandingCard : CardPainter
{
    private const float Size = 1.06f;

    /// <summary>Where it stands, as a part of the window's width from the middle. A shadow lies aside.</summary>
    public float X { get; set; } = 0.14f;

    /// <summary>On: only the outline, in its colour.</summary>
    public bool IsShadow { get; set; }

    private readonly Material shadow = new(Shader.Find("Velmo/CardShadow"));

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Picture is null) return;
        float comes = Course.Back(Age, 0, 0.42f, 1.6f), breath = 0.004f * MathF.Sin(Age * 1.7f);
        float high = High * Size * (0.55f + 0.45f * comes + breath);
        var size = new Vector2(high * Picture.Width / Picture.Height, high);
        // From the same ground: whoever grows, grows upwards.
        var middle = new Vector3(X * WideFor(camera) + 0.9f * (1 - comes), (high - High) / 2 - 0.08f * High * Size, Distance);
        Color tone = Color with { A = Color.A * Course.Share(Age, 0, 0.12f) };
        AddQuad(list, Picture, IsShadow ? shadow : null, middle, size, 0, tone);
    }
}
