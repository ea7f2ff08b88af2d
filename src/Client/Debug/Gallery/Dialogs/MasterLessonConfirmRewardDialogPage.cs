namespace Velmo;

/// <summary>A card that has reached some of its ranks.</summary>
public sealed class MasterLessonConfirmRewardDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show1ButtonDialog<MasterLessonConfirmRewardDialog>()!.Setup(new CardViewDataBase(UserDataManager.Instance.GetCard(4)));
}
