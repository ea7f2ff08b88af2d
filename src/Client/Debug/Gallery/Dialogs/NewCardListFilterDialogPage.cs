/*
 * Opens the filter with a unit and an attribute already set, the same pair that DialogCardListPage
 * uses, but with no sort key given.
 */
namespace Velmo;

/// <summary>What a card list is filtered by.</summary>
public sealed class NewCardListFilterDialogPage : DialogPage
{
    protected override void Open(ScreenManager manager) => manager.Show2ButtonDialog<NewCardListFilterDialog>()!.Setup(
        new SortFilterSettingData { FilterUnit = FilterUnit.Unit2, FilterAttribute = FilterAttribute.Attribute4 }, isChallengeLive: false);
}
