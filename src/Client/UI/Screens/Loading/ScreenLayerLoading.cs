using System.Collections;

namespace Velmo;

/// <summary>
/// The one loading screen. It stays for as long as somebody holds it, leads a download if asked to, and fills the time with comics, tips
/// or the singers.
/// </summary>
public sealed partial class ScreenLayerLoading : ScreenLayer
{
    private readonly HolderSet holdObjects = new();
    [Part] private readonly SceneObject blackCoverContent = null!;
    [Part] private readonly CustomButton newsButton = null!;
    private NewsDialog? dialog;

    /// <summary>Called just before the screen goes. To be set after the screen was asked for.</summary>
    public Action? OnExitLoadingScreen { get; set; }

    public int CurrentHoldObjectCount => holdObjects.Count;

    public void Hold(object holdObj)
    {
        holdObjects.Add(holdObj);
        contents.BlocksHits = true;
        ScreenManager.Instance.KeepScreen(this);
    }

    public void Release(object holdObj)
    {
        if (holdObjects.RemoveLast(holdObj)) Exit();
    }

    public void ForceRelease()
    {
        holdObjects.Clear();
        Exit();
    }

    public void ShowBlack() => blackCoverContent.SetActive(true);

    public void HideBlack() => blackCoverContent.SetActive(false);

    /// <summary>Until the screen is asked for again.</summary>
    public void HideNews() => newsButton.SceneObject.SetActive(false);

    public void OnClickNews()
    {
        dialog = ScreenManager.Instance.Show1ButtonDialog<NewsDialog>(null, DisplayLayerType.Layer_Overlay);
        dialog?.Setup();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        HideViews();
    }

    protected override void OnBoot()
    {
        OnExitLoadingScreen = null;
        HideBlack();
        newsButton.SceneObject.SetActive(true);
        ScreenBootDone();
    }

    /// <summary>What comes into sight behind it can be tapped at once.</summary>
    protected override void OnExitStart()
    {
        contents.BlocksHits = false;
        ScreenManager.Instance.ReleaseTapScreen(this);
    }

    protected override void OnExited()
    {
        if (isDownloading) ResetSystemSettings(); // Else they may be somebody else's by now.
        characterIntroductionRoot.Unload();
        ComicRoot.Unload();
        ImageTipsRoot.Unload();
    }

    private void Exit()
    {
        if (SceneObject.ActiveInHierarchy) StartRoutine(WaitAndExit());
    }

    /// <summary>Somebody who takes hold of the screen meanwhile keeps it, and the handlers that they have set.</summary>
    private IEnumerator WaitAndExit()
    {
        if (dialog.IsAlive()) dialog.Close();
        dialog = null;
        while (state != State.Playing) yield return null;
        if (holdObjects.Count > 0) yield break;

        SystemUtility.SafeCallback(OnExitLoadingScreen);
        Motion.KillAll(contents);
        onDownloadFinished = onDownloadError = null;
        ScreenManager.Instance.RemoveScreen(MenuScreenType.Loading);
    }
}
