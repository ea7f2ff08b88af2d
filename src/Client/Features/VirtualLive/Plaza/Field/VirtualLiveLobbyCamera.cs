using Velmo.Live;

namespace Velmo;

/// <summary>
/// Follows one's own avatar from above. It films a picture that is higher than the screen and whose lowest part is not shown: else half of it would be
/// pavement, and the sea never seen.
/// </summary>
public sealed class VirtualLiveLobbyCamera : Component
{
    public const float FocusLeftMax = -SquareThing.CameraAside, FocusRightMax = SquareThing.CameraAside, FocusNearMax = -2.5f, FocusFarMax = SquareThing.CameraAhead;

    /// <summary>Of the screen's height, below it.</summary>
    private const float Hidden = 0.3f;

    private const float Nearest = 0.55f, Farthest = 1, Begin = 0.66f, FieldOfView = 70, Follow = 0.1f;

    private readonly StagePixels pixels = new();
    private readonly Vector3 offset = new(0, 2.5f, -SquareThing.CameraBehind), bindOffset = new(0, 0.25f, 0);
    private Transform? followTarget;
    private Vector3 smoothedPosition;
    private RenderTexture picture = null!;
    private PostEffect lens = null!;
    private RawImage film = null!;

    public Camera ViewCamera { get; private set; } = null!;

    /// <summary>1 is far.</summary>
    public float Distance { get; private set; } = Begin;

    private Vector3 Focus
    {
        get
        {
            Vector3 focus = followTarget!.Position + bindOffset;
            return new(Math.Clamp(focus.X, FocusLeftMax, FocusRightMax), focus.Y, Math.Clamp(focus.Z, FocusNearMax, FocusFarMax));
        }
    }

    private Vector3 Desired => Focus + offset * new Vector3(Distance, Distance * Distance, Distance);

    public void BindFollowTarget(Transform target)
    {
        followTarget = target;
        smoothedPosition = ViewCamera.Transform.Position;
        AdjustTargetPosition();
    }

    /// <summary>Stands behind the avatar at once.</summary>
    public void AdjustTargetPosition()
    {
        if (followTarget is not null) smoothedPosition = Desired;
    }

    public void AddDistance(float delta) => Distance = Math.Clamp(Distance + delta, Nearest, Farthest);

    /// <summary>A tenth of the way in each sixtieth of a second.</summary>
    public void UpdateProcess()
    {
        if (followTarget is not { } target || !target.SceneObject.IsAlive()) return;
        Vector3 desired = Desired;
        smoothedPosition = Vector3.Lerp(smoothedPosition, desired, 1 - MathF.Pow(1 - Follow, Time.DeltaTime * 60));
        ViewCamera.Transform.Rotation = Angles.Along(Focus - desired);
        ViewCamera.Transform.Position = smoothedPosition;
    }

    /// <summary>Pixels of the screen, and how far off it is; behind the camera that is below 0.</summary>
    public Vector3 ToScreen(Vector3 world)
    {
        Vector3 seen = ViewCamera.WorldToScreen(world);
        return new Vector3(seen.X / picture.Width * Screen.Width, (seen.Y / picture.Height * (1 + Hidden) - Hidden) * Screen.Height, seen.Z);
    }

    /// <summary>What lies so far off, at a pixel of the screen.</summary>
    public Vector3 ToWorld(Vector3 screen) => ViewCamera.ScreenToWorld(
        new Vector3(screen.X / Screen.Width * picture.Width, (screen.Y / Screen.Height + Hidden) / (1 + Hidden) * picture.Height, screen.Z));

    public (Vector3 From, Vector3 Way) RayAt(Vector2 screenPoint)
    {
        Vector3 near = ToWorld(new Vector3(screenPoint, ViewCamera.Near));
        return (near, ToWorld(new Vector3(screenPoint, ViewCamera.Far)) - near);
    }

    protected override void OnCreated()
    {
        SceneObject main = CameraUtility.CreateMainCamera(SceneObject);
        picture = new RenderTexture(16, 16);
        FitPicture();
        main.GetComponent<MainCamera>()!.Setup(picture);
        lens = main.GetComponentInChildren<PostEffect>()!;
        (lens.Quality, lens.TransitionRange, lens.FocalRegion) = (GameLoop.Current.Graphics.DrawsInSoftware ? RenderingQuality.Low : RenderingQuality.High, 50, 14);
        ViewCamera = lens.GetComponent<Camera>()!;
        (ViewCamera.Layers, ViewCamera.Far) = (RenderLayers.Mask("Lobby"), 120);
        Transform parameters = main.FindDeep("parameterTransform")!.Transform;
        (parameters.LocalPosition, parameters.LocalScale) = (new Vector3(0, 0, FieldOfView / 100), new Vector3(6, 0, 0));

        film = new SceneObject("film", ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_BG), isRect: true).AddComponent<RawImage>();
        film.SceneObject.SetAsFirstSibling();
        film.RectTransform.Stretch();
        (film.RectTransform.AnchorMin, film.Texture, film.IsHitTarget) = (new Vector2(0, -Hidden), picture, false);
    }

    /// <summary>The window may have another size now, or the graphics card too much to do.</summary>
    protected override void OnUpdate()
    {
        pixels.Count(Time.UnscaledDeltaTime);
        FitPicture();
    }

    protected override void OnDestroyed()
    {
        film.OrNone()?.SceneObject.Destroy();
        picture.DestroyImmediate();
    }

    private void FitPicture()
    {
        int rows = Math.Min(pixels.SizeFor(MVQualityType.High).Height, Screen.Height), width = rows * Screen.Width / Screen.Height, height = (int)(rows * (1 + Hidden));
        if (picture.Width != width || picture.Height != height) picture.Resize(width, height);
    }
}
