using System.Collections;

namespace Velmo;

/// <summary>
/// Plays the first run, which no player takes at present, from any status on. Here every report to the server counts as noted, and what follows a
/// live or a download begins again in this scene.
/// </summary>
[Scene("A new player's first run; status=NAME says where it begins, player=new or far who takes it")]
public sealed class FirstRun : SceneEntryPoint
{
    public TutorialStatus Status { get; set; } = TutorialStatus.start;

    /// <inheritdoc cref="Gallery.Player"/>
    public string Player { get; set; } = "new";

    private static ScreenManager Manager => ScreenManager.Instance;

    protected override void OnCreated()
    {
        base.OnCreated();
        SceneObject.AddComponent<Model2DManager>().Initialize();
        if (FirstRunLead.ExistsInstance) return;
        TutorialManager.Initialize(Status);
        _ = FirstRunLead.Instance;
    }

    protected override void OnFirstFrame() => StartRoutine(Begin());

    private IEnumerator Begin()
    {
        GameLoop.Current.IsPreparing = true;
        Manager.AddScreen(MenuScreenType.TouchEffect);
        Manager.ShowNetworkIndicatorScreen(this);
        yield return DemoContent.SignIn(Player);
        yield return DemoContent.Fetch(asks: false);
        SoundManager.Instance.LoadSoundBundle("sound/menu/menu_common");
        // All is here, and one of the stories asks for the name.
        OutGameController.BootData = new OutGameBootData { IsDownloadStartApp = false };
        ApplicationLocalSettings.Change(static settings => settings.SkipInputNameDialog = true);
        if (TutorialManager.IsRequireDownloadSelect) yield return ChooseDownload();
        Task booted = TutorialManager.Instance.CreateBootScreen();
        yield return Wait.Until(() => booted.IsCompleted);
        Manager.ReleaseNetworkIndicatorScreen(this);
        GameLoop.Current.IsPreparing = false;
        booted.GetAwaiter().GetResult();
        if (Manager.GetNextUIScreenType() == MenuScreenType.None) Manager.ChangeUIScreen(OutGameController.BootData.BootScreenType);
    }

    /// <summary>As the menus would ask who comes back after the opening of a unit.</summary>
    private IEnumerator ChooseDownload()
    {
        Manager.ReleaseNetworkIndicatorScreen(this);
        bool isChosen = false;
        DownloadConfirmDialog? dialog = TutorialManager.ShowDownloadDialog(
            () => TutorialManager.Instance.ChangeStatus(TutorialStatus.summary, executeAPI: true, () => isChosen = true));
        yield return Wait.Until(() => isChosen);
        dialog?.Close();
        Manager.ShowNetworkIndicatorScreen(this);
    }
}
