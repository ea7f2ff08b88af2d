namespace Velmo;

/// <summary>Leads from the square into the hall as soon as one has arrived.</summary>
internal sealed class WayToHall : Component
{
    private const double Stay = 4;

    private double arrived = double.MaxValue;

    protected override void OnUpdate()
    {
        if (VirtualLiveLobbyController.PlayerManager?.MyPlayer is null || VirtualLiveLobbyController.Instance is not { } lobby) return;
        arrived = Math.Min(arrived, Time.Now);
        if (Time.Now - arrived < Stay) return;
        lobby.GoToLive();
        SceneObject.Destroy();
    }
}
