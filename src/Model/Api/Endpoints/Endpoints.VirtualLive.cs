/*
 * Declares the calls for virtual lives, their shop, and the player's avatar and penlights. Values
 * in a query are places like those in the path, so PathFor counts, fills and escapes them in the
 * same way and order.
 */
using static Velmo.Method;
using static Velmo.PlayerId;

namespace Velmo;

public static partial class Endpoints
{
    public static readonly Endpoint<EmptyRequest, UserVirtualLiveChannelResponse> GetUserVirtualLiveChannelAPI =
        new(GET, "user/{userId}/virtual-live/{virtualLiveId}/channel", Registration);

    /// <summary>
    /// Takes three values: PathFor(7, 0, 20) ends in "ranking?offset=0&amp;limit=20".
    /// </summary>
    public static readonly Endpoint<EmptyRequest, UserVirtualLiveRankingResponse> GetUserVirtualLiveRankingAPI =
        new(GET, "user/{userId}/virtual-live/ranking?offset={offset}&limit={limit}", Account);

    public static readonly Endpoint<PostUserVirtualLiveScheduleRequest, SuiteUserCommonResponse> PostUserVirtualLiveScheduleAPI =
        new(POST, "user/{userId}/virtual-live/{virtualLiveId}/schedule/{virtualLiveScheduleId}", Account);

    /// <summary>
    /// Has the path of the POST above plus a type, so it takes four values where that one takes
    /// three. An empty type makes PathFor throw.
    /// </summary>
    public static readonly Endpoint<UserVirtualLiveUpdateRequest, UserVirtualLiveUpdateResponse> PutUserVirtualLiveScheduleAPI =
        new(PUT, "user/{userId}/virtual-live/{virtualLiveId}/schedule/{virtualLiveScheduleId}?type={type}", Account);

    public static readonly Endpoint<EmptyRequest, SuiteUserCommonResponse> PostUserVirtualLiveTutorialStoryAPI =
        new(POST, "user/{userId}/virtual-live-tutorial", Registration);

    /// <summary>Names the currency in capitals.</summary>
    public static readonly Endpoint<EmptyRequest, UserVirtualShopResponse> PostUserVirtualShopAPI =
        new(POST, "user/{userId}/virtual-shop/{virtualShopId}/item/{virtualShopItemId}?costResourceType={costResourceType}", Registration);

    /// <summary>Takes the player from the request.</summary>
    public static readonly Endpoint<UserPenlightRequest, UserPenlightResponse> PatchUserPenlight =
        new(PATCH, "user/{userId}/penlight/{penlightId}");

    /// <summary>
    /// Name repeats the field letter for letter, so a change of spelling here changes Name as well.
    /// </summary>
    public static readonly Endpoint<UserAvatarMotionFavoriteRequest, UserAvatarMotionFavoriteResponse> PatchUserAvatorMotionFavoriteAPI =
        new(PATCH, "user/{userId}/avatar-motion-favorite", Gamedata);

    /// <summary>
    /// Needs only the userId, as the avatar's data travels in UserAvatarRequest.
    /// </summary>
    public static readonly Endpoint<UserAvatarRequest, UserAvatarResponse> PutUserAvatarAPI =
        new(PUT, "user/{userId}/avatar", Registration);
}
