/*
 * Declares the calls for trying things out: two that set and unset the player's date, one for live
 * missions and two examples.
 */
using static Velmo.Method;
using static Velmo.PlayerId;

namespace Velmo;

public static partial class Endpoints
{
    public static readonly Endpoint<DebugUserDateRequest, DebugUserDateResponse> DebugUserChangeDateAPI =
        new(POST, "debug/user/{userId}/function/set-user-debug-date", Registration);

    /// <summary>
    /// Needs no record, since the path names the player, and EmptyResponse means that no body comes
    /// back.
    /// </summary>
    public static readonly Endpoint<EmptyRequest, EmptyResponse> DebugUserRestoreDateAPI =
        new(POST, "debug/user/{userId}/function/unset-user-debug-date", Registration);

    /// <summary>Begins with a slash of its own, so its address holds two in a row.</summary>
    public static readonly Endpoint<DebugUserLiveMissionRequest, SuiteUserCommonResponse> DebugUserLiveMissionAPI =
        new(PATCH, "/debug/user/{userId}/live-mission", Account);

    /// <summary>
    /// Reads a file from the Stub folder, not a server.
    /// </summary>
    public static readonly Endpoint<EmptyRequest, ExampleResponse> GetExampleAPI = new(GET, "example.json", road: EndpointRoad.Stub);
    public static readonly Endpoint<ExampleRequest, ExampleResponse> PostExampleAPI = new(POST, "example");
}
