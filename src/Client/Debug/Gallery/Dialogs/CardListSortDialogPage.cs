namespace Velmo;

/// <summary>What a card list is sorted by.</summary>
public sealed class CardListSortDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) =>
        manager.Show2ButtonDialog<CardListSortDialog>()!.Setup(new SortFilterSettingData { SortKey = SortKey.TotalPower }, isChallengeLive: false);
}
