namespace Velmo.UI;

/// <summary>Which end of an order comes first.</summary>
public enum SortOrderBy
{
    Asc = 0,
    Desc = 1,
}
