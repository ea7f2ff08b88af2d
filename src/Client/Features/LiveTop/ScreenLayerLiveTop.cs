/*
 * Runs the live menu, from whose buttons the other screens are pushed. OnBoot lays the backdrop,
 * OnInitComponent fills in what is shown, and OnScreenStart and OnExitStart choose between two
 * transitions, depending on whether the neighbouring screen is on the belt. With nothing beneath
 * it on the stack, the menu also takes over the back action of ScreenManager, and OnWillExit must
 * give that back.
 */
namespace Velmo;

/// <summary>The first menu after the title: every way into a live. Its way back leads to the title, or to where the player came from.</summary>
public sealed partial class ScreenLayerLiveTop : ScreenLayer
{
    private const float FadeTime = 1, MusicFadeTime = 0.25f;

    [Part] private readonly RectTransform rightContentRoot = null!;
    [Part] private readonly TweenPosition beltContentOutTween = null!;
    [Part] private readonly SwingingSign signs = null!;
    [Part] private readonly SceneObject bannerContent = null!;
    [Part] private readonly LastSong lastSong = null!;
    [Part] private readonly SceneObject homeBadge = null!;
    [Part] private readonly CustomText boostText = null!;
    [Part] private readonly WaitingNotes waitingNotes = null!;
    [Part] private readonly UIPartsBalloon virtualLiveIntroduction = null!;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static ScreenLayerHeader? Header => Manager.GetLayerComponent<ScreenLayerHeader>(MenuScreenType.Header);

    public void OnClickFreeLive() => Manager.PushUIScreen(MenuScreenType.FreeLiveMusicSelect);

    public void OnClickMultiLive()
    {
        Manager.PushUIScreen(MenuScreenType.MultiRoomSelect);
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.MULTI_LIVE);
    }

    public void OnClickChallengeLive() => Manager.PushUIScreen(MenuScreenType.ChallengeLiveCharacterSelect);

    public void OnClickVirtualLive()
    {
        Manager.PushUIScreen(MenuScreenType.VirtualLiveSelect);
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.VIRTUAL_LIVE_OVERVIEW);
    }

    public void OnClickMV() => Manager.PushUIScreen(MenuScreenType.MusicVideoSelect);

    /// <summary>Whoever comes from home goes back there.</summary>
    public void OnClickHome()
    {
        // Going back instead of pushing keeps the stack from growing when the player moves to and
        // fro between the two screens.
        if (Manager.GetPeekScreenType() == MenuScreenType.Home) Manager.BackUIScreen();
        else Manager.PushUIScreen(MenuScreenType.Home);
    }

    /// <summary>
    /// The callback reads the stored count again, so the text follows what the dialog has saved.
    /// </summary>
    public void OnClickLiveBoostSetting() => Manager.Show2ButtonDialog<LiveBoostConsumptionNumberSettingDialog>(ShowBoosts);

    public void OnReserveBannerClick() => ScreenManager.OpenPage(MasterDataManager.Instance.GetMasterConfigToString(MasterConfig.TRIAL_BANNER_URL));

    protected override void OnCreated()
    {
        base.OnCreated();
        // Done once at creation, while the lock, the boosts and the badge are read again at each
        // OnInitComponent.
        GreyOutWhatIsMissing();
    }

    protected override void OnBoot()
    {
        Manager.ShowTown(isBackdrop: true);
        Manager.AddScreen(MenuScreenType.BeltBackground);
        // Nothing is awaited here, so the boot ends at once.
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        lastSong.Show();
        ShowLock();
        ShowBoosts();
        homeBadge.SetActive(UserDataManager.LoginBonusStatus);
        // Only the exact text TRUE, in capitals, shows the banner.
        bannerContent.SetActive(MasterDataManager.Instance.GetMasterConfigToString(MasterConfig.TRIAL_BANNER_ENABLE) == "TRUE");
        Manager.AddScreen(MenuScreenType.Model2DCharacter);
        waitingNotes.Show();
        VirtualLiveUtility.Announce(virtualLiveIntroduction, "MSG_IN_SESSION", "MSG_TO_BE_HELD_SOON", OnClickVirtualLive);
        OutGameController.PlayTitleMusic(MusicFadeTime);
        // With a screen beneath, the normal way back stays in force. Only an empty stack makes
        // back lead to the title.
        if (Manager.GetPeekScreenType() != MenuScreenType.None) return;
        Manager.OnBackUIScreenOverride = static _ => GoToTitle();
        // Does nothing while there is no header.
        Header?.LeadsToTitle = true;
    }

    protected override void OnScreenStart()
    {
        if (ScreenLayerOnBeltBase.IsOnBelt(Manager.GetPrevUIScreenType()))
        {
            // On the way to the belt only the tween moved the content, so the root is put at its
            // resting place and the tween is run backwards.
            rightContentRoot.AnchoredPosition = Vector2.Zero;
            beltContentOutTween.Play(TweenBase.PlayDirection.Back);
            return;
        }

        // An earlier exit to the belt may have left this tween at its end, which would keep the
        // content displaced while the root slides in.
        beltContentOutTween.ToTween(0);
        SoundManager.Instance.PlaySEOneShot("SE_UI_DIALOG_OPEN_SIDE");
        SlideIn(rightContentRoot, signs.Swing);
    }

    /// <summary>The calm moment for what the last live has achieved.</summary>
    protected override void OnFinishStartAnimation()
    {
        ScreenLayerInsertNoti.Tell();
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.TRIAL_TOP);
    }

    protected override void OnExitStart()
    {
        if (ScreenLayerOnBeltBase.IsOnBelt(Manager.GetNextUIScreenType()))
        {
            // The next screen shares the belt background, so the return skips its removal.
            beltContentOutTween.Play(TweenBase.PlayDirection.Forward);
            return;
        }

        SlideOut(rightContentRoot);
        Manager.RemoveScreen(MenuScreenType.BeltBackground);
    }

    protected override void OnWillExit()
    {
        // Cleared whether or not it was set here; otherwise back on the next screen would still
        // lead to the title.
        Manager.OnBackUIScreenOverride = null;
        Header?.LeadsToTitle = false;
        base.OnWillExit();
    }

    /// <summary>
    /// The title is requested from the callback of the fade, not at the moment of the tap.
    /// </summary>
    private static void GoToTitle() => Manager.WhiteOut(0, FadeTime, static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title));

    private void ShowBoosts() => boostText.SetWordingText("MSG_BOOSTS_PER_LIVE", ApplicationLocalSettings.LoadFromStorage().BoostConsumeCount);
}
