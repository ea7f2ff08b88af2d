namespace Velmo;

/// <summary>Ids that the game itself knows.</summary>
public static class GlobalConstants
{
    public const int MUSIC_CRYSTAL_ID = 13;
    public const int HEART_PIECE_ID = 15;
    public const int HEART_CRYSTAL_ID = 16;
    public const int SCRAMBLE_AREA_ID = 1;
}
