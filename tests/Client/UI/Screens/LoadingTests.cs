/*
 * Checks the loading screen: who keeps it up, how it fades, and how it carries a download through
 * progress, errors and its end. Downloads are pretended: the constructor replaces the source of
 * the bundle manager with one that only keeps the handlers it is given, and the tests call these
 * to play the server. Manager.ShowLoadingScreen has to come first, then Start, and only after that
 * can the handlers be used. What the screen reports to its owner is gathered in told.
 */
using static Velmo.AssetBundleManager;

namespace Velmo.Client.Tests;

public class LoadingTests : ScreenTest
{
    private const MenuScreenType Loading = MenuScreenType.Loading;

    /// <summary>
    /// Two owners that are told apart as objects only.
    /// </summary>
    private readonly object first = new(), second = new();
    private readonly List<string> told = [];
    private readonly DownloadInfo info = new();
    private DownloadEventHandler onProgress = null!, onFinished = null!, onError = null!;
    /// <summary>
    /// The number of files the pretended source claims to fetch; 0 means that there is nothing to
    /// do.
    /// </summary>
    private int files = 3;

    public LoadingTests()
    {
        PretendPlayer.Enter();
        // Fetches nothing. It keeps the handlers of the latest download for the test to call, and
        // answers with the number of files.
        AssetBundleManager.Instance.Source = (_, progress, finished, error) =>
        {
            (onProgress, onFinished, onError) = (progress, finished, error);
            return files;
        };
    }

    private ScreenLayerLoading It => Manager.GetLayerComponent<ScreenLayerLoading>(Loading)!;

    [Fact]
    public void It_stays_for_the_last_holder_and_until_it_has_come()
    {
        // Before any download the state is already ErrorFinish, so it does not by itself mean that
        // one has failed.
        Assert.Equal(ScreenLayerLoading.DownloadStatus.ErrorFinish, Manager.GetLoadingScreenState());
        Manager.ShowLoadingScreen(first)!.OnExitLoadingScreen = () => told.Add($"exit, shown {Manager.IsActiveScreen(Loading)}");
        // The same owner counts once however often it asks: three calls give a count of 2, and one
        // release is enough.
        Manager.ShowLoadingScreen(first);
        Manager.ShowLoadingScreen(second);
        Assert.Equal(2, Manager.GetLoadingScreenHoldingCount());
        Manager.ReleaseLoadingScreen(first);
        // This one never held the screen, so its release must change nothing.
        Manager.ReleaseLoadingScreen(this);
        Manager.ReleaseLoadingScreen(second);
        Step(5);
        // All have let go while the screen was still coming. It comes fully before it leaves, so
        // the exit is not yet told.
        Assert.Empty(told);
        Step(30);
        // The handler runs while the screen is still active, before it is taken away.
        Assert.Equal(["exit, shown True"], told);
        Assert.False(Manager.IsActiveScreen(Loading));
    }

    [Fact]
    public void Held_again_while_it_leaves_it_comes_back_with_the_new_owners_handlers()
    {
        Manager.ShowLoadingScreen(first);
        Step(20);
        Manager.ReleaseLoadingScreen(first);
        // Seven steps stop in the middle of the fade, so that a jump to 0 or 1 would be noticed
        // below.
        Step(7);
        float alpha = It.SceneObject.GetComponent<CanvasGroup>()!.Alpha;
        Assert.InRange(alpha, 0.3f, 0.7f);
        Assert.True(CanTap); // Whoever sees a menu behind it can use it.

        Manager.ShowLoadingScreen(second);
        Start();
        // Coming back goes on from the alpha reached, without a flash.
        Assert.Equal(alpha, It.SceneObject.GetComponent<CanvasGroup>()!.Alpha, 0.01f);
        Step(20);
        Assert.Equal((1, true, true), (It.SceneObject.GetComponent<CanvasGroup>()!.Alpha, Manager.IsActiveScreen(Loading), CanTap));
        onFinished(info);
        Assert.Equal(["finished None"], told);
    }

    [Theory]
    [InlineData("50% 50% 60%", 0.5f, 0.4f, 0.6f)]
    [InlineData("99% 100%", 0.999f, 1f)]
    public void Progress_never_goes_back(string expected, params float[] reports)
    {
        Manager.ShowLoadingScreen(first);
        Start();
        Step(2);
        List<string> shown = [];
        foreach (float report in reports)
        {
            // One info object serves all reports, as the screen reads its value at each call.
            info.AllProgress = report;
            onProgress(info);
            shown.Add(It.GetComponentsInChildren<Text>().First(text => text.Name == "progressText").Content);
        }

        Assert.Equal(expected, string.Join(' ', shown));
    }

    [Fact]
    public void Three_errors_are_tried_again_in_silence()
    {
        Manager.ShowLoadingScreen(first);
        Start();
        // A download runs at 30 frames a second and keeps the machine awake; both are undone when
        // it ends.
        Assert.Equal((30, true), (Engine.Screen.TargetFrameRate, Engine.Screen.StaysAwake));
        for (int i = 0; i < 3; i++)
        {
            // The object is used again and still says Retry from the turn before, so it is cleared
            // to see the next answer.
            info.ErrorAction = DownloadErrorAction.None;
            onError(info);
            // The retry is put off: after 115 steps it has not been asked for, after 125 it has.
            Step(115);
            Assert.Equal(DownloadErrorAction.None, info.ErrorAction);
            Step(10);
            Assert.Equal(DownloadErrorAction.Retry, info.ErrorAction);
        }

        Assert.Empty(told);
        // The fourth error is no longer hidden. The owner hears of it at once, and the frame rate
        // and the sleep of the machine are as before.
        onError(info);
        Assert.Equal(["error"], told);
        Assert.Equal((ScreenLayerLoading.DownloadStatus.ErrorFinish, 60, false), (Manager.GetLoadingScreenState(), Engine.Screen.TargetFrameRate, Engine.Screen.StaysAwake));
        // A download that does succeed after that still turns the state to success.
        onFinished(info);
        Assert.Equal(ScreenLayerLoading.DownloadStatus.SuccessFinish, Manager.GetLoadingScreenState());
    }

    [Fact]
    public void With_nothing_to_fetch_it_is_done_at_once()
    {
        files = 0;
        Manager.ShowLoadingScreen(first);
        Start();
        // Nobody called a handler here: with 0 files the screen itself reports success within
        // StartDownload.
        Assert.Equal(["finished Success"], told);
        Assert.Equal(ScreenLayerLoading.DownloadStatus.SuccessFinish, Manager.GetLoadingScreenState());
    }

    [Fact]
    public void Nobody_sees_it_flash_up_for_a_few_files()
    {
        Manager.ShowLoadingScreen(first);
        Start();
        Step(25);
        // The contents stay hidden for the first 25 steps, so a short download passes without
        // them.
        Assert.Equal(0, Contents().Alpha);
        Step(25);
        Assert.Equal(1, Contents().Alpha);

        Manager.ReleaseLoadingScreen(first);
        Step(5);
        Manager.ShowLoadingScreen(second);
        Start();
        // The contents were in sight when the screen was held again, so they must not go through
        // the delay a second time.
        Assert.Equal(1, Contents().Alpha);

        CanvasGroup Contents() => It.SceneObject.FindDeep("contents")!.GetComponent<CanvasGroup>()!;
    }

    [Fact]
    public void Left_during_a_download_the_game_runs_as_before()
    {
        Manager.ShowLoadingScreen(first);
        Start();
        // Lets go for every owner with the download still open. No handler is called, so leaving
        // alone has to undo the frame rate and the wakefulness.
        Manager.ReleaseLoadingScreenForce();
        Step(40);
        Assert.Equal((false, 60, false), (Manager.IsActiveScreen(Loading), Engine.Screen.TargetFrameRate, Engine.Screen.StaysAwake));
    }

    [Fact]
    public void What_follows_a_download_keeps_the_machine_awake()
    {
        Manager.ShowLoadingScreen(first);
        Start();
        onFinished(info);
        // Set by somebody else after the end of the download. The screen must not clear it on
        // leaving, as it had already given up its own.
        Engine.Screen.StaysAwake = true;
        Manager.ReleaseLoadingScreen(first);
        Step(40);
        Assert.Equal((false, true), (Manager.IsActiveScreen(Loading), Engine.Screen.StaysAwake));
    }

    [Fact]
    public void A_tap_shows_another_tip()
    {
        Manager.ShowLoadingScreen(first);
        Start(ScreenLayerLoading.LoadingViewType.Tips);
        // Searches below the root of the tips, so that no other part called "description" is
        // taken.
        Text tip = It.SceneObject.FindDeep("TextTipsRoot")!.FindDeep("description")!.GetComponent<Text>()!;
        for (int i = 0; i < 5; i++)
        {
            string former = tip.Content;
            It.OnClickScreen();
            // Each tap must bring a tip other than the one just shown, so a random choice that
            // repeats would fail here.
            Assert.NotEqual(former, tip.Content);
        }

        // Without any tips a tap must do nothing and, above all, not throw.
        MasterDataManager.Instance.Data.tips = null;
        It.OnClickScreen();
    }

    /// <summary>
    /// Needs the screen to be shown already, since It is looked up on the manager. The handlers and
    /// the view are set before StartDownload, which may finish and report at once when there are no
    /// files.
    /// </summary>
    private void Start(ScreenLayerLoading.LoadingViewType view = ScreenLayerLoading.LoadingViewType.Comic)
    {
        It.SetupFileListDownload(["song"], it => told.Add($"finished {it.ResultCode}"), _ => told.Add("error"));
        It.InitViewType = view;
        It.StartDownload();
    }
}
