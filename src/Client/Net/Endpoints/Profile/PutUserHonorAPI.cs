namespace Velmo;

/// <summary>Chooses the honors that the player shows.</summary>
public sealed class PutUserHonorAPI : APICaller<UserHonorRequest, SuiteUserCommonResponse>
{
    public PutUserHonorAPI(UserHonorRequest request) : base(Endpoints.PutUserHonorAPI, request) =>
        request.userId = UserDataManager.Instance.RegistrationId;
}
