/*
 * Inherits the whole reward page and changes nothing in it.
 */
namespace Velmo;

public sealed class ScreenFreeLiveResultReward : ScreenLiveResultRewardBase;
