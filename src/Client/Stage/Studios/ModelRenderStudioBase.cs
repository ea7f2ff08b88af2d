namespace Velmo;

/// <summary>A little set in the world. Its camera films one model into a picture for flat screens; the lights turn with the camera.</summary>
public abstract class ModelRenderStudioBase : Component
{
    /// <summary>Grey light at this strength leaves colours as they are.</summary>
    public const float NeutralIntensity = 2;

    /// <summary>Studios stand side by side, so far that nobody leans into the next one.</summary>
    private const float Distance = 4;

    private const int STUDIO_MAX = 8;

    /// <summary>Width and height of the picture in a window 1080 high.</summary>
    private const int Pixels = 1024;

    /// <summary>Without a graphics card so many frames share a picture: the screen around it stays quick.</summary>
    private const int SoftwareFrames = 3;

    private static int StudioIndex;

    [Part] protected readonly SceneObject stageRoot = null!;
    [Part] private readonly SceneObject cameraRoot = null!;
    [Part] private readonly Camera renderCamera = null!;
    private CameraSettingData? cameraSetting;
    private int framesSinceFilmed;

    public RenderTexture? RenderTexture { get; private set; }

    /// <summary>The last picture of whoever stood here before; none while it is still the first one.</summary>
    public RenderTexture? LastPicture { get; private set; }

    /// <summary>Somebody has taken the place of another, and is filmed into a picture of their own.</summary>
    public Action? OnReplaced { get; set; }

    /// <summary>Nobody is filmed for a picture that nobody sees.</summary>
    public bool IsWatched { get; set; } = true;

    /// <summary>What stands there; none before the first one is ready.</summary>
    protected SceneObject? Model { get; set; }

    /// <summary>The picture stays as it is.</summary>
    protected bool IsHeld { get; set; }

    private static bool DrawsInSoftware => GameLoop.Current.Graphics.DrawsInSoftware;

    public void Initialize()
    {
        cameraSetting ??= CreateCameraSetting();
        Transform.LocalPosition = new Vector3(StudioIndex * Distance, 0, 0);
        StudioIndex = (StudioIndex + 1) % STUDIO_MAX;
        RenderTexture = CreatePicture();
        renderCamera.Target = RenderTexture;
        PlaceCamera(cameraSetting.NearPosition);
        AddLights();
    }

    /// <summary>Turns the camera around the model.</summary>
    /// <param name="x">In degrees; above 0 the model's front turns to the left.</param>
    /// <param name="y">Nobody is seen from above or below.</param>
    public void Rotate(float x, float y)
    {
        if (Model.IsAlive()) cameraRoot.Transform.LocalEulerAngles += new Vector3(0, -x, 0);
    }

    /// <summary>From near one sees the face, from afar the whole body.</summary>
    /// <param name="zoomVec">Added to half the height that the camera sees, in metres.</param>
    public void Zoom(float zoomVec)
    {
        if (cameraSetting is not { } setting) return;
        renderCamera.HalfHeight = Math.Clamp(renderCamera.HalfHeight + zoomVec, setting.NearSize, setting.FarSize);
        PlaceCamera(float.Lerp(setting.NearPosition, setting.FarPosition, (renderCamera.HalfHeight - setting.NearSize) / (setting.FarSize - setting.NearSize)));
    }

    public virtual void Tap()
    {
    }

    public virtual new void Destroy()
    {
        UnloadModel();
        SceneObject.Destroy();
    }

    protected void UnloadModel()
    {
        if (Model.IsAlive()) Model.DestroyImmediate();
        Model = null;
    }

    /// <summary>Leaves the picture as it is, and goes on with another one, from this frame on.</summary>
    protected void KeepLastPicture()
    {
        (RenderTexture, LastPicture) = (LastPicture ?? CreatePicture(), RenderTexture);
        renderCamera.Target = RenderTexture;
        framesSinceFilmed = SoftwareFrames;
        OnReplaced?.Invoke();
    }

    protected abstract CameraSettingData CreateCameraSetting();

    protected override void OnLateUpdate()
    {
        if (RenderTexture is null) return;
        FitPixels();
        renderCamera.Enabled = IsWatched && !IsHeld && Model.IsAlive() && IsDue();
    }

    /// <summary>Also when the scene has ended around it.</summary>
    protected override void OnDestroyed()
    {
        RenderTexture?.DestroyImmediate();
        LastPicture?.DestroyImmediate();
        RenderTexture = LastPicture = null;
    }

    private static RenderTexture CreatePicture() => new(Pixels, Pixels) { Name = "ModelStudio", Samples = 4 };

    private void AddLights()
    {
        GraphicsUtility.CreateGlobalSettings(SceneObject);
        GraphicsUtility.CreateDirectionalLight(cameraRoot).Transform.LocalEulerAngles = new Vector3(45, -120, 0);
        VelmoCharacterAmbientLight air = GraphicsUtility.CreateCharacterAmbientLight(0, cameraRoot);
        air.Reset();
        air.Intensity = NeutralIntensity;
        GraphicsUtility.CreateCharacterRimLight(0, cameraRoot).Color = Color.Black;
        GraphicsUtility.CreateGlobalSpotLight(cameraRoot);
    }

    private void PlaceCamera(float height) => renderCamera.Transform.LocalPosition = renderCamera.Transform.LocalPosition with { Y = height };

    /// <summary>People stay as sharp as the words beside them when the window grows. Without a graphics card soft ones that move are better.</summary>
    private void FitPixels()
    {
        float density = DrawsInSoftware ? 0.5f : Math.Clamp(Screen.Height / ScreenManager.BASE_SCREEN_SIZE.Y, 1, 2);
        int size = (int)(Pixels * density);
        RenderTexture!.Resize(size, size);
    }

    private bool IsDue()
    {
        if (DrawsInSoftware && ++framesSinceFilmed < SoftwareFrames) return false;
        // While nothing at all is drawn, the next picture stays due.
        framesSinceFilmed = GameLoop.Current.Graphics.IsResting ? SoftwareFrames : 0;
        return true;
    }

    /// <summary>How near a camera may come.</summary>
    /// <param name="NearSize">Half the height that it sees then, in metres.</param>
    /// <param name="NearPosition">How high it stands then.</param>
    protected sealed record CameraSettingData(float NearSize, float FarSize, float NearPosition, float FarPosition);
}
