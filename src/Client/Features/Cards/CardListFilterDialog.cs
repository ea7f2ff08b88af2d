/*
 * Puts filters and sorting on two pages of one dialog, where the tab index decides which page
 * object is active; the result is the base class's record with the chosen sort key written over
 * it.
 */
namespace Velmo;

/// <summary>Filters on its first page, sorts on its second.</summary>
public class CardListFilterDialog : NewCardListFilterDialog
{
    [Part] private readonly CustomIndexToggleGroup tabGroup = null!;
    [Part] private readonly CustomIndexToggleGroup sortGroup = null!;
    [Part] private readonly SceneObject pageObjectFilter = null!;
    [Part] private readonly SceneObject pageObjectSort = null!;

    public override SortFilterSettingData SettingResult
    {
        get
        {
            SortFilterSettingData result = base.SettingResult;
            result.SortKey = (SortKey)sortGroup.SelectedIndex;
            return result;
        }
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        tabGroup.OnSelectedIndexChanged += ShowPage;
    }

    protected override void ShowData(bool isChallengeLive)
    {
        base.ShowData(isChallengeLive);
        // The toggle index is the number of the SortKey, cast back in SettingResult, so the
        // toggles must stand in enum order.
        sortGroup.SelectedIndex = (int)Data.SortKey;
        tabGroup.InitializeSelectIndex(0);
    }

    private void ShowPage(int index)
    {
        pageObjectFilter.SetActive(index == 0);
        pageObjectSort.SetActive(index != 0);
    }
}
