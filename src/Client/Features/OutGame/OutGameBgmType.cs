namespace Velmo;

/// <summary>The music of the menus, by where it plays.</summary>
public enum OutGameBgmType
{
    Area = 0,
    LiveResult = 1,
    Gacha = 2,
    GachaFirstHalf = 3,
    GachaLatterHalf = 4,
    MultiLiveMatching = 5,
    LoginBonus = 6,
}
