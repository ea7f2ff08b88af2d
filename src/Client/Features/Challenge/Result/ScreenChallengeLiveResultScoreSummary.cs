/*
 * Gives challenge results their own score summary, with all behaviour inherited.
 */
namespace Velmo;

public sealed class ScreenChallengeLiveResultScoreSummary : ScreenSoloLiveResultScoreSummaryBase;
