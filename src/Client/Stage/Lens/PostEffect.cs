namespace Velmo;

/// <summary>
/// The lens of a stage's camera. The camera fills three pictures at once: colours, how far each pixel is out of focus, and what shines by
/// itself. They become one, with blur, glow and a light over the whole picture. Clips move the numbers.
/// </summary>
public sealed partial class PostEffect : Component
{
    private static readonly Color Gray = new(0.5f, 0.5f, 0.5f);

    /// <summary>Clips can move the lens by this object: a hundredth of the field of view is its Z, the focus distance its width.</summary>
    [Part] private readonly Transform? parameterTransform = null;

    private readonly Bloom bloom = new();
    private Camera? currentCamera;
    private RenderTexture? renderTexture, colorTex, depthTex, brightnessTex, bloomBuffer;
    private ScreenSize screenSize;

    public PostEffect() => Reset();

    /// <summary>In metres, as all distances here.</summary>
    public float FocusDistance { get; set; }

    /// <summary>From where all is sharp to where all is blurred. Without any, nothing is blurred.</summary>
    public float TransitionRange { get; set; }

    /// <summary>How deep the place is where all is sharp.</summary>
    public float FocalRegion { get; set; }

    /// <inheritdoc cref="Bloom.Intensity"/>
    public float Intensity { get; set; }

    /// <inheritdoc cref="Bloom.Scatter"/>
    public float Scatter { get; set; }

    /// <summary>The picture is tinted from the dark colour at one place to the bright one at another. Gray changes nothing.</summary>
    public Color BrightColor { get; set; }

    public Color DarkColor { get; set; }

    /// <summary>Places in the picture run from (0, 0) at its lower left to (1, 1).</summary>
    public Vector2 BrightPosition { get; set; }

    public Vector2 DarkPosition { get; set; }

    /// <summary>Light that falls into the lens.</summary>
    public Color IncidentLightColor { get; set; }

    public Vector2 IncidentLightPosition { get; set; }

    /// <summary>How far it reaches, in heights of the picture.</summary>
    public float IncidentLightLength { get; set; }

    /// <summary>How colourful the soft picture is that <see cref="SatAlpha"/> lays over the sharp one.</summary>
    public float Sat { get; set; }

    public float SatAlpha { get; set; }

    /// <summary>0 is a black picture, 1 a white one.</summary>
    public float FadeOut { get; set; }

    public SaturationModule SaturationModule { get; set; } = new(false);

    public RenderingQuality Quality { get; set; }

    /// <summary>On: nobody sees its picture, and it makes none.</summary>
    public bool IsResting { get; set; }

    /// <summary>On: glow never makes a colour white, however bright both are.</summary>
    public bool NewBloomBlend { get; set; }

    /// <summary>The layers that the camera sees.</summary>
    public LayerMask CullingMask => CurrentCamera.Layers;

    /// <summary>The size of the pictures that are blurred: nobody sees that they are small.</summary>
    public ScreenSize PostTextureSize { get; private set; }

    /// <summary>A quarter of the work where there is the least detail.</summary>
    private static int WorkingHeight => GameLoop.Current.Graphics.Detail > (int)GraphicsQuality.Low ? 256 : 128;

    private Camera CurrentCamera => currentCamera ??= this.GetComponent<Camera>()!;

    private bool DrawsEveryFrame => Quality == RenderingQuality.High || renderTexture is null;

    /// <param name="renderTexture">Where the final picture goes; none is the screen.</param>
    public void Setup(RenderTexture? renderTexture)
    {
        ReleaseTargets();
        this.renderTexture = renderTexture;
        (int width, int height) = screenSize = OutputSize();
        depthTex = new RenderTexture(width, height) { HasDepth = false };
        brightnessTex = new RenderTexture(width, height) { HasDepth = false };
        // Smooth edges cost a graphics card little, and a processor everything.
        int samples = GameLoop.Current.Graphics.DrawsInSoftware ? 1 : 4;
        CurrentCamera.Target = colorTex = new RenderTexture(width, height) { Samples = samples, Beside = [depthTex, brightnessTex] };
        SetupSmallPictures(WorkingHeight);
    }

    private void SetupSmallPictures(int height)
    {
        bloomBuffer?.DestroyImmediate();
        PostTextureSize = new ScreenSize(Math.Max(1, (int)MathF.Round((float)screenSize.Width / screenSize.Height * height)), height);
        bloomBuffer = new RenderTexture(PostTextureSize.Width, height, Bloom.Format) { HasDepth = false, MipmapLevels = Bloom.DownCount - 1 };
        bloom.Setup(PostTextureSize.Width, height);
    }

    /// <summary>Back to a plain lens.</summary>
    public void Reset()
    {
        (FocusDistance, TransitionRange, FocalRegion) = (10, 5, 2);
        (Intensity, Scatter) = (0.1f, 2);
        (BrightColor, DarkColor, BrightPosition, DarkPosition) = (Gray, Gray, default, default);
        (IncidentLightColor, IncidentLightPosition, IncidentLightLength) = (Color.Black, default, 0);
        (Sat, SatAlpha, FadeOut) = (1, 0, 0.5f);
        if (parameterTransform is null) return;
        (parameterTransform.LocalPosition, parameterTransform.LocalScale) = (new Vector3(0, 0, 0.5f), new Vector3(FocusDistance, 0, 0));
    }

    protected override void OnCreated() => CurrentCamera.Drawn += ComposeDrawn;

    protected override void OnDestroyed()
    {
        ReleaseTargets();
        bloom.Dispose();
    }

    protected override void OnLateUpdate()
    {
        if (renderTexture is null && screenSize != OutputSize()) Setup(null);
        else if (colorTex is not null && PostTextureSize.Height != WorkingHeight) SetupSmallPictures(WorkingHeight);
        if (parameterTransform is not null)
        {
            CurrentCamera.FieldOfView = VelmoCameraAspect.CalculateVerticalFov(parameterTransform.LocalPosition.Z * 100);
            FocusDistance = parameterTransform.LocalScale.X;
        }

        TellShaders(GameLoop.Current.Graphics.GlobalValues);
        CurrentCamera.Enabled = !IsResting && (DrawsEveryFrame || Time.Frame % 2 == 0);
        if (!IsResting && !CurrentCamera.Enabled) Compose();
    }

    private ScreenSize OutputSize() => renderTexture is { } it ? new ScreenSize(it.Width, it.Height) : new ScreenSize(Screen.Width, Screen.Height);

    private void ComposeDrawn(Camera camera)
    {
        if (DrawsEveryFrame) Compose();
    }

    private void ReleaseTargets()
    {
        foreach (RenderTexture? it in (ReadOnlySpan<RenderTexture?>)[colorTex, depthTex, brightnessTex, bloomBuffer]) it?.DestroyImmediate();
    }
}
