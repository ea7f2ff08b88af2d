/*
 * Shows an honor mission as a row. It follows the path of RewardMissionCell, but replaces
 * DrawRewards so that the boxes appear as small honor images without effect.
 */
namespace Velmo;

/// <summary>A mission that earns a title.</summary>
public sealed class HonorMissionCell : RewardMissionCell
{
    public void Setup(ViewData viewData) => Show(viewData);

    private protected override void DrawRewards(MissionViewData mission) =>
        MissionRewards.DrawHonors(mission.Boxes, Reward, UIPartsHonorImage.Size.S, emitEffect: false);

    /// <summary>
    /// Each reward is passed on by the id of its box, which DrawRewards later reads as Boxes.
    /// </summary>
    public sealed class ViewData(MasterHonorMission master, UserHonorMission? user, UserMissionStatus? status) : MissionViewData(
        UserMissionStatus.MISSION_TYPE_HONOR_MISSION, master.id, master.honorMissionType, master.requirement, master.sentence, user?.progress,
        master.rewards?.Select(static it => it.resourceBoxId), status)
    {
        public MasterHonorMission MasterMissionData => master;

        public UserHonorMission? UserMissionData => user;
    }
}
