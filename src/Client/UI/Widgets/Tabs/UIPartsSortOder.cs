/*
 * Holds a sort direction, shows it as an arrow and flips it on a click. Setup sets the first
 * direction without calling the callback.
 */
namespace Velmo.UI;

/// <summary>Turns an order round.</summary>
public sealed class UIPartsSortOder : Component
{
    [Part] private readonly CustomImage sortOrderByArrowImage = null!;
    private Action<SortOrderBy>? onChangeSortOrderBy;

    public SortOrderBy SortOrderBy
    {
        get;
        set
        {
            field = value;
            sortOrderByArrowImage.SpriteName = value == SortOrderBy.Asc ? "icon_arrrow_sort_up_gn" : "icon_arrrow_sort_down_gn";
        }
    }

    public void Setup(SortOrderBy initOrder, Action<SortOrderBy>? onChangeSortOrderBy)
    {
        SortOrderBy = initOrder;
        this.onChangeSortOrderBy = onChangeSortOrderBy;
        // Needs a CustomButton on the same object.
        this.GetComponent<CustomButton>()!.OnClick.Replace(OnClick);
    }

    private void OnClick()
    {
        // The property changes first, so the arrow and SortOrderBy are already new when the
        // callback runs; from Asc, it receives Desc.
        SortOrderBy = SortOrderBy == SortOrderBy.Asc ? SortOrderBy.Desc : SortOrderBy.Asc;
        onChangeSortOrderBy?.Invoke(SortOrderBy);
    }
}
