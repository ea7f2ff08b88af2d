namespace Velmo;

/// <summary>The first menu after the title: every way into a live. Its way back leads to the title.</summary>
public sealed partial class ScreenLayerLiveTop : ScreenLayer
{
    private const float FadeTime = 1, MusicFadeTime = 0.25f;

    /// <summary>Where the signs wait, in widths of the screen.</summary>
    private const float Outside = 1.2f;

    [Part] private readonly RectTransform rightContentRoot = null!;
    [Part] private readonly SwingingSign signs = null!;
    [Part] private readonly SceneObject bannerContent = null!;
    [Part] private readonly SceneObject lastSong = null!;
    [Part] private readonly Text lastSongText = null!;
    [Part] private readonly UIPartsThumbnail lastJacket = null!;
    [Part] private readonly CustomText boostText = null!;
    [Part] private readonly WaitingNotes waitingNotes = null!;
    private bool isReceivingGifts;

    private static ScreenManager Manager => ScreenManager.Instance;

    private static Vector3 SignsOutside => new(Outside * Manager.ContentSize.X, 0, 0);

    public void OnClickFreeLive() => Manager.PushUIScreen(MenuScreenType.FreeLiveMusicSelect);

    public void OnClickMultiLive() => Manager.PushUIScreen(MenuScreenType.MultiRoomSelect);

    public void OnClickChallengeLive() => Manager.PushUIScreen(MenuScreenType.ChallengeLiveCharacterSelect);

    public void OnClickVirtualLive() => Manager.PushUIScreen(MenuScreenType.VirtualLiveSelect);

    public void OnClickMV() => Manager.PushUIScreen(MenuScreenType.MusicVideoSelect);

    public void OnClickMembers() => Manager.PushUIScreen(MenuScreenType.MemberTop);

    public void OnClickDraw() => Manager.PushUIScreen(MenuScreenType.GachaSelect);

    public void OnClickLiveBoostSetting() => Manager.Show2ButtonDialog<LiveBoostConsumptionNumberSettingDialog>(ShowBoosts);

    public void OnReserveBannerClick() => Browser.Open(MasterDataManager.Instance.GetMasterConfigToString(MasterConfig.TRIAL_BANNER_URL));

    protected override void OnCreated()
    {
        base.OnCreated();
        GreyOutWhatIsMissing();
    }

    protected override void OnBoot()
    {
        Manager.ShowBackground(ScreenLayerBackground.BackgroundType.Common);
        ScreenBootDone();
    }

    protected override void OnInitComponent()
    {
        ShowLastSong();
        ShowBoosts();
        bannerContent.SetActive(MasterDataManager.Instance.GetMasterConfigToString(MasterConfig.TRIAL_BANNER_ENABLE) == "TRUE");
        if (DailyGifts.AreWaiting) ReceiveGifts().Forget();
        else Welcome();
        Manager.OnBackUIScreenOverride = static _ =>
            Manager.WhiteOut(0, FadeTime, static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title));
    }

    protected override void OnScreenStart()
    {
        if (!isReceivingGifts) BringSigns();
    }

    protected override void OnFinishStartAnimation()
    {
        if (!isReceivingGifts) TellNews();
    }

    protected override void OnExitStart() => CreateSlideAnimation(rightContentRoot.SceneObject, Vector3.Zero, SignsOutside).Play(null);

    protected override void OnWillExit()
    {
        Manager.OnBackUIScreenOverride = null;
        base.OnWillExit();
    }

    /// <summary>On a new day the gifts come first, and the menu after them.</summary>
    private async Task ReceiveGifts()
    {
        isReceivingGifts = true;
        componentRootObject!.SetActive(false);
        await DailyGifts.Receive(this);
        if (!this.IsAlive()) return;
        componentRootObject.SetActive(true);
        isReceivingGifts = false;
        Welcome();
        Manager.GetLayerComponent<ScreenLayerModel2DCharacter>(MenuScreenType.Model2DCharacter)?.OnChangeUILayer(MenuScreenType.LiveTop);
        BringSigns();
        TellNews();
    }

    private void Welcome()
    {
        Manager.AddScreen(MenuScreenType.Model2DCharacter);
        waitingNotes.Show();
        OutGameController.PlayTitleMusic(MusicFadeTime);
    }

    private void BringSigns()
    {
        SoundManager.Instance.PlaySEOneShot("SE_UI_DIALOG_OPEN_SIDE");
        CreateSlideAnimation(rightContentRoot.SceneObject, SignsOutside, Vector3.Zero).Play(signs.Swing);
    }

    /// <summary>The calm moment for what the last live has achieved.</summary>
    private static void TellNews()
    {
        Manager.GetLayerComponent<ScreenLayerInsertNoti>(MenuScreenType.InsertNoti)?.Execute();
        TutorialUtility.ShowTutorialSlideByType(MasterRuleSlide.TRIAL_TOP);
    }

    /// <summary>The main sign carries what was chosen last.</summary>
    private void ShowLastSong()
    {
        int id = ApplicationLocalSettings.LoadFromStorage().MusicSelectLastFreeLiveSettingConfig?.MusicId ?? 0;
        MasterMusic? song = MasterDataManager.Instance.GetMasterMusicAll(id)?.music;
        lastSong.SetActive(song != null);
        lastJacket.SceneObject.Parent!.SetActive(song?.assetbundleName != null);
        lastSongText.Content = song?.title ?? "";
        if (song?.assetbundleName is { } name) lastJacket.Load(AssetBundleNames.GetMusicJacketName(name), name);
    }

    private void ShowBoosts()
    {
        int count = ApplicationLocalSettings.LoadFromStorage().BoostConsumeCount;
        boostText.SetWordingText(count == 1 ? "MSG_BOOST_PER_LIVE" : "MSG_BOOSTS_PER_LIVE", count);
    }
}
