/*
 * Opens the detail of the first honor mission, so the list needs at least one.
 */
namespace Velmo;

/// <summary>A title to earn.</summary>
public sealed class HonorMissionDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<HonorMissionDetailDialog>()!.Setup(MissionLists.Honor()[0]);
}
