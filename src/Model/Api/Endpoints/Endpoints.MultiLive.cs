/*
 * Declares the calls of a multi live: one starts it for the room, then each player joins and
 * clears it under the same path, by POST and by PUT.
 */
using static Velmo.Method;
using static Velmo.PlayerId;

namespace Velmo;

public static partial class Endpoints
{
    /// <summary>The client appends the other members: "?userId2=7&amp;userId3=9".</summary>
    public static readonly Endpoint<EmptyRequest, UserMultiIngameCutins> GetMultiLiveComboCutinAPI =
        new(GET, "user/{userId}/ingame-cutin", Gamedata);

    /// <summary>
    /// Names no player in its path; MultiLiveRequest carries the userId in the body.
    /// </summary>
    public static readonly Endpoint<MultiLiveRequest, MultiLiveResponse> PostMultiLiveAPI = new(POST, "multi-live");

    public static readonly Endpoint<UserMultiLiveRequest, UserMultiLiveResponse> PostUserMultiLiveAPI =
        new(POST, "user/{userId}/multi-live/{liveId}", Account);

    public static readonly Endpoint<UserMultiLiveClearRequest, UserMultiLiveClearResponse> PutUserMultiLiveClearAPI =
        new(PUT, "user/{userId}/multi-live/{liveId}", Account);
}
