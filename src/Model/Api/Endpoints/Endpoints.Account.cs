/*
 * Declares the calls for the account, its session, the tutorial and the large data sets. Each
 * field pairs a verb and a path with the record sent and the reply expected. PathFor fills the
 * braces in order, the userId included, and Name is taken from the field, so renaming a field
 * changes Name too.
 */
using static Velmo.Method;
using static Velmo.PlayerId;

namespace Velmo;

public static partial class Endpoints
{
    /// <summary>
    /// Has no place in its path, so PathFor takes no values and gives "user".
    /// </summary>
    public static readonly Endpoint<UserAPIRequest, UserAPIResponse> PostUserAPI = new(POST, "user");

    /// <summary>Asks for the user data too when its second value is true.</summary>
    public static readonly Endpoint<UserAuthRequest, UserAuthResponse> PutUserAuthAPI =
        new(PUT, "user/{userId}/auth?refreshUpdatedResources={receiveUserData}", Account);

    /// <summary>Renews the session ahead of the calls that wait for it.</summary>
    public static readonly Endpoint<UserAuthRequest, UserAuthResponse> PutUserAuthAPIFirst = new(PUT, "user/{userId}/auth", Account);

    public static readonly Endpoint<EmptyRequest, SystemResponse> GetSystemAPI = new(GET, "system");
    public static readonly Endpoint<EmptyRequest, UserDataAll> GetSuiteUserAPI = new(GET, "suite/user/{userId}", Account);
    public static readonly Endpoint<EmptyRequest, MaserDataAll> GetSuiteMasterAPI = new(GET, "suite/master");
    public static readonly Endpoint<EmptyRequest, InformationResponse> GetInformationAPI = new(GET, "information");

    /// <summary>
    /// Goes to the information server, while GetInformationAPI keeps the default road. PathFor(1,
    /// "x") gives "version/1/os/x/", with the last slash kept.
    /// </summary>
    public static readonly Endpoint<EmptyRequest, AssetBundleInfo> GetAssetBundleInfoAPI =
        new(GET, "version/{version}/os/{os}/", road: EndpointRoad.Information);

    public static readonly Endpoint<UserHomeRefreshRequest, UserHomeRefreshResponse> PutUserHomeRefreshAPI =
        new(PUT, "user/{userId}/home/refresh", Registration);

    public static readonly Endpoint<UserTutorialRequest, SuiteUserCommonResponse> PatchUserTutorialAPI =
        new(PATCH, "user/{userId}/tutorial", Gamedata);

    public static readonly Endpoint<EmptyRequest, SuiteUserCommonResponse> PutTopicAPI =
        new(PUT, "user/{userId}/topic/{topicId}", Registration);
}
