/*
 * Gives challenge results their own reward page, with all behaviour inherited.
 */
namespace Velmo;

public sealed class ScreenChallengeLiveResultReward : ScreenLiveResultRewardBase;
