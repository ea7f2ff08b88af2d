namespace Velmo;

/// <summary>Moves an account to this device, or only tells which one it would be.</summary>
public abstract class InheritAPI(Endpoint<EmptyRequest, PlatformInheritResponse> endpoint, string id, bool isExecute)
    : APICaller<EmptyRequest, PlatformInheritResponse>(endpoint, null, id, isExecute)
{
    private readonly bool isExecute = isExecute;

    protected override bool IsSecret => true;

    protected override void OnSuccess(PlatformInheritResponse response)
    {
        if (!isExecute || string.IsNullOrEmpty(response.credential) || response.afterUserGamedata is not { } player) return;
        UserAccountManager.Instance.Create(player.userId, response.credential);
        UserAccountManager.Instance.Load();
    }
}
