namespace Velmo;

/// <summary>The next of the first steps.</summary>
public sealed class BeginnerMissionDetailDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<BeginnerMissionDetailDialog>()!.Setup(MissionUtility.GetUserBeginnerMissions()[0]);
}
