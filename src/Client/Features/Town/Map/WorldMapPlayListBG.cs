/*
 * Covers the map with a picture that a sprite mask wipes in and out. Initialize comes first, since
 * it stores the camera that Follow reads at each late update, sets the spot the wipe grows from
 * and leaves the object inactive. Show and Hidden then take CurrentStatus through Showing, Show,
 * Closing and None. Both run through Wipe, which keeps its motion in the wipe field and kills the
 * former one before it starts another.
 */
namespace Velmo;

/// <summary>The night behind the Velmo worlds. It grows out of the switch button over the map, and goes back into it.</summary>
public sealed class WorldMapPlayListBG : Component
{
    public const string Picture = "bg_velmo";

    private const float ShowTime = 0.7f, HideTime = 0.45f;

    /// <summary>When the worlds appear in it: as a share of the way.</summary>
    private const float TimeOfUI = 0.55f;

    /// <summary>In units of the map: from any corner of a window it reaches the other one.</summary>
    private const float MaskReach = 7200;

    private const float Drift = 0.05f;

    /// <summary>The canvas that the picture covers.</summary>
    private static readonly Vector2 Covered = new(2760, 1780);

    [Part] private readonly SpriteMask mask = null!;
    [Part] private readonly SceneObject emitTransform = null!;
    [Part] private readonly AreaSpriteRenderer background = null!;
    [Part] private readonly ParticleSystem triParticle = null!;
    private WorldMapCamera camera = null!;
    private Motion? wipe;

    public enum Status
    {
        None = 0,
        Showing = 1,
        Show = 2,
        Closing = 3,
    }

    public Status CurrentStatus { get; private set; }

    public bool IsActive => CurrentStatus != Status.None;

    public bool IsDuringTransition => CurrentStatus is Status.Showing or Status.Closing;

    /// <param name="emitTransform">Where it grows from, on the interface.</param>
    public void Initialize(WorldMapCamera camera, Transform emitTransform, Camera uiCamera)
    {
        this.camera = camera;
        Follow();
        Transform source = this.emitTransform.Transform;
        source.Position = camera.ViewCamera.ScreenToWorld(uiCamera.WorldToScreen(emitTransform.Position) with { Z = 0 });
        source.LocalPosition = source.LocalPosition with { Z = 0 };
        background.Sprite.Sprite ??= AssetManager.Instance.LoadAssetBundle<Sprite>(AssetBundleNames.GetWorldMapBackgroundName("normal"), Picture);
        // The setter is run for its effect: it fits the scale to the picture, which may only now
        // have been loaded. With a size type of Auto it returns at once and nothing changes.
        background.PixcelSize = background.PixcelSize;
        mask.Sprite ??= new Sprite(NoteMask.Rings);
        mask.Transform.LocalScale = new Vector3(new Vector2(MaskReach / mask.Sprite.Size.X), 1);
        triParticle.Rate = RandomNumbers.General.Range(1f, 2f);
        triParticle.Velocity = new Vector3(-Drift, Drift, 0) * ScreenManager.Instance.ContentSize.Y;
        wipe?.Kill();
        SceneObject.SetActive(false);
        CurrentStatus = Status.None;
    }

    public void Show(Action? onFinished, Action? onShowUI, bool skipAnimation)
    {
        CurrentStatus = Status.Showing;
        SceneObject.SetActive(true);
        bool isUIShown = false;
        Wipe(1, 0, skipAnimation ? 0 : ShowTime, way =>
        {
            // The share is eased, so 0.55 is passed after about 0.36 of the 0.7 seconds. The flag
            // keeps later steps from calling onShowUI again. A skipped animation passes 1 straight
            // away, so onShowUI still runs, and before onFinished.
            if (isUIShown || way < TimeOfUI) return;
            isUIShown = true;
            SystemUtility.SafeCallback(onShowUI);
        }, () =>
        {
            CurrentStatus = Status.Show;
            SystemUtility.SafeCallback(onFinished);
        });
    }

    public void Hidden(Action? onFinished)
    {
        CurrentStatus = Status.Closing;
        Wipe(0, 1, HideTime, null, () =>
        {
            // State first, callback last: whoever is called back already finds it inactive.
            CurrentStatus = Status.None;
            SceneObject.SetActive(false);
            SystemUtility.SafeCallback(onFinished);
        });
    }

    protected override void OnLateUpdate() => Follow();

    /// <summary>It covers what the camera sees, however the window changes.</summary>
    private void Follow()
    {
        // Content of 3312 by 1780 gives 1.2 and 1, and the larger one counts, so both sides are
        // filled. Below the covered canvas the factor stays at 1.
        Vector2 size = ScreenManager.Instance.ContentSize / Covered;
        Transform.LocalPosition = camera.Transform.LocalPosition with { Z = 0 };
        Transform.LocalScale = new Vector3(new Vector2(camera.OrthoSize * MathF.Max(1, MathF.Max(size.X, size.Y))), 1);
    }

    private void Wipe(float from, float to, float seconds, Action<float>? onWay, Action onFinished)
    {
        wipe?.Kill();
        if (seconds <= 0)
        {
            // Without time to spend, the end is set and onFinished runs before Wipe returns, so a
            // caller of Show gets both callbacks within that call.
            Set(1);
            onFinished();
            return;
        }

        float way = 0;
        Set(0);
        wipe = Motion.To(() => way, Set, 1, seconds).With(Ease.InOutCubic).On(this).OnFinish(onFinished);

        void Set(float share)
        {
            way = share;
            mask.CutOff = float.Lerp(from, to, share);
            onWay?.Invoke(share);
        }
    }
}
