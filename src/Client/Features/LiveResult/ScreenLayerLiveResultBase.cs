using Velmo.Service;

namespace Velmo;

/// <summary>
/// The result of a live: a light of the song's colours, one singer of the deck, and pages in front of them. It is ready when the server has
/// counted the live and the jacket is there.
/// </summary>
public abstract partial class ScreenLayerLiveResultBase : ScreenLayer
{
    [Part] protected readonly SceneObject screenRoot = null!;
    [Part] protected readonly LiveResultSinger leaderChara = null!;
    [Part] private readonly CustomButton overlayButton = null!;
    [Part] private readonly CustomButton progressButton = null!;
    [Part] private readonly CustomText progressButtonText = null!;
    [Part] private readonly TweenScale progressButtonTween = null!;
    [Part] private readonly UIPartsBlurMusicJacket backgroundJacket = null!;
    private readonly HashSet<int> announcedTopics = [];
    private bool finishedLiveClearAPI;
    private bool finishedChangeBackgroundJacket;

    protected ChainScreenLiveResultPlayer ChainScreenPlayer { get; } = new();

    /// <summary>Whether a tap anywhere leads to the final display of the page.</summary>
    protected bool CanSkip { set => overlayButton.SceneObject.SetActive(value); }

    /// <param name="active">Otherwise the page can be skipped.</param>
    /// <param name="forceFinishedAnim">The button stands at once.</param>
    public void ActiveProgressButton(bool active, bool forceFinishedAnim)
    {
        progressButton.SceneObject.SetActive(active);
        CanSkip = !active;
        if (!active) return;
        UpdateProgressButtonText();
        progressButtonTween.Play(TweenBase.PlayDirection.Forward);
        if (forceFinishedAnim) progressButtonTween.ForceFinish();
    }

    /// <summary>Unread news that no page has told yet. What is held back now stays for a later one.</summary>
    public MasterTopic[] TakeTopics() =>
    [
        .. (UserDataManager.Instance.GetUnreadTopics() ?? []).OfType<MasterTopic>()
            .Where(topic => !UIUtility.IsHeldBack(topic) && announcedTopics.Add(topic.id)),
    ];

    public void OnClickOverlay()
    {
        if (ChainScreenPlayer.CurrentScreen is not { CurrentState: ScreenLiveResultState.PlayStartAnimation or ScreenLiveResultState.Show } page) return;
        CanSkip = false;
        page.SetFinalDisplay();
    }

    public void OnClickProgress()
    {
        if (ChainScreenPlayer.CurrentScreen is not { } page) return;
        page.EndScreen();
        ActiveProgressButton(false, forceFinishedAnim: true);
    }

    protected override void OnBoot()
    {
        OutGameController.PlayBgm(OutGameBgmType.LiveResult);
        announcedTopics.Clear();
        (finishedLiveClearAPI, finishedChangeBackgroundJacket) = (false, false);
        ScreenManager.Instance.ShowLoadingScreen(this);
        if (MasterMusic is { } song)
        {
            backgroundJacket.Change(song, () => FetchJacket(song.assetbundleName ?? ""));
        }
        else
        {
            LogUtility.LogError("MasterMusicが見つからない");
            FinishJacket();
        }
    }

    protected override void OnInitComponent() => ActiveProgressButton(false, forceFinishedAnim: true);

    protected override void OnExited()
    {
        backgroundJacket.Release();
        leaderChara.Release();
        new HonorMissionDataService().StampUseHistory(isClear: true).Forget();
        OutGameController.PlayBgm(OutGameBgmType.Area);
    }

    /// <summary>The server has counted the live.</summary>
    protected void FinishLiveClear()
    {
        finishedLiveClearAPI = true;
        CheckFinishedScreenBootDone();
    }

    /// <summary>The way on, after the last page.</summary>
    protected virtual void OnFinishAllScreen() => ScreenManager.Instance.ChangeUIScreen(MenuScreenType.LiveTop);

    /// <summary>The first page shows it large, and has it at once.</summary>
    private void FetchJacket(string name) => AssetManager.Instance.LoadAssetBundleAndDownload(
        AssetBundleNames.GetMusicJacketName(name), name, doCache: true, showDLIndicator: false, _ => FinishJacket(), AssetManager.QueuePriority.First);

    private void FinishJacket()
    {
        finishedChangeBackgroundJacket = true;
        CheckFinishedScreenBootDone();
    }

    private void CheckFinishedScreenBootDone()
    {
        if (!finishedLiveClearAPI || !finishedChangeBackgroundJacket) return;
        ScreenManager.Instance.ReleaseLoadingScreen(this);
        ScreenBootDone();
    }

    private void UpdateProgressButtonText() => progressButtonText.SetWordingText(ChainScreenPlayer.QueueScreenCount > 0 ? "WORD_NEXT" : "WORD_OK");
}
