namespace Velmo;

/// <summary>The note that came out of the water. It opens like a shutter, and may close again.</summary>
public sealed class OpeningNote : PicturePainter
{
    private static readonly ValueName ColorValue = "_Color", ShadeValue = "_Shade", AirValue = "_Air", LightValue = "_Light", OpenValue = "_Open";

    /// <summary>The glow around a note needs so much more room than its paper.</summary>
    private const float Room = 5.2f;

    private readonly Material material = new(Shader.Find("Velmo/SealedNote"));

    public Color Shade { get; set; }

    public float Size { get; set; } = 1;

    /// <summary>The fire inside.</summary>
    public float Light { get; set; } = 1;

    public float Open { get; set; }

    public float Opacity { get; set; } = 1;

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Opacity <= 0 || Size <= 0) return;
        material.Values.Set(ColorValue, Color);
        material.Values.Set(ShadeValue, Shade);
        material.Values.Set(AirValue, Color with { A = 0.7f });
        material.Values.Set(LightValue, Light);
        material.Values.Set(OpenValue, Open);
        AddQuad(list, Texture.White, material, new Vector3(0, 0, Distance), new Vector2(Size * Room), 0, Color.White with { A = Opacity });
    }
}
