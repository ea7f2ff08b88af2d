namespace Velmo;

/// <summary>Chooses the order of the titles. The toggles stand in the order of <see cref="HonorSortKey"/>.</summary>
public sealed class HonorSortFilterDialog : Common2ButtonDialog
{
    [Part] private readonly CustomIndexToggleGroup sortGroup = null!;

    public HonorSortKey Sort => (HonorSortKey)sortGroup.SelectedIndex;

    public static string SortWordOf(HonorSortKey sort) => sort switch
    {
        HonorSortKey.Rarity => "WORD_RARITY",
        HonorSortKey.Get => "WORD_GET_ORDER",
        HonorSortKey.Bonus => "WORD_TOTAL_POWER_HONOR_BONUS",
        _ => "WORD_DEFAULT",
    };

    public void Setup(HonorSortKey sort) => sortGroup.SelectedIndex = (int)sort;
}
