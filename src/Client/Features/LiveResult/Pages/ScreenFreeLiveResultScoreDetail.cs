/*
 * Inherits the whole score detail page and changes nothing.
 */
namespace Velmo;

public sealed class ScreenFreeLiveResultScoreDetail : ScreenLiveResultScoreDetailBase;
