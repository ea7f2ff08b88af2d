/*
 * Hands VirtualLiveDebug.Current to the base tab, which lists its options.
 */
namespace Velmo;

/// <summary>For concerts.</summary>
public sealed class VirtualLiveDebugTabController : DebugOptionsTab
{
    protected override object Container => VirtualLiveDebug.Current;
}
