namespace Velmo;

/// <summary>The new player, with the credential that proves it from now on.</summary>
[MessagePackObject(true)]
public sealed class UserAPIResponse
{
    public UserRegistration? userRegistration;
    public string? credential;
    public UserDataAll? updatedResources;
}
