namespace Velmo;

/// <summary>The chance of every card.</summary>
public sealed class GachaProvisionRateDialogPage : GachaDialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<GachaProvisionRateDialog>()!.Setup(Gacha);
}
