namespace Velmo;

/// <summary>Somebody stands at the left and tries on what lies in a drawer at the right. What there is, and what comes of it, each screen says itself.</summary>
public abstract partial class ScreenLayerTryOnBase : ScreenLayer
{
    private static readonly Vector3 FromRight = new(1500, 0, 0);

    [Part] protected readonly TweenRotation newIconMasterTween = null!;
    [Part] protected readonly CustomButton decideButton = null!;
    [Part] protected readonly CustomText nameText = null!;
    [Part] private readonly RectTransform extentionColliderParent = null!;
    [Part] private readonly RectTransform rightContentRoot = null!;

    /// <summary>The place behind whoever is dressed.</summary>
    public string Backdrop { get; set; } = "";

    protected static ScreenManager Manager => ScreenManager.Instance;

    protected static MasterDataManager Master => MasterDataManager.Instance;

    protected abstract UIParts3DViewerBase Viewer { get; }

    /// <summary>What lies in the drawer now. Its cells are <see cref="FittingCellBase"/>.</summary>
    protected abstract ListView ShownList { get; }

    protected override void OnCreated()
    {
        base.OnCreated();
        Viewer.SetupExtentionColliderParent(extentionColliderParent);
    }

    protected override void OnBoot()
    {
        if (Backdrop.Length > 0) Manager.ShowBackground(AssetBundleNames.GetScenarioBackgroundName(Backdrop), Backdrop);
        Viewer.Initialize();
        Viewer.ShowWhole();
    }

    protected override void OnScreenStart() => CreateSlideAnimation(rightContentRoot.SceneObject, FromRight, Vector3.Zero).Play(null);

    protected override void OnExitStart() => CreateSlideAnimation(rightContentRoot.SceneObject, Vector3.Zero, FromRight).Play(null);

    protected override void OnExited() => Viewer.Destroy();
}
