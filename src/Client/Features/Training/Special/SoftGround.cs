namespace Velmo;

/// <summary>The old picture lies far behind itself, out of focus and ever darker.</summary>
public sealed class SoftGround : CardPainter
{
    private const float Blur = 9;

    private readonly RenderTexture soft = new(480, 296);

    /// <summary>Between them it sinks into the dark.</summary>
    public Vector2 Dims { get; set; } = new(1, 2.8f);

    public override void Show(Texture? picture, Texture? ground, Texture? person)
    {
        base.Show(picture, ground, person);
        if (picture is not null) GameLoop.Current.Graphics.Blur(picture, soft, Blur);
    }

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Picture is null) return;
        float light = 0.42f - 0.3f * Course.Smooth(Age, Dims.X, Dims.Y);
        AddQuad(list, soft, null, new Vector3(0, 0, Distance + 4), Cover(camera, soft, 1.6f), 0, new Color(light * 0.92f, light * 0.9f, light * 1.15f));
    }

    protected override void OnDestroyed() => soft.Destroy();
}
