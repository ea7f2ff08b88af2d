namespace Velmo;

/// <summary>Two new ranks at once.</summary>
public sealed class CharacterRankRewardReciveDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<CharacterRankRewardReciveDialog>()!.Setup(1, 4, 6);
}
