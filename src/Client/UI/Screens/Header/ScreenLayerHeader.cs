namespace Velmo;

/// <summary>
/// The bar above the menus. Its parts come and go one by one, as each main screen's description wants: the player's panel or one of the
/// screen's own, the back button, the screen's name, and the whole bar.
/// </summary>
public sealed partial class ScreenLayerHeader : ScreenLayer
{
    /// <summary>How far above its place the hidden bar waits, in heights of the canvas.</summary>
    private const float HiddenHeight = 0.3f;

    private IScreenInOutAnim? screenInOutAnim;
    private DisplayState screenDisplayState;
    private ScreenManager manager = null!;

    public enum HeaderType
    {
        PlayerInfo = 0,

        /// <summary>A panel of the screen's own.</summary>
        Extension = 1,
    }

    public enum DisplayState
    {
        /// <summary>The first wish always counts.</summary>
        Unknown = 0,
        Show = 1,
        Hide = 2,
    }

    private Vector3 HiddenPosition => new(0, manager.ContentSize.Y * HiddenHeight, 0);

    public void ShowScreen(bool isAnim)
    {
        if (!Change(ref screenDisplayState, DisplayState.Show)) return;
        Move(HiddenPosition, Vector3.Zero, isAnim);
    }

    public void HideScreen(bool isAnim)
    {
        if (!Change(ref screenDisplayState, DisplayState.Hide)) return;
        Move(RectTransform.AnchoredPosition3D, HiddenPosition, isAnim);
    }

    /// <summary>All numbers anew.</summary>
    public void UpdateDisplay()
    {
        UpdatePlayerInfo();
        UpdateExtension();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        manager = ScreenManager.Instance;
        manager.OnChangeScreenSize += FollowScreenSize;
    }

    /// <summary>A scene may end without an exit of its screens.</summary>
    protected override void OnDestroyed()
    {
        manager.OnChangeScreenSize -= FollowScreenSize;
        if (UserDataManager.ExistsInstance) UserDataManager.Instance.OnUpdateUserInformation -= OnUpdateUserInformation;
    }

    protected override void OnBoot()
    {
        AutoUpdateRankEnabled = true;
        headerType = HeaderType.PlayerInfo;
        maxAutoBoost = MasterDataManager.Instance.GetMasterConfigToInt(MasterConfig.BOOST_RECOVERY_MAX_COUNT);
        secondsPerBoost = MasterDataManager.Instance.GetMasterConfigToInt(MasterConfig.BOOST_RECOVERY_SECOND);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        currencyButton.SceneObject.SetActive(manager.ExistsScreen(MenuScreenType.CrystalShop));
        EnableMenu = true;
        OnUpdateUserInformation(UserDataManager.Instance.information);
        HideBackUIScreen(false);
        UserDataManager.Instance.OnUpdateUserInformation += OnUpdateUserInformation;
    }

    protected override void OnExitStart() => UserDataManager.Instance.OnUpdateUserInformation -= OnUpdateUserInformation;

    protected override void OnUpdate()
    {
        if (state == State.Playing && UpdateLiveBoostCount()) UpdateLiveBoostText();
    }

    /// <summary>Whether there is anything to do.</summary>
    private static bool Change(ref DisplayState from, DisplayState to)
    {
        if (from == to) return false;
        from = to;
        return true;
    }

    private void Move(Vector3 from, Vector3 to, bool isAnim)
    {
        RemoveSlide();
        if (!isAnim)
        {
            RectTransform.AnchoredPosition3D = to;
            return;
        }

        if (!screenData.EnableTapScreenAnimation) manager.DisableTapScreen(this);
        screenInOutAnim = CreateSlideAnimation(SceneObject, from, to);
        screenInOutAnim.Play(RemoveSlide);
    }

    private void RemoveSlide()
    {
        screenInOutAnim?.Destory();
        (screenInOutAnim as Component)?.DestroyImmediate();
        screenInOutAnim = null;
        manager.ReleaseTapScreen(this);
    }

    private void FollowScreenSize(ScreenSize size)
    {
        if (screenDisplayState != DisplayState.Hide) return;
        RemoveSlide();
        RectTransform.AnchoredPosition3D = HiddenPosition;
    }
}
