/*
 * Keeps the chosen order in the toggle group alone, casting its selected index to the sort key and
 * back.
 */
namespace Velmo;

/// <summary>Chooses the order of the stamps.</summary>
public sealed class StampShopSortDialog : Common2ButtonDialog
{
    [Part] private readonly CustomIndexToggleGroup sortGroup = null!;

    public StampShopSortKey SortKey => (StampShopSortKey)sortGroup.SelectedIndex;

    /// <summary>
    /// An index that matches neither key, such as -1, gives an empty word.
    /// </summary>
    public string SortWord => SortKey switch
    {
        StampShopSortKey.Default => "WORD_DEFAULT",
        StampShopSortKey.Newest => "WORD_SORT_BY_NEWEST",
        _ => "",
    };

    public void Setup(StampShopSortKey sort) => sortGroup.SelectedIndex = (int)sort;
}
