namespace Velmo;

/// <summary>Frees this account from the platform's sign-in.</summary>
public sealed class DeleteUserPlatformInheritAPI() : APICaller<EmptyRequest, UserInheritResponse>(Endpoints.DeleteUserPlatformInheritAPI);
