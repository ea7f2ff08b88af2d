namespace Velmo;

/// <summary>All ranks of a singer.</summary>
public sealed class CharacterRankRewardConfirmDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<CharacterRankRewardConfirmDialog>()!.Setup(1);
}
