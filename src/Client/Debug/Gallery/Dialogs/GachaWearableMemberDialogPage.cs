namespace Velmo;

/// <summary>Who can wear a card's clothes.</summary>
public sealed class GachaWearableMemberDialogPage : GachaDialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<GachaWearableMemberDialog>()!.Setup(Card);
}
