namespace Velmo;

/// <summary>Who of the first deck stands where on the stage.</summary>
public sealed class DanceFormationDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<DanceFormationDialog>()?.Setup(5, new DeckListView.DeckListData().DeckDatas[0], [0, 2, 1, 3, 4]);
}
