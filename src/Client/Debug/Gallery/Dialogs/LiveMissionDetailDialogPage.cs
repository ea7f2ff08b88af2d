/*
 * Opens the tenth live mission as a free one, so the list needs at least ten entries.
 */
namespace Velmo;

/// <summary>A step of the season.</summary>
public sealed class LiveMissionDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<LiveMissionDetailDialog>()!.Setup(MissionLists.Live()[9], isFree: true);
}
