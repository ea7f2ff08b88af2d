using System.Collections;
using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>The road of all content, from the server to the eye and the ear: sign-in, tables, catalogue, the question, bundles.</summary>
[Scene("Fetches all content, shows every face, and plays a song with its chart; song=ID, difficulty=NAME")]
public sealed class Delivery : Component
{
    private static readonly List<string> Categories = ["StartApp", "Tutorial", "OnDemand", "AdditionalVoice"];

    public int Song { get; set; } = 1;

    public string Difficulty { get; set; } = "normal";

    /// <summary>Takes the download without a question, for pictures of what follows.</summary>
    public bool Agrees { get; set; }

    protected override void OnFirstFrame()
    {
        SingletonManager.CreateInstance<SingletonManager>();
        WordingManager.Init();
        Templates.Create("GalleryGround", Templates.Create<ScreenManager>().GetLayerObject(DisplayLayerType.Layer_BG));
        StartRoutine(Run());
    }

    private IEnumerator Run()
    {
        UserAccountManager account = UserAccountManager.Instance;
        if (!account.Exists) yield return Wait(account.RegisterUser);
        yield return Wait(onFinished => account.Authentication(onFinished, receiveUserData: false));
        yield return Wait(onFinished => MasterDataManager.Instance.LoadMaster(EnvironmentConfig.VersionData.DataVersion, "", onFinished));

        AssetBundleManager bundles = AssetBundleManager.Instance;
        bundles.Initialize();
        yield return Wait(onFinished => bundles.DownloadResourceList(result => onFinished(result.HttpStatus == HttpResult.Status.Success)));
        int count = bundles.InitCategoryDownloadInfo(Categories);
        Log.Info($"{count} bundles to fetch, {AssetBundleUtility.ToMegabytes(bundles.TotalDownloadFileSize)} MB");
        if (count > 0)
        {
            if (!Agrees) yield return Wait(Ask);
            yield return Wait(Fetch);
        }

        Templates.Create<DeliveryWall>(ScreenManager.Instance.GetLayerObject(DisplayLayerType.Layer_UI)).Show(Song, Difficulty);
    }

    private static void Ask(Action<bool> onFinished)
    {
        DownloadConfirmDialog dialog = null!;
        dialog = ScreenManager.Instance.Show2ButtonDialog<DownloadConfirmDialog>(DialogType.DownloadConfirmDialog, () =>
        {
            dialog.Close();
            onFinished(true);
        }, null)!;
        dialog.Setup();
    }

    private void Fetch(Action<bool> onFinished)
    {
        ScreenLayerLoading loading = ScreenManager.Instance.ShowLoadingScreen(this)!;
        loading.SetupCategoryDownload(Categories, [], info =>
        {
            ScreenManager.Instance.ReleaseLoadingScreen(this);
            onFinished(info.ResultCode == AssetBundleManager.DownloadResultCode.Success);
        }, static info => info.ErrorAction = AssetBundleManager.DownloadErrorAction.Cancel);
        loading.StartDownload();
    }

    /// <summary>A step that fails has told why, and nothing follows it.</summary>
    private static IEnumerator Wait(Action<Action<bool>> step)
    {
        bool isDone = false;
        step(isSuccess => isDone = isSuccess);
        while (!isDone) yield return null;
    }
}
