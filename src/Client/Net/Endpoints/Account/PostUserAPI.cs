namespace Velmo;

/// <summary>Registers this device as a new player.</summary>
public sealed class PostUserAPI() : APICaller<UserAPIRequest, UserAPIResponse>(
    Endpoints.PostUserAPI,
    new UserAPIRequest { platform = "Android", deviceModel = Device.Model, operatingSystem = Device.SystemName })
{
    protected override bool IsUsable(UserAPIResponse? response) =>
        response is { userRegistration.userId: not 0 } && !string.IsNullOrEmpty(response.credential);
}
