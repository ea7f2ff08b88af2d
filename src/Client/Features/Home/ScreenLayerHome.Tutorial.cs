/*
 * Leads a beginner through home one button at a time. OnFinishedTutorialSlide begins at the live
 * step; Lead covers home, enables the button of the step and sets a cursor with a balloon, and a
 * tap on the cover button leads to the next step until end, where FinishTutorial clears it all
 * away. The steps share coveredButtons, which holds what Cover has turned off and must turn on
 * again. The dialogs for the name and the download stand apart from this tour.
 */
namespace Velmo;

/// <content>How a beginner is led through home: to the lives, the first steps and the stories. Only whoever calls it begins.</content>
public sealed partial class ScreenLayerHome
{
    /// <summary>Seconds in which nobody taps a balloon away unread.</summary>
    private const float ReadingTime = 1;

    private const float CoverTime = 0.2f;

    [Part] private readonly CustomButton coverButton = null!;
    [Part] private readonly CustomButton liveButton = null!;
    [Part] private readonly CustomButton storyButton = null!;
    private CustomButton[] coveredButtons = [];

    private static TutorialManager Tutorial => TutorialManager.Instance;

    /// <summary>The name first, then what the game needs to be played.</summary>
    public void TutorialInputName() => Manager.Show1ButtonDialog<InputNameDialog>(() => APIExecutor.Instance.Execute(
        new PatchUserTutorialAPI(TutorialStatus.end),
        call =>
        {
            // A call that ends otherwise opens nothing here, so the download is offered only after
            // the server has taken the status.
            if (call.CurrentState == APIState.SuccessComplete) ShowTutorialDownloadDialog();
        }))?.Setup("");

    public void ShowTutorialDownloadDialog() => Manager.Show2ButtonDialog<DownloadConfirmDialog>(
        TutorialManager.EnterMenus, static () => SceneManager.Instance.RequestScene(SceneManager.Scene.Title))?.Setup();

    public void ShowTutorialScenarioReward() => Tutorial.ShowScenarioRewardDialog(null);

    public void OnFinishedTutorialSlide()
    {
        missionNoti.SetFinalPosition();
        Lead(NavigatinType.live);
    }

    private void Lead(NavigatinType step)
    {
        // The tour goes by step + 1, so the order of the values in NavigatinType is the order of
        // the steps, and end has to follow the last one.
        TutorialManager.CurrentNavigation = step;
        if (step == NavigatinType.end)
        {
            FinishTutorial();
            return;
        }

        TutorialManager.DisableHeader();
        // Has to come before the button of this step is enabled, since it turns off each button in
        // coveredButtons, the one of the step before too if it is among them.
        Cover(true);
        (CustomButton shown, Transform place) = step switch
        {
            NavigatinType.live => (liveButton, liveButton.Transform),
            NavigatinType.mission => (missionNoti.Button, missionNoti.ThumbnailRoot),
            _ => (storyButton, storyButton.Transform),
        };
        shown.Enabled = true;
        Tutorial.CreateTutorialCursor(DisplayLayerType.Layer_Loading, place.Position).SetupBalloon(step, Vector2.Zero);
        // The old handler goes at once and the new one comes after ReadingTime. A quick second tap
        // therefore finds no handler and cannot skip a step.
        coverButton.OnClick.RemoveAll();
        SystemUtility.DelayCall(this, () => coverButton.OnClick.Replace(() => Lead(step + 1)), ReadingTime);
    }

    private void FinishTutorial()
    {
        Tutorial.HideUICover();
        Tutorial.DestroyTutorialCursor();
        TutorialManager.EnableHeader();
        Cover(false);
        Tutorial.ChangeStatus(TutorialStatus.end, executeAPI: false, null);
        AdjustManager.Instance.TrackEvent(AdjustManager.EVENT_TUTORIAL_CLEAR);
        ShowHomeContents().Forget();
    }

    /// <summary>All but what a step then shows.</summary>
    private void Cover(bool isCovered)
    {
        // Collected only while the list is empty. On later steps these buttons are already off, so
        // a new search would miss them and they would stay off after the tour. Buttons that were
        // off before the first step are not in the list and stay off.
        if (isCovered && coveredButtons.Length == 0) coveredButtons = [.. this.GetComponentsInChildren<CustomButton>().Where(it => it != coverButton && it.Enabled)];
        foreach (CustomButton button in coveredButtons) button.Enabled = !isCovered;
        // Emptied so that a later cover collects anew what is enabled then.
        if (!isCovered) coveredButtons = [];
        coverButton.SceneObject.SetActive(isCovered);
        areaInfo.VisibleCover(isCovered);
        homeBannerList.VisibleCover(isCovered);
        if (isCovered) layerArea?.AreaController.ShowCover(0, CoverTime);
        else layerArea?.AreaController.HideCover(0, CoverTime);
    }
}
