/*
 * Declares the calls on a player's profile, name, stamps, honors, missions and presents. Reading
 * and writing a profile share one path and differ by verb, but only the write takes its id from
 * the player's own registration.
 */
using static Velmo.Method;
using static Velmo.PlayerId;

namespace Velmo;

public static partial class Endpoints
{
    /// <summary>Of any player.</summary>
    public static readonly Endpoint<EmptyRequest, GetUserProfileResponse> GetUserProfileAPI = new(GET, "user/{userId}/profile");

    public static readonly Endpoint<PutUserProfileRequest, SuiteUserCommonResponse> PutUserProfileAPI =
        new(PUT, "user/{userId}/profile", Registration);

    /// <summary>
    /// Shares PATCH and "user/{userId}" with PatchUserMainDeckAPI; the two differ in the record
    /// they send.
    /// </summary>
    public static readonly Endpoint<UserNameAPIRequest, UserNameAPIResponse> PatchUserNameAPI = new(PATCH, "user/{userId}", Gamedata);

    public static readonly Endpoint<UserStampFavoriteRequest, SuiteUserCommonResponse> PatchUserStampFavoriteAPI =
        new(PATCH, "user/{userId}/stamp-favorite", Registration);

    public static readonly Endpoint<UserStampUseHistoryRequest, SuiteUserCommonResponse> PostUserStampUseHistoryAPI =
        new(POST, "user/{userId}/stamp-use-history", Gamedata);

    public static readonly Endpoint<UserHonorRequest, SuiteUserCommonResponse> PutUserHonorAPI =
        new(PUT, "user/{userId}/honor", Registration);

    /// <summary>
    /// Uses the path of PostUserStoryAPI with another verb, so a change to one path likely concerns
    /// the other.
    /// </summary>
    public static readonly Endpoint<UserHonorMissionStorySkipRequest, UserHonorMissionStorySkipResponse> PatchUserHonorMissionStorySkipAPI =
        new(PATCH, "user/{userId}/story/{storyType}/episode/{episodeId}", Gamedata);

    public static readonly Endpoint<UserMissionReceiveRequest, SuiteUserCommonResponse> PutUserMissionReceiveAPI =
        new(PUT, "user/{userId}/mission/{missionType}", Account);

    /// <summary>
    /// Has the path of GetSuiteUserAPI with a fixed query added. The query holds no braces, so the
    /// userId is the only value.
    /// </summary>
    public static readonly Endpoint<EmptyRequest, UserPresentResponse> GetUserPresentAPI =
        new(GET, "suite/user/{userId}?isForceAllReload=false&name=user_present", Account);

    public static readonly Endpoint<UserPresentAPIRequest, UserPresentReceiveResponse> PostUserPresentAPI =
        new(POST, "user/{userId}/present", Account);
}
