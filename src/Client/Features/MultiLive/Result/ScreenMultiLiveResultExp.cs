/*
 * Gives multi lives an experience page type; its behaviour is inherited.
 */
namespace Velmo;

public sealed class ScreenMultiLiveResultExp : ScreenLiveResultExpBase;
