namespace Velmo;

/// <summary>Leads from the square into the hall as soon as one has arrived, and back when one has looked round.</summary>
internal sealed class WayToHall : Component
{
    private const double Stay = 4, Show = 12;

    private double arrived = double.MaxValue;
    private bool isBack;

    protected override void OnUpdate()
    {
        VirtualLivePlayerManager? people = VirtualLivePlayerManager.Instance.OrNone();
        bool isOnSquare = people?.MyPlayer is not null && VirtualLiveLobbyController.Instance is not null;
        if (!isOnSquare && people?.LiveController.OrNone() is null) return;
        arrived = Math.Min(arrived, Time.Now);
        if (Time.Now - arrived < (isOnSquare ? Stay : Show)) return;
        arrived = double.MaxValue;
        if (isOnSquare && isBack) SceneObject.Destroy();
        else if (isOnSquare) VirtualLiveLobbyController.Instance!.GoToLive();
        else people!.LiveController!.Exit();
        isBack |= !isOnSquare;
    }
}
