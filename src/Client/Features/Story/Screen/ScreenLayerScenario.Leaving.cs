/*
 * Decides what follows when an episode ends: a demo goes on to the next episode, anything else
 * leaves the screen. FinishScreen is also the way out for a failed load or a download that was
 * given up. Its branches differ in when Leave removes the screen: at once, or in the callback of a
 * transition.
 */
using System.Collections;

namespace Velmo;

/// <content>What comes after the last line.</content>
public sealed partial class ScreenLayerScenario
{
    private const float WhiteOutTime = 0.75f;

    private int scenarioIndex;
    private bool isFinishing;

    public void FinishScreen()
    {
        // A second call while a transition is still running would start another one and remove the
        // screen twice. Load reads the same flag to stop before playing.
        if (isFinishing) return;
        isFinishing = true;
        switch (ExitTransition)
        {
            case ExitTransitionMode.VelmoTransition or ExitTransitionMode.VelmoTransitionManual:
                UIUtility.PlayLiveTransition(TransitionType.VirtualArea, () =>
                {
                    // Whoever hears of the end may set up the next story at once.
                    bool isLifted = ExitTransition == ExitTransitionMode.VelmoTransition;
                    Leave();
                    if (isLifted) LiveTransitioner.Instance.OrNone()?.Finish(null);
                });
                break;
            case ExitTransitionMode.WhiteOut:
                SoundManager.Instance.PlaySEOneShot("SE_TUTORIAL_WHITE_OUT");
                studio.StudioCamera.BlurFadeOut(WhiteOutTime, null);
                ScreenManager.Instance.WhiteOut(0, WhiteOutTime, Leave);
                break;
            default:
                ChangeExitAnimationType(ScreenOutAnimType.AlphaOut); // The picture needs time to fade.
                Leave();
                break;
        }
    }

    private static void Leave() => ScreenManager.Instance.RemoveScreen(MenuScreenType.Scenario);

    private void OnFinishPlayScenario()
    {
        if (PlayMode == PlayerMode.Demo) StartRoutine(PlayNext());
        else FinishScreen();
    }

    private IEnumerator PlayNext()
    {
        const float time = 0.5f;
        ScreenManager.Instance.FadeOut(0, time);
        // The wait is as long as the fade, so the episode changes behind the cover.
        yield return SystemUtility.WaitForSeconds(time);
        // The index wraps: of three episodes, 2 is followed by (2 + 1) % 3 = 0. With a single one
        // it stays 0, which repeats a scene from PlayScene.
        scenarioIndex = (scenarioIndex + 1) % scenarioFileList.Count;
        startScenarioId = scenarioFileList[scenarioIndex].ScenarioId;
        OnInitComponent();
        ScreenManager.Instance.FadeIn(0, time);
    }
}
