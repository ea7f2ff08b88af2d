namespace Velmo;

/// <summary>Loads everything that the server holds for the player.</summary>
public sealed class GetSuiteUserAPI() : APICaller<EmptyRequest, UserDataAll>(Endpoints.GetSuiteUserAPI)
{
    protected override bool IsUsable(UserDataAll? response) => response?.user is { userRegistration: not null, userGamedata: not null };

    protected override void OnSuccess(UserDataAll response) => UserDataManager.Instance.UpdateAll(response);
}
