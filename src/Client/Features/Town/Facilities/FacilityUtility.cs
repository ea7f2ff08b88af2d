namespace Velmo;

/// <summary>What opens only when the player has come far enough: skill practice and challenge lives.</summary>
public static class FacilityUtility
{
    /// <param name="facilityType">A constant of <see cref="MasterFacility"/>.</param>
    public static MasterReleaseCondition? GetReleaseCondition(string facilityType) =>
        MasterDataManager.Instance.GetMasterFacilityByType(facilityType) is { } facility
            ? MasterDataManager.Instance.GetMasterReleaseCondition(facility.releaseConditionId)
            : null;

    public static bool CheckReleased(string facilityType) => CheckReleased(GetReleaseCondition(facilityType));

    /// <summary>Without a condition nothing is open.</summary>
    public static bool CheckReleased(MasterReleaseCondition? condition) =>
        condition is not null && UserDataManager.Instance.GetReleaseCondition(condition.id) is not null;

    /// <summary>Whoever has found something by themselves reads no more that it has opened.</summary>
    /// <param name="topicType">What would tell of it: a constant of <see cref="MasterTopic"/>.</param>
    public static void MarkFound(string topicType)
    {
        foreach (MasterTopic topic in UserDataManager.Instance.GetUnreadTopics(topicType) ?? []) UIUtility.ExecuteTopicAPI(topic);
    }

    /// <summary>Tells the player what is missing.</summary>
    public static void ShowReleaseCondition(string facilityType) =>
        ScreenManager.Instance.Show1ButtonDialog<ReleaseConditionsDialog>()?.Setup("", GetReleaseCondition(facilityType)?.sentence ?? "");
}
