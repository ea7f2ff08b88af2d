/*
 * Wraps each ranking request in the base class's Call, telling it how to treat errors and
 * interruptions.
 */
namespace Velmo.Service;

/// <summary>Who has cheered most.</summary>
public sealed class VirtualLiveRankingDataService : ServiceBase
{
    public Task<UserVirtualLiveRankingResponse?> Connect(int offset, int limit) =>
        Call(new GetUserVirtualLiveRankingAPI(offset, limit), AfterErrorDetectionType.RetryCancel, AfterInterruptionType.Stay);
}
