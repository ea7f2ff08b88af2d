namespace Velmo;

/// <summary>What one track of a season pays at one step.</summary>
public sealed class LiveMissionViewData(MasterLiveMission master, UserLiveMission? user, UserMissionStatus? status) : MissionViewData(
    UserMissionStatus.MISSION_TYPE_LIVE_MISSION, master.id, master.liveMissionType, master.requirement, master.sentence, user?.progress,
    master.rewards?.Select(static it => it.resourceBoxId), status);
