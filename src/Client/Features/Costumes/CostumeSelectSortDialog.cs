/*
 * Turns the selected toggle into a sort key and its wording key. The toggles must stand in the
 * order of the enum's values, since index 1 is read as Get.
 */
namespace Velmo;

/// <summary>Chooses the order of costumes.</summary>
public sealed class CostumeSelectSortDialog : Common2ButtonDialog
{
    [Part] private readonly CustomIndexToggleGroup sortGroup = null!;

    public CostumeSortKey Sort => (CostumeSortKey)sortGroup.SelectedIndex;

    public string SortWord => Sort switch
    {
        CostumeSortKey.Default => "WORD_DEFAULT",
        CostumeSortKey.Get => "WORD_GET_ORDER",
        CostumeSortKey.Rarity => "WORD_RARITY",
        _ => "",
    };

    public void Setup(CostumeSortKey sort) => sortGroup.SelectedIndex = (int)sort;
}
