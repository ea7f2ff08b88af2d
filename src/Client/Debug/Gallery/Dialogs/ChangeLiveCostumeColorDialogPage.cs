namespace Velmo;

/// <summary>The colours of the design that has most.</summary>
public sealed class ChangeLiveCostumeColorDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        List<MasterCostume3D> colors = Enumerable.Range(1, 26).SelectMany(static id => CostumesPage.DesignsOf(id, MasterCostume3D.PART_TYPE_BODY)).MaxBy(static it => it.Costumes.Count)!.Costumes;
        manager.Show2ButtonDialog<ChangeLiveCostumeColorDialog>()!.Setup(colors, colors[^1].id);
    }
}
