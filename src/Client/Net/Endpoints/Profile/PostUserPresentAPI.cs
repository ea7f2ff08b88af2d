namespace Velmo;

/// <summary>Takes presents out of the box. Whoever shows them takes the player's new data over.</summary>
public sealed class PostUserPresentAPI(List<string>? presentIds) : APICaller<UserPresentAPIRequest, UserPresentReceiveResponse>(
    Endpoints.PostUserPresentAPI, new UserPresentAPIRequest { presentIds = presentIds })
{
    protected override void OnSuccess(UserPresentReceiveResponse response)
    {
    }
}
