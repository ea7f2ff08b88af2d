namespace Velmo;

/// <summary>Chooses the order of a card list. The toggles stand in the order of <see cref="SortKey"/>.</summary>
public sealed class CardListSortDialog : CardListFilterSortBase
{
    [Part] private readonly CustomIndexToggleGroup sortGroup = null!;

    public override SortFilterSettingData SettingResult => new()
    {
        FilterUnit = Data.FilterUnit,
        FilterAttribute = Data.FilterAttribute,
        FilterEpisode = Data.FilterEpisode,
        SortKey = (SortKey)sortGroup.SelectedIndex,
        SortOrderByAsc = Data.SortOrderByAsc,
    };

    protected override void ShowData(bool isChallengeLive) => sortGroup.SelectedIndex = (int)Data.SortKey;
}
