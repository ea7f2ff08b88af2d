/*
 * Shows a normal mission as a row, with drawing and reward effects left to the base classes.
 * ViewData brings master, user and status data into the common form they read.
 */
namespace Velmo;

/// <summary>A mission for everybody.</summary>
public class NormalMissionCell : RewardMissionCell
{
    public void Setup(ViewData viewData) => Show(viewData);

    /// <summary>
    /// Without user data the progress passed on is null.
    /// </summary>
    public sealed class ViewData(MasterNormalMission master, UserNormalMission? user, UserMissionStatus? status) : MissionViewData(
        UserMissionStatus.MISSION_TYPE_NORMAL_MISSION, master.id, master.normalMissionType, master.requirement, master.sentence, user?.progress,
        master.rewards?.Select(static it => it.resourceBoxId), status)
    {
        public MasterNormalMission MasterMissionData => master;

        public UserNormalMission? UserMissionData => user;
    }
}
