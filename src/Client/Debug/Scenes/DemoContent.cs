using System.Collections;

namespace Velmo;

/// <summary>The road of all content, for scenes that begin without the title: sign-in, tables, the player, catalogue, bundles.</summary>
public static class DemoContent
{
    private static readonly List<string> Categories = ["StartApp", "Tutorial", "OnDemand", "AdditionalVoice"];

    /// <summary>Lets the server make a player who begins as the page of this name tells. None where the server is someone else's.</summary>
    public static Func<string, Task<UserAccountData>>? AddPlayer { get; set; }

    /// <summary>For a routine, once a run. Needs the services and a <see cref="ScreenManager"/>. Afterwards all tables are there.</summary>
    /// <param name="player">The page by which a player begins who lives as long as this run; none is the one of this device.</param>
    public static IEnumerator SignIn(string player = "")
    {
        if (AssetBundleManager.Instance.IsValid) yield break; // The last step tells, since someone else may be on the way.
        if (ContentMaking.Current is { } making)
        {
            yield return making.Wait();
            ScreenManager.Instance.ReleaseLoadingScreen(making);
        }

        UserAccountManager account = UserAccountManager.Instance;
        if (player.Length > 0 && AddPlayer is not null)
        {
            Task<UserAccountData> added = AddPlayer(player);
            while (!added.IsCompleted) yield return null;
            account.PlayAs(added.Result);
        }

        if (!account.Exists) yield return Wait(account.RegisterUser);
        yield return Wait(onFinished => account.Authentication(onFinished, receiveUserData: false));
        yield return Wait(Calling(new GetSystemAPI()));
        MasterDataManager.Instance.SaveLoginDate(new SystemResponse { serverDate = TimeUtility.GetCurrentTimestamp() });
        yield return Wait(onFinished => MasterDataManager.Instance.LoadMaster(EnvironmentConfig.VersionData.DataVersion, "", onFinished));
        WordingManager.AddMasterWording();
        // What the player owns is worked out with the tables.
        yield return Wait(Calling(new GetSuiteUserAPI()));

        AssetBundleManager bundles = AssetBundleManager.Instance;
        bundles.Initialize();
        yield return Wait(onFinished => bundles.DownloadResourceList(result => onFinished(result.HttpStatus == HttpResult.Status.Success)));
    }

    /// <summary>For a routine, after <see cref="SignIn"/>. Needs a <see cref="ScreenManager"/>.</summary>
    /// <param name="asks">Whether the player is asked before anything is fetched.</param>
    /// <param name="more">Bundles beyond what a first start brings.</param>
    public static IEnumerator Fetch(bool asks, params List<string> more)
    {
        AssetBundleManager bundles = AssetBundleManager.Instance;
        int count = bundles.InitCategoryDownloadInfo(Categories, more);
        Log.Info($"{count} bundles to fetch, {AssetBundleUtility.ToMegabytes(bundles.TotalDownloadFileSize)} MB");
        if (count == 0) yield break;
        if (asks) yield return Wait(Ask);
        yield return Wait(onFinished => Download(more, onFinished));
    }

    private static Action<Action<bool>> Calling<TRequest, TResponse>(IAPICaller<TRequest, TResponse> caller)
        where TRequest : class where TResponse : class => onFinished => APIExecutor.Instance.Execute(
        caller, call => onFinished(call.CurrentState == APIState.SuccessComplete), null, AfterErrorDetectionType.Through);

    private static void Ask(Action<bool> onFinished)
    {
        DownloadConfirmDialog dialog = null!;
        dialog = ScreenManager.Instance.Show2ButtonDialog<DownloadConfirmDialog>(() =>
        {
            dialog.Close();
            onFinished(true);
        }, null)!;
        dialog.Setup();
    }

    private static void Download(List<string> more, Action<bool> onFinished)
    {
        ScreenManager screens = ScreenManager.Instance;
        ScreenLayerLoading loading = screens.ShowLoadingScreen(Categories)!;
        loading.SetupCategoryDownload(Categories, more, info =>
        {
            screens.ReleaseLoadingScreen(Categories);
            onFinished(info.ResultCode == AssetBundleManager.DownloadResultCode.Success);
        }, static info => info.ErrorAction = AssetBundleManager.DownloadErrorAction.Cancel);
        loading.StartDownload();
    }

    /// <summary>Until the step has succeeded. One that fails has told why in the log, and begins anew if somebody wants that.</summary>
    private static IEnumerator Wait(Action<Action<bool>> step)
    {
        while (true)
        {
            bool? isSuccess = null;
            step(result => isSuccess = result);
            while (isSuccess is null) yield return null;
            if (isSuccess.Value) yield break;
            yield return AskForMore();
        }
    }

    /// <summary>Whoever does not want to try again comes to the list of scenes.</summary>
    private static IEnumerator AskForMore()
    {
        (bool wasPreparing, bool triesAgain) = (GameLoop.Current.IsPreparing, false);
        GameLoop.Current.IsPreparing = false; // Whoever waits for a picture gets to see what has failed.
        ScreenManager.Instance.Show2ButtonDialog<Common2ButtonDialog>(
            "WORD_ERROR", "MSG_DOWNLOAD_ERROR", "WORD_RETRY", "WORD_CANCEL", () => triesAgain = true, Leave, DialogSize.Small, DisplayLayerType.Layer_Overlay);
        while (!triesAgain) yield return null;
        GameLoop.Current.IsPreparing = wasPreparing;
    }

    private static void Leave()
    {
        if (GameLoop.Current.Scenes.ActiveName != nameof(Bootstrap)) GameLoop.Current.Scenes.Load(nameof(Bootstrap));
    }
}
