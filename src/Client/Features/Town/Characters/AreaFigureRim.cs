namespace Velmo;

/// <summary>The bright rim that the low sun or the nearest lamp leaves on somebody. It ties small people to the light of their place.</summary>
public sealed class AreaFigureRim : Renderer
{
    /// <summary>How far it looks out, and how high faces and lamps are.</summary>
    private const float Width = 2.6f, Face = 150, Lamp = 380;

    /// <summary>From here on a lamp does not reach anybody.</summary>
    private const float LampReach = 525;

    private static readonly ValueName Glow = new("_Glow");
    private static readonly Material Rim = new(Shader.Find("Velmo/AreaRim"));

    private readonly SkeletonPainter painter = new();

    public SkeletonModel? Figure { get; set; }

    public AreaDataController? Area { get; set; }

    protected override void OnCreated() => (SortingLayer, Values) = (SortingLayers.Find("AreaObject"), new ShaderValues());

    protected override void Draw(DrawList list, Camera camera)
    {
        if (Figure?.Skeleton is not { Color.A: > 0 } figure || Area is not { Hour: { } hour } area) return;
        Vector2 face = area.Transform.InverseTransformPoint(Figure.Transform.Position).AsVector2() + new Vector2(0, Face);
        (Vector2 towards, float strength) = FromLamp(area, hour, face);
        (Vector2 sun, float low) = FromSun(hour, area.Transform.InverseTransformPoint(camera.Transform.Position).X - face.X);
        if (low > strength) (towards, strength) = (sun, low);
        if (strength < 0.02f) return;
        Values!.Set(Glow, hour.Glow.WithAlpha(1).ToVector4() * strength);
        Figure.Pose();
        Vector2 step = Vector2.Normalize(towards) * Width * ScreenManager.Instance.RootScale;
        painter.Draw(list, figure, Figure.Transform.LocalToWorld * Matrix4x4.CreateTranslation(step.X, step.Y, 0), Rim, Values);
    }

    private static (Vector2 Towards, float Strength) FromLamp(AreaDataController area, AreaHour hour, Vector2 face)
    {
        (Vector2 towards, float strength) = (default, 0);
        float on = Math.Clamp(hour.Lit * 3 - 0.5f, 0, 1);
        if (on == 0) return default;
        foreach (Vector2 foot in area.LampPlaces)
        {
            Vector2 way = foot + new Vector2(0, Lamp) - face;
            float near = on * Math.Clamp(1.25f - way.Length() * 1.25f / LampReach, 0, 0.95f);
            if (near > strength) (towards, strength) = (way, near);
        }

        return (towards, strength);
    }

    /// <param name="middle">Where the middle of the view is, from the face on.</param>
    private static (Vector2 Towards, float Strength) FromSun(AreaHour hour, float middle)
    {
        if (!hour.HasSun) return default;
        float height = MathF.Sin(MathF.PI * Math.Clamp(hour.SunWay, 0, 1));
        return (new Vector2(middle + float.Lerp(-900, 300, hour.SunWay), 300), Math.Clamp(1.4f - height * 3.5f, 0, 0.9f));
    }
}
