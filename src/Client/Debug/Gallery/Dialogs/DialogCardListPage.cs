namespace Velmo;

/// <summary>What a card list is filtered by; behind it, what it is sorted by.</summary>
public sealed class DialogCardListPage : DialogPage
{
    protected override void Open(ScreenManager manager)
    {
        var settings = new SortFilterSettingData { FilterUnit = FilterUnit.Unit2, FilterAttribute = FilterAttribute.Attribute4, SortKey = SortKey.TotalPower };
        manager.Show2ButtonDialog<CardListSortDialog>()!.Setup(settings, isChallengeLive: false);
        manager.Show2ButtonDialog<NewCardListFilterDialog>()!.Setup(settings, isChallengeLive: false);
    }
}
