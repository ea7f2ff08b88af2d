namespace Velmo;

/// <summary>What serves in any scene.</summary>
public sealed class GeneralDebugTabController : DebugOptionsTab
{
    protected override object Container => GeneralDebug.Current;
}
