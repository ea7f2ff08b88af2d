using System.Collections;
using DownloadInfo = Velmo.AssetBundleManager.DownloadInfo;

namespace Velmo;

/// <summary>Songs and pictures that this machine makes itself while the game is already open.</summary>
/// <param name="make">Tells how far it is, from 0 to 1, and which step it has made; goes on where an earlier try has ended.</param>
public sealed partial class ContentMaking(Func<Action<float, string>, Task> make)
{
    private readonly TaskCompletionSource finished = new(TaskCreationOptions.RunContinuationsAsynchronously);
    private Task work = Task.CompletedTask;
    private float progress;
    private float seenProgress = -1;

    /// <summary>None where somebody else sees to the content.</summary>
    public static ContentMaking? Current { get; set; }

    /// <summary>Whether files that count as shipped are there, or will never come.</summary>
    public static bool Has(params string[] files) => Current is not { IsFinished: false, work.IsFaulted: false } making || making.HasMade(files);

    /// <summary>Also after failures: it ends with the try that brings everything.</summary>
    public Task Finished => finished.Task;

    private bool IsFinished => finished.Task.IsCompleted;

    public void Start() => work = Task.Run(async () =>
    {
        await make(Note);
        progress = 1;
        finished.TrySetResult();
    });

    /// <summary>
    /// For a routine that needs the content. Whoever waits sees on the screen of the downloads how far it is; it stays until it is released
    /// or the scene ends.
    /// </summary>
    public IEnumerator Wait()
    {
        FindNewFiles();
        if (IsFinished) yield break;
        if (work.IsFaulted) Start();
        AssetBundleManager.Instance.Source = (_, onProgress, onFinished, _) =>
        {
            ScreenManager.Instance.StartRoutine(Report(onProgress, onFinished));
            return 1;
        };
        ScreenLayerLoading screen = ScreenManager.Instance.ShowLoadingScreen(this)!;
        screen.HideNews(); // The server answers once the content is there.
        screen.SetupCategoryDownload([], [], null, null);
        screen.StartDownload();
        AssetBundleManager.Instance.Source = null;
        yield return screen.WaitForFinished();
    }

    private IEnumerator Report(AssetBundleManager.DownloadEventHandler onProgress, AssetBundleManager.DownloadEventHandler onFinished)
    {
        while (!IsFinished)
        {
            if (work.IsFaulted) yield return AskForRetry();
            FindNewFiles();
            onProgress(new DownloadInfo { AllProgress = MathF.Min(progress, 0.999f) });
            yield return null;
        }

        FindNewFiles();
        var all = new DownloadInfo { AllProgress = 1, ResultCode = AssetBundleManager.DownloadResultCode.Success };
        onProgress(all);
        onFinished(all);
    }

    private IEnumerator AskForRetry()
    {
        ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
            "WORD_ERROR", "MSG_CONTENT_ERROR", "WORD_RETRY", "WORD_CANCEL", Start,
            static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title), DialogSize.Small, DisplayLayerType.Layer_Overlay);
        while (work.IsFaulted) yield return null;
    }

    private bool HasMade(string[] files)
    {
        FindNewFiles();
        return files.All(Resources.Contains);
    }

    /// <summary>Some of what is made counts as shipped with the program.</summary>
    private void FindNewFiles()
    {
        if (seenProgress == progress) return;
        seenProgress = progress;
        Resources.Renew();
    }
}
