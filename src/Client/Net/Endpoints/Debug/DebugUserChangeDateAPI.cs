namespace Velmo;

/// <summary>Moves the server's clock for this player.</summary>
public sealed class DebugUserChangeDateAPI(long date)
    : APICaller<DebugUserDateRequest, DebugUserDateResponse>(
        Endpoints.DebugUserChangeDateAPI, new DebugUserDateRequest { fixedFlg = true, debugDate = date });
