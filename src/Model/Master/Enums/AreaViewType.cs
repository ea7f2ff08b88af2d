namespace Velmo;

/// <summary>How an area is looked at.</summary>
public enum AreaViewType
{
    quarter_view = 0,
    side_view = 1,
}
