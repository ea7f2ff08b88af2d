/*
 * Opens the shared mission dialog for a normal mission, with the way its type gives.
 */
namespace Velmo;

/// <summary>A mission for everybody.</summary>
public sealed class NormalMissionDetailDialog : MissionDetailDialog
{
    public void Setup(NormalMissionCell.ViewData viewData) => Show(viewData, MissionWay.Of(viewData.Type));
}
