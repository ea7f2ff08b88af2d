namespace Velmo;

/// <summary>What a card list is filtered and sorted by, in one dialog.</summary>
public sealed class CardListFilterDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<CardListFilterDialog>()!.Setup(
        new SortFilterSettingData { FilterAttribute = FilterAttribute.Attribute2, SortKey = SortKey.Level }, isChallengeLive: false);
}
