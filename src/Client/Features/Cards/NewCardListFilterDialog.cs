/*
 * Turns filter settings into selected toggles and back: ShowData selects from Data, and
 * SettingResult reads the groups. Both cast plainly between index and enumeration value, so
 * toggles and values have to be moved or added together.
 */
namespace Velmo;

/// <summary>Chooses a unit, an attribute, and which stories were read. The toggles stand in the order of their enumerations.</summary>
public class NewCardListFilterDialog : CardListFilterSortBase
{
    [Part] private readonly SceneObject filterUnit = null!;
    [Part] private readonly CustomIndexToggleGroup filterUnitGroup = null!;
    [Part] private readonly CustomIndexToggleGroup filterAttributeGroup = null!;
    [Part] private readonly CustomIndexToggleGroup filterEpisodeGroup = null!;

    /// <summary>
    /// Each read builds a new object and leaves Data alone; the sort fields have no toggle here and
    /// pass through unchanged.
    /// </summary>
    public override SortFilterSettingData SettingResult => new()
    {
        FilterUnit = (FilterUnit)filterUnitGroup.SelectedIndex,
        FilterAttribute = (FilterAttribute)filterAttributeGroup.SelectedIndex,
        FilterEpisode = (FilterEpisode)filterEpisodeGroup.SelectedIndex,
        SortKey = Data.SortKey,
        SortOrderByAsc = Data.SortOrderByAsc,
    };

    protected override void ShowData(bool isChallengeLive)
    {
        // Only hides the unit choice; its index is still set and returned.
        filterUnit.SetActive(!isChallengeLive);
        filterUnitGroup.SelectedIndex = (int)Data.FilterUnit;
        filterAttributeGroup.SelectedIndex = (int)Data.FilterAttribute;
        filterEpisodeGroup.SelectedIndex = (int)Data.FilterEpisode;
    }
}
