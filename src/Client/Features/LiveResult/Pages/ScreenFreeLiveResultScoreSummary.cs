/*
 * Inherits the solo score summary page and changes nothing.
 */
namespace Velmo;

public sealed class ScreenFreeLiveResultScoreSummary : ScreenSoloLiveResultScoreSummaryBase;
