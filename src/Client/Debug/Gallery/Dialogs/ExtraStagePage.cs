/*
 * Feeds a made-up stage result to ChallengeLiveStageUpChain; constructing the chain is all it
 * takes, as nothing is called on it afterwards.
 */
namespace Velmo;

/// <summary>What a completed extra stage of challenge lives gave.</summary>
public sealed class ExtraStagePage : DialogPage
{
    /// <summary>
    /// Rank stays at 21 and level at 1, so the result holds just two rewards and experience going
    /// from 1 to 3.
    /// </summary>
    protected override void Open(ScreenManager manager) => _ = new ChallengeLiveStageUpChain(1, new UserChallengeLiveStageResult
    {
        beforeRank = 21, afterRank = 21,
        challengeStageRewards = [new(1, UserResource.RESOURCE_TYPE_JEWEL, 0, 50), new(16, UserResource.RESOURCE_TYPE_MATERIAL, 0, 1)],
        characterExpResult = new UpdateExpResult { beforeLevel = 1, afterLevel = 1, beforeTotalExp = 1, afterTotalExp = 3 },
    });
}
