namespace Velmo;

/// <summary>Leads the <see cref="FirstRun"/> from scene to scene.</summary>
public sealed class FirstRunLead : SingletonComponent<FirstRunLead>
{
    private bool isLedHome;

    private static bool IsCalm => !UserDataManager.LoginBonusStatus && !ScreenManager.Instance.IsActiveScreen(MenuScreenType.LoginBonusPlayer) && !ScreenManager.Instance.HasDialog();

    protected override void OnInitialize() => TutorialManager.Reporting = static (_, onFinish) => onFinish(true);

    protected override void OnUpdate()
    {
        if (!ScreenManager.ExistsInstance || ScreenManager.Instance.IsUILayerWorking) return;
        switch (ScreenManager.Instance.GetCurrentUIScreenType())
        {
            // A live has ended, and its result was seen.
            case MenuScreenType.LiveTop when TutorialManager.CurrentStatus == TutorialStatus.gameplay:
                GameLoop.Current.Scenes.Load(nameof(FirstRun));
                break;
            // The gifts of the day come first.
            case MenuScreenType.Home when TutorialManager.CurrentStatus == TutorialStatus.summary && !isLedHome && IsCalm:
                isLedHome = true;
                ScreenManager.Instance.GetLayerComponent<ScreenLayerHome>(MenuScreenType.Home)!.OnFinishedTutorialSlide();
                break;
        }
    }

    protected override void OnDestroyed() => TutorialManager.Reporting = null;
}
