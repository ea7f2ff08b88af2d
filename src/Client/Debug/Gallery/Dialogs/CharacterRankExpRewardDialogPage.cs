namespace Velmo;

/// <summary>Points that open a new rank.</summary>
public sealed class CharacterRankExpRewardDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<CharacterRankExpRewardDialog>()!.Setup(1, 2, 8);
}
