/*
 * Sends the missions whose rewards are taken and shows what they gave. OnClickReceiveAll gathers
 * the achieved ones of the page and hands them to Receive, which can also be given a single cell.
 * On success LetGo opens the dialog, starts the leap and cheers the singer, after the cell has
 * left if there is one. The page is built anew whether the call succeeded or not.
 */
namespace Velmo;

/// <summary>Takes rewards: the row gives way, its gifts leap into the dialog, and behind it the next mission stands already.</summary>
public sealed partial class ScreenLayerMission
{
    public void OnClickReceiveAll()
    {
        // A live step holds a free and a premium reward. A locked premium one becomes null and is
        // dropped by OfType, so it is never asked for.
        MissionViewData[] achieved = currentPage == PageType.Live
            ? [.. liveMissions.SelectMany(static step => (MissionViewData?[])[step.Free, step.IsPremiumLocked ? null : step.Premium]).OfType<MissionViewData>()]
            : [.. missions];
        achieved = Array.FindAll(achieved, static mission => mission.IsAchieved);
        // The mission for clearing all is not in missions, and is taken only when no other on the
        // page is achieved.
        if (achieved.Length == 0 && currentPage == PageType.Beginner && lastBeginnerMission?.IsAchieved == true) achieved = [lastBeginnerMission];
        if (achieved.Length > 0) Receive(achieved, Pages[(int)currentPage].ReceiveAll.Transform.Position);
    }

    /// <param name="from">Where the player has touched.</param>
    private void Receive(MissionViewData[] taken, Vector3 from, RewardMissionCell? cell = null)
    {
        cell?.Shine();
        var request = new UserMissionReceiveRequest { missionIds = Array.ConvertAll(taken, static mission => mission.Id) };
        // The kind of the first mission goes for the whole request, so taken must not be empty and
        // must hold one kind only.
        APIExecutor.Instance.Execute(
            new PutUserMissionReceiveAPI(request, taken[0].Kind), OnFinish, null, AfterErrorDetectionType.Ok, AfterInterruptionType.Stay,
            showLoadingIndicator: true, enableExecutingTap: false);

        void OnFinish(APICore<UserMissionReceiveRequest, SuiteUserCommonResponse> call)
        {
            if (call.CurrentState == APIState.SuccessComplete)
            {
                Manager.DisableTapScreen(this);
                if (cell is null) LetGo();
                else cell.Leave(LetGo);
            }

            // Keeps the scroll position, as the player is still at the same place in the list.
            Build(fromTop: false);
        }

        void LetGo()
        {
            Manager.EnableTapScreen(this);
            // Has to come before the leap, which looks for a reward dialog that is just opening
            // and does nothing without one.
            ShowRewards(taken);
            RewardLeap.Play(from);
            Cheer();
        }
    }

    /// <summary>The singer on the way is glad, too.</summary>
    private void Cheer() => walker.ChangeMotion("n_general_joy_01_f", isLoop: false, _ => walker.ChangeMotion("n_general_wait_01_f", isLoop: true, null));

    private void ShowRewards(MissionViewData[] taken)
    {
        // The last of the first steps takes their tab with it.
        bool isLastStep = currentPage == PageType.Beginner && !MissionUtility.HasBeginnerMissions();
        UserResource[] gained = MissionRewards.Open(taken.SelectMany(static mission => mission.Boxes));
        MasterTopic[] topics = [.. (UserDataManager.Instance.GetUnreadTopics() ?? []).OfType<MasterTopic>()];
        // After the last beginner mission the dialog gets Initialize as its callback, so that the
        // screen is set up again without that tab.
        UIUtility.ShowRewardDialog(gained, "WORD_GET_REWARD", topics, isLastStep ? Initialize : null);
    }
}
