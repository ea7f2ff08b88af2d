namespace Velmo;

/// <summary>Light that falls in from both sides of the picture, whatever its shape.</summary>
public sealed class SideLight : Renderer
{
    public Color Light { get; set; } = Color.White;

    /// <summary>How far in it reaches, in units of the field.</summary>
    public float Width { get; set; } = 1.76f;

    public float Alpha { get; set; }

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Alpha <= 0.003f) return;
        float half = LiveCorner.HalfHeight, edge = half * VelmoCameraAspect.CurrentAspect;
        Color full = Light.WithAlpha(Light.A * Alpha), none = Light.WithAlpha(0);
        Shape area = Shape.Box(new Vector2(Width, 2 * half));
        list.AddShape(area, Matrix4x4.CreateTranslation(Width / 2 - edge, 0, 0) * Transform.LocalToWorld, new Gradient(full, none, 90));
        list.AddShape(area, Matrix4x4.CreateTranslation(edge - Width / 2, 0, 0) * Transform.LocalToWorld, new Gradient(none, full, 90));
    }
}
