namespace Velmo;

/// <summary>The shadow under somebody's feet: soft at night, long and away from the sun when that is low.</summary>
public sealed class AreaFigureShadow : Renderer
{
    /// <summary>Shadows lie under all people and things.</summary>
    private const int UnderAll = -5000;

    private const float Width = 96, Height = 22, Softness = 12, Reach = 46;

    private static readonly Color Dark = Color.Parse("#3D2E6B");

    public SkeletonModel? Figure { get; set; }

    public AreaHour? Hour { get; set; }

    protected override void OnCreated() => (SortingLayer, SortingOrder) = (SortingLayers.Find("AreaObject"), UnderAll);

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Figure?.Skeleton is not { Color.A: > 0 } figure || Hour is null) return;
        bool isSunny = Hour.SunWay is > 0 and < 1;
        float low = isSunny ? 1 - MathF.Sin(MathF.PI * Hour.SunWay) : 0, away = isSunny ? MathF.Sign(Hour.SunWay - 0.5f) * -low : 0;
        Matrix4x4 place = Matrix4x4.CreateTranslation(away * Reach, 0, 0) * Transform.LocalToWorld;
        list.AddShape(Shape.Ellipse(new Vector2(Width * (1 + low), Height)) with { Blur = Softness }, place, Dark.WithAlpha((isSunny ? 0.42f : 0.34f) * figure.Color.A));
    }
}
