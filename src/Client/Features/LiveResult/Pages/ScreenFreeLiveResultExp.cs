/*
 * Inherits the whole experience page and changes nothing in it.
 */
namespace Velmo;

public sealed class ScreenFreeLiveResultExp : ScreenLiveResultExpBase;
