namespace Velmo;

/// <summary>A mission that is half done.</summary>
public sealed class NormalMissionDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<NormalMissionDetailDialog>()!.Setup(MissionLists.Normal()[^1]);
}
