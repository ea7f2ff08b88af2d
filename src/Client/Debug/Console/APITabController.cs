namespace Velmo;

/// <summary>For calls to the server.</summary>
public sealed class APITabController : DebugOptionsTab
{
    protected override object Container => APICommand.Current;
}
