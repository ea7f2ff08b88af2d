namespace Velmo;

/// <summary>Fits a camera to the window: a wide one shows more at the sides, a narrow one more above and below.</summary>
public sealed class CameraSizeUpdater : Component
{
    [Part] private readonly Camera camera = null!;

    public enum BaseType
    {
        Both = 0,
        Width = 1,
        Height = 2,
    }

    public float BaseWidth { get; set; } = 1920;

    public float BaseHeight { get; set; } = 1080;

    public float PixelPerUnit { get; set; } = 108;

    /// <summary>What stays in view.</summary>
    public BaseType Keeps { get; set; }

    public float OrthographicSize => camera.HalfHeight;

    protected override void OnCreated() => UpdateOrthographicSize();

    protected override void OnUpdate() => UpdateOrthographicSize();

    private void UpdateOrthographicSize()
    {
        float size = BaseHeight / PixelPerUnit / 2, tallness = (float)Screen.Height / Screen.Width * BaseWidth / BaseHeight;
        bool keepsWidth = Keeps == BaseType.Width || (Keeps == BaseType.Both && tallness >= 1);
        camera.HalfHeight = keepsWidth ? size * tallness : size;
    }
}
