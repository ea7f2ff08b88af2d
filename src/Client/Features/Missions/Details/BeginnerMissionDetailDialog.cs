/*
 * Shows a beginner mission in the detail dialog, with the way MissionWay finds for its type.
 */
namespace Velmo;

/// <summary>A mission for newcomers.</summary>
public sealed class BeginnerMissionDetailDialog : MissionDetailDialog
{
    public void Setup(BeginnerMissionCell.ViewData viewData) => Show(viewData, MissionWay.Of(viewData.Type));
}
