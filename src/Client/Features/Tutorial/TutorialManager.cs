namespace Velmo;

/// <summary>How far a new player has been led, and what leads them. Nobody is led at present: all take the ordinary road.</summary>
public sealed partial class TutorialManager : SingletonComponent<TutorialManager>
{
    /// <summary>What the server has noted. It lives as long as the program.</summary>
    public static TutorialStatus CurrentStatus { get; set; }

    /// <summary>Where a new player is led in the menus.</summary>
    public static NavigatinType CurrentNavigation { get; set; }

    /// <summary>Whoever reads the status asks this first.</summary>
    public static bool IsTutorial => false;

    /// <summary>After a unit's opening a new player says how much to download.</summary>
    public static bool IsRequireDownloadSelect => CurrentStatus is >= TutorialStatus.mastnine_opening and <= TutorialStatus.tockthread_opening;

    /// <summary>Who answers what would be reported to the server, with whether that has noted it. As long as nobody is led there is nobody.</summary>
    public static Action<TutorialStatus, Action<bool>>? Reporting { get; set; }

    /// <summary>The step within the status.</summary>
    public int Seq { get; set; }

    public static void Initialize(TutorialStatus status) => CurrentStatus = status;

    public void ResetSeq() => Seq = 0;

    /// <param name="executeAPI">On: the change waits until it was reported.</param>
    public void ChangeStatus(TutorialStatus status, bool executeAPI, Action? onSuccess)
    {
        if (!executeAPI) Change();
        else ExecuteTurorialAPI(status, isNoted =>
        {
            if (isNoted) Change();
        });

        if (status == TutorialStatus.end) SoundManager.Instance.UnloadSoundBundle(AssetBundleNames.TUTORIAL_SOUND_BUNDLE_NAME);

        void Change()
        {
            CurrentStatus = status;
            ResetSeq();
            onSuccess?.Invoke();
        }
    }

    /// <inheritdoc cref="Reporting"/>
    public static void ExecuteTurorialAPI(TutorialStatus status, Action<bool> onFinish) => Reporting?.Invoke(status, onFinish);
}
