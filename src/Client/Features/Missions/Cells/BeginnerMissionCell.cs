/*
 * Shows a beginner mission as a row, with the drawing left to the base classes. ViewData brings
 * master, user and status data into the common form they read.
 */
namespace Velmo;

/// <summary>A mission for newcomers.</summary>
public sealed class BeginnerMissionCell : RewardMissionCell
{
    public void Setup(ViewData viewData) => Show(viewData);

    /// <summary>For the last one, which counts the others.</summary>
    public void SetAllProgress(int currentProgress, int maxProgress) => SetProgress(currentProgress, maxProgress);

    /// <summary>
    /// Without user data the progress passed on is null, and without rewards so are the box ids.
    /// </summary>
    public sealed class ViewData(MasterBeginnerMission master, UserBeginnerMission? user, UserMissionStatus? status) : MissionViewData(
        UserMissionStatus.MISSION_TYPE_BEGINNER_MISSION, master.id, master.beginnerMissionType, master.requirement, master.sentence, user?.progress,
        master.rewards?.Select(static it => it.resourceBoxId), status)
    {
        public MasterBeginnerMission MasterMissionData => master;

        public UserBeginnerMission? UserMissionData => user;
    }
}
