namespace Velmo;

/// <summary>What lies behind the menus: the common background, or a picture from the asset store.</summary>
public sealed class ScreenLayerBackground : ScreenLayer
{
    private const string BundleFolder = "screen_layer/ui_screen/";

    [Part] private readonly CrossFader fader = null!;
    [Part] private readonly CommonBackground commonBackground = null!;
    private BackgroundType backgroundType;
    private Action<CrossFader.FinishedStatus>? onChangeBackgroundFinished;

    /// <summary>Counts what was asked for: a picture that arrives after a newer wish is not shown any more.</summary>
    private int lastWish;

    /// <summary>Every type but the common one is the number of a picture.</summary>
    public enum BackgroundType
    {
        /// <summary>A picture named by bundle and file.</summary>
        Unknown = 0,
        Common = 1,
        LiveResult = 2,

        /// <summary>Before a live: the lights are on, and nobody is there yet.</summary>
        Stage = 3,
    }

    /// <summary>All that it can show. A story switches it off for a while.</summary>
    [Part] public SceneObject Pictures { get; private set; } = null!;

    public BackgroundType GetCurrentBackgroundType() => backgroundType;

    /// <summary>Shows again what was shown last.</summary>
    public void ShowBackground(Action<CrossFader.FinishedStatus>? onFinished)
    {
        lastWish++;
        if (backgroundType == BackgroundType.Common)
        {
            commonBackground.Show(onFinished);
            fader.Hide();
        }
        else
        {
            commonBackground.Hide();
            fader.Show(onFinished);
        }
    }

    /// <summary>A picture that cannot be had leaves everything as it is, and nobody is called.</summary>
    public void ShowBackground(BackgroundType type, Action<CrossFader.FinishedStatus>? onFinished)
    {
        backgroundType = type;
        if (type == BackgroundType.Common) ShowBackground(onFinished);
        else Load(type, texture => fader.Show(texture, Covering(onFinished)));
    }

    /// <inheritdoc cref="ShowBackground(BackgroundType, Action{CrossFader.FinishedStatus}?)"/>
    public void ShowBackground(string bundleName, string fileName, Action<CrossFader.FinishedStatus>? onFinished)
    {
        backgroundType = BackgroundType.Unknown;
        Load(bundleName, fileName, texture => fader.Show(texture, Covering(onFinished)));
    }

    public void HideBackground(Action<CrossFader.FinishedStatus>? onFinished)
    {
        lastWish++;
        if (backgroundType == BackgroundType.Common) commonBackground.Hide(onFinished);
        else fader.Hide(onFinished);
    }

    /// <summary>Blends into another background. Asked twice for the same one, the newest call gets the result.</summary>
    public void ChangeBackground(BackgroundType type, Action<CrossFader.FinishedStatus>? onFinished)
    {
        bool isOnItsWay = type == backgroundType && type != BackgroundType.Unknown;
        Await(onFinished);
        if (isOnItsWay) return;

        backgroundType = type;
        if (type == BackgroundType.Common)
        {
            lastWish++;
            commonBackground.Show(FinishChange);
            fader.Hide();
        }
        else
        {
            commonBackground.Hide();
            Load(type, texture => fader.Change(texture, FinishChange));
        }
    }

    public void ChangeBackground(string bundleName, string fileName, Action<CrossFader.FinishedStatus>? onFinished)
    {
        Await(onFinished);
        backgroundType = BackgroundType.Unknown;
        commonBackground.Hide();
        Load(bundleName, fileName, texture => fader.Change(texture, FinishChange));
    }

    protected override void OnBoot()
    {
        fader.Initialize();
        ScreenBootDone();
    }

    private void Await(Action<CrossFader.FinishedStatus>? onFinished)
    {
        Action<CrossFader.FinishedStatus>? older = onChangeBackgroundFinished;
        onChangeBackgroundFinished = onFinished;
        older?.Invoke(CrossFader.FinishedStatus.Interrupted);
    }

    /// <summary>The common background stays beneath a picture until it is covered: between the two there is nothing to see.</summary>
    private Action<CrossFader.FinishedStatus> Covering(Action<CrossFader.FinishedStatus>? onFinished) => status =>
    {
        if (status == CrossFader.FinishedStatus.Completed && backgroundType != BackgroundType.Common) commonBackground.Hide();
        onFinished?.Invoke(status);
    };

    private void FinishChange(CrossFader.FinishedStatus status)
    {
        Action<CrossFader.FinishedStatus>? awaiting = onChangeBackgroundFinished;
        onChangeBackgroundFinished = null;
        awaiting?.Invoke(status);
    }

    private void Load(BackgroundType type, Action<Texture> show)
    {
        string name = $"sbg{(int)type:D5}";
        Load(BundleFolder + name, name, show);
    }

    private void Load(string bundleName, string fileName, Action<Texture> show)
    {
        int wish = ++lastWish;
        AssetManager.Instance.LoadAssetBundleAndDownload(bundleName, fileName, true, true, Finish, AssetManager.QueuePriority.Last);

        void Finish(AssetManager.BundleElement element)
        {
            if (wish == lastWish && element.GetLoadedResource<Texture>() is { } texture) show(texture);
        }
    }
}
