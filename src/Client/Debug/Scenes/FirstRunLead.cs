/*
 * Watches in each frame which screen is shown and how far the tutorial has come, and pushes it on
 * at two points: from LiveTop during gameplay it loads the FirstRun scene, and at Home during
 * summary it ends the slides. While it lives, TutorialManager.Reporting holds a delegate that
 * answers true at once.
 */
namespace Velmo;

/// <summary>Leads the <see cref="FirstRun"/> from scene to scene.</summary>
public sealed class FirstRunLead : SingletonComponent<FirstRunLead>
{
    /// <summary>The gifts of the day come a little after home itself.</summary>
    private const float CalmTime = 3;

    private float calm;
    private bool isLedHome;

    private static bool IsCalm => !UserDataManager.LoginBonusStatus && !ScreenManager.Instance.IsActiveScreen(MenuScreenType.LoginBonusPlayer) && !ScreenManager.Instance.HasDialog();

    protected override void OnInitialize() => TutorialManager.Reporting = static (_, onFinish) => onFinish(true);

    protected override void OnUpdate()
    {
        if (!ScreenManager.ExistsInstance || ScreenManager.Instance.IsUILayerWorking) return;
        // A login bonus or dialog sets the count back to 0, while the return above merely holds
        // it.
        calm = IsCalm ? calm + Time.DeltaTime : 0;
        switch (ScreenManager.Instance.GetCurrentUIScreenType())
        {
            // A live has ended, and its result was seen.
            case MenuScreenType.LiveTop when TutorialManager.CurrentStatus == TutorialStatus.gameplay:
                GameLoop.Current.Scenes.Load(nameof(FirstRun));
                break;
            case MenuScreenType.Home when TutorialManager.CurrentStatus == TutorialStatus.summary && !isLedHome && calm > CalmTime:
                // Set before the call, so no later frame ends the slides again.
                isLedHome = true;
                ScreenManager.Instance.GetLayerComponent<ScreenLayerHome>(MenuScreenType.Home)!.OnFinishedTutorialSlide();
                break;
        }
    }

    protected override void OnDestroyed() => TutorialManager.Reporting = null;
}
