/*
 * Hands LiveDebug.Current to the base tab, which lists its options.
 */
namespace Velmo;

/// <summary>For lives.</summary>
public sealed class LiveDebugTabController : DebugOptionsTab
{
    protected override object Container => LiveDebug.Current;
}
