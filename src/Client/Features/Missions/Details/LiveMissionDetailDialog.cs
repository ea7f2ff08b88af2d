namespace Velmo;

/// <summary>What one step of a season asks for and pays.</summary>
public sealed class LiveMissionDetailDialog : MissionDetailDialog
{
    public void Setup(LiveMissionCell.ViewData viewData, bool isFree)
    {
        if ((isFree ? viewData.Free : viewData.Premium) is { } mission) Show(mission, null);
    }
}
