/*
 * Supplies its tab with the current AreaDebug, asked for at each access.
 */
namespace Velmo;

/// <summary>For the town.</summary>
public sealed class AreaDebugTabController : DebugOptionsTab
{
    protected override object Container => AreaDebug.Current;
}
