/*
 * Gives multi lives a reward page type; its behaviour is inherited.
 */
namespace Velmo;

public sealed class ScreenMultiLiveResultReward : ScreenLiveResultRewardBase;
