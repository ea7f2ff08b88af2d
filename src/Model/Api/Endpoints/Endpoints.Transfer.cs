/*
 * Declares the calls that move an account to another device or tie it to a platform. Calls that
 * name no player carry a token in a header of their own, while the others take the id from the
 * stored account.
 */
using static Velmo.Method;
using static Velmo.PlayerId;

namespace Velmo;

public static partial class Endpoints
{
    /// <summary>
    /// The name of the header, not its value. Being private, it stays out of All, which gathers
    /// public fields only.
    /// </summary>
    private const string TransferToken = "X-Inherit-Id-Verify-Token";
    private const string PlatformToken = "X-Inherit-Google-Play-Verify-Token";

    /// <summary>
    /// A bool is written with a capital, so PathFor("ab", true) ends in "ab?isExecuteInherit=True".
    /// </summary>
    public static readonly Endpoint<EmptyRequest, PlatformInheritResponse> PostUserInheritAPI =
        new(POST, "inherit/user/{inheritId}?isExecuteInherit={isExecute}", tokenHeader: TransferToken);

    public static readonly Endpoint<UserIPassInheritRequest, UserIPassInheritResponse> PutUserInheritAPI =
        new(PUT, "user/{userId}/inherit", Account);

    public static readonly Endpoint<EmptyRequest, PlatformInheritResponse> PostPlatformInheritAPI =
        new(POST, "platform-android/user/{credentialId}?isExecuteInherit={isExecute}", tokenHeader: PlatformToken);

    public static readonly Endpoint<UserInheritRequest, UserInheritResponse> PutUserPlatformInheritAPI =
        new(PUT, "user/{userId}/platform-inherit-android", Account);

    public static readonly Endpoint<EmptyRequest, UserInheritResponse> DeleteUserPlatformInheritAPI =
        new(DELETE, "user/{userId}/platform-inherit-android", Account);

    public static readonly Endpoint<EmptyRequest, UserGamedata> GetPlatformGamedataAPI =
        new(GET, "platform-android/user/{credentialId}/gamedata", tokenHeader: PlatformToken);
}
