/*
 * Takes the plays with all challenge characters together from one shared allowance: with 2
 * allowed, one play each with two characters leaves 0. Without an allowance the answer is 0.
 */
namespace Velmo;

public static class ChallengeLiveUtility
{
    /// <summary>How many challenge lives are left today, with whomever.</summary>
    public static int GetRemainingCount()
    {
        MasterDataManager master = MasterDataManager.Instance;
        int allowed = master.GetMasterChallengeLiveMap()?.Values.FirstOrDefault()?.playableCount ?? 0;
        int played = master.GetMasterChallengeLiveCharacterMap()?.Keys.Sum(static id => UserDataManager.Instance.GetChallengeLivePlayStatus(id).playCount) ?? 0;
        return Math.Max(0, allowed - played);
    }
}
