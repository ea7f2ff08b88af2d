namespace Velmo;

/// <summary>The colours of a design that the player lacks.</summary>
public sealed class ChangeLiveCostumeColorDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        List<MasterCostume3D> colors = CostumesPage.MostLacked().Costumes;
        manager.Show2ButtonDialog<ChangeLiveCostumeColorDialog>()!.Setup(colors, colors[^1].id);
    }
}
