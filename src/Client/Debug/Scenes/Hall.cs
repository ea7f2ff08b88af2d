using System.Collections;

namespace Velmo;

/// <summary>Opens a concert as somebody sees it who is alone, at any second.</summary>
[Scene("A concert: live=1 at=95")]
public sealed class Hall : SceneEntryPoint
{
    public int Live { get; set; } = 1;

    /// <summary>Seconds since the programme began; below 0 people are still coming.</summary>
    public float At { get; set; } = -11.5f;

    protected override void OnFirstFrame() => StartRoutine(Enter());

    /// <summary>Whoever waits for a picture gets to see what has failed.</summary>
    protected override void OnUpdate()
    {
        if (Log.Errors > 0) GameLoop.Current.IsPreparing = false;
    }

    private IEnumerator Enter()
    {
        GameLoop.Current.IsPreparing = true;
        yield return Gallery.Enter("far");
        var boot = new VirtualLiveBootData();
        Task setup = boot.Setup(Live);
        while (!setup.IsCompleted) yield return null;
        setup.GetAwaiter().GetResult();
        yield return DemoContent.Fetch(asks: false, boot.GetDownloadAssetBundleNameList());
        UserDataManager.Instance.VirtualLiveBootData = boot;
        ScreenManager.Instance.SceneObject.SetActive(false); // The hall brings its own.
        VirtualLiveController controller = new SceneObject("concert", SceneObject).AddComponent<VirtualLiveController>();
        controller.StartAt = At;
        while (!controller.IsOn) yield return null;
        GameLoop.Current.IsPreparing = false;
    }
}
