namespace Velmo;

/// <summary>A screen on a stage: what a camera films, or a picture that moves.</summary>
public sealed class LiveMonitor : StageProp
{
    public enum ImageType
    {
        MainCamera, SubCamera, AnimationSheet,
    }

    private const float Shape = 16 / 9f;

    private static readonly List<LiveMonitor> instances = [];

    /// <summary>What the cameras of the show have filmed last. Without a picture screens are white.</summary>
    public static Texture? MainCameraRenderTexture { get; set; }

    /// <inheritdoc cref="MainCameraRenderTexture"/>
    public static Texture? SubCameraRenderTexture { get; set; }

    /// <summary>Seconds of the song: moving pictures follow it.</summary>
    public static float MusicTime { get; set; }

    /// <summary>Whether any screen shows what the main camera films.</summary>
    public static bool ShowMainCamera => instances.Exists(static it => it is { Image: ImageType.MainCamera, IsActiveAndEnabled: true });

    public ImageType Image { get; set; }

    /// <summary>How many pictures stand side by side on the sheet.</summary>
    public int TileX { get; set; }

    /// <summary>How many rows of pictures it has.</summary>
    public int TileY { get; set; }

    /// <summary>Pictures in a second.</summary>
    public int Fps { get; set; }

    public float Brightness { get; set; } = 1;

    /// <summary>Lets all screens show at once what they were given.</summary>
    public static void Refresh()
    {
        foreach (LiveMonitor monitor in instances) monitor.OnLateUpdate();
    }

    protected override void OnCreated() => instances.Add(this);

    protected override void OnDestroyed() => instances.Remove(this);

    protected override void OnLateUpdate()
    {
        if (Values is not { } values) return;
        switch (Image)
        {
            case ImageType.MainCamera: SetTexture(values, MainCameraRenderTexture); break;
            case ImageType.SubCamera: SetTexture(values, SubCameraRenderTexture); break;
            case ImageType.AnimationSheet: SetTextureSheet(values); break;
        }

        values.Set(ShaderPropertyID.BRIGHTNESS_ID, Brightness);
        values.Set(ShaderPropertyID.LOCAL_TIME_ID, MusicTime);
    }

    /// <summary>Its middle, in the screen's shape.</summary>
    private static void SetTexture(ShaderValues values, Texture? picture)
    {
        Texture texture = picture.OrNone() ?? Texture.White;
        float aspect = (float)texture.Width / texture.Height, width = MathF.Min(Shape / aspect, 1), height = MathF.Min(aspect / Shape, 1);
        Show(values, texture, new Vector4(width, height, (1 - width) / 2, (1 - height) / 2), Vector4.One);
    }

    private void SetTextureSheet(ShaderValues values)
    {
        var sheet = new Vector4(1f / Math.Max(TileX, 1), 1f / Math.Max(TileY, 1), Math.Max(TileX * TileY, 1), Math.Max(Fps, 1));
        Show(values, Renderer!.SharedMaterial?.Values.Texture(ShaderPropertyID.MAIN_TEX_ID), new Vector4(1, 1, 0, 0), sheet);
    }

    private static void Show(ShaderValues values, Texture? texture, Vector4 part, Vector4 sheet)
    {
        if (values.Texture(ShaderPropertyID.MAIN_TEX_ID) != texture) values.Set(ShaderPropertyID.MAIN_TEX_ID, texture);
        values.Set(ShaderPropertyID.MAIN_TEX_ST_ID, part);
        values.Set(ShaderPropertyID.SHEET_VALUE_ID, sheet);
    }
}
