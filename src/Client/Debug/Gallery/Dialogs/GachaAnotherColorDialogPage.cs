namespace Velmo;

/// <summary>The other colours of a card's clothes.</summary>
public sealed class GachaAnotherColorDialogPage : GachaDialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<GachaAnotherColorDialog>()!.Setup(Card);
}
