/*
 * Writes the registration id into the caller's own request object, replacing any userId it held
 * before.
 */
namespace Velmo;

/// <summary>Changes the player's own profile.</summary>
public sealed class PutUserProfileAPI : APICaller<PutUserProfileRequest, SuiteUserCommonResponse>
{
    public PutUserProfileAPI(PutUserProfileRequest request) : base(Endpoints.PutUserProfileAPI, request) =>
        request.userId = UserDataManager.Instance.RegistrationId;
}
