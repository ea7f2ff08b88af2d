namespace Velmo;

/// <summary>The tabs of the choice of a stamp. The numbers are stored.</summary>
public enum StampViewPage
{
    Character = 0,
    Text = 1,
    Favorite = 2,
    History = 3,
}
