namespace Velmo.Service;

/// <summary>Tells the server of what only the game can count for titles: stories that were read to their end, and stamps.</summary>
public sealed class HonorMissionDataService : ServiceBase
{
    public Task<UserHonorMissionStorySkipResponse?> StorySkip(StoryType type, int episodeId, bool isNoSkip) =>
        Call(new PatchUserHonorMissionStorySkipAPI(type, episodeId, isNoSkip), AfterErrorDetectionType.RetryCancel, AfterInterruptionType.Restart);

    /// <param name="isClear">Begins to count anew once the server knows.</param>
    public async Task StampUseHistory(bool isClear)
    {
        List<UserStampUseHistory> uses = StampUtility.GetUserStampUseHistory();
        if (uses.Count == 0) return;
        await Call(new PostUserStampUseHistoryAPI(uses), AfterErrorDetectionType.Through, AfterInterruptionType.Stay);
        if (isClear) StampUtility.ClearUserStampUseHistory();
    }
}
