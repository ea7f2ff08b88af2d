namespace Velmo;

/// <summary>The tabs of the choice of something to throw.</summary>
public enum ItemViewPage
{
    Normal = 0,
    Spread = 1,
    History = 2,
}
