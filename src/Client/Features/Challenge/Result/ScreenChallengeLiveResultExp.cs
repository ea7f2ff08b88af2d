/*
 * Gives challenge results their own experience page, with all behaviour inherited.
 */
namespace Velmo;

public sealed class ScreenChallengeLiveResultExp : ScreenLiveResultExpBase;
