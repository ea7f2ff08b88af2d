namespace Velmo;

/// <summary>The rank of a unit, in its own colour.</summary>
public sealed class UnitRankUpDialogPage : DialogPage
{
    public UnitType Unit { get; set; } = UnitType.cableseven;

    protected override void Open(ScreenManager manager) => manager.Show1ButtonDialog<UnitRankUpDialog>()!.Setup(Unit, 9, 10);
}
