namespace Velmo;

/// <summary>A song that is open to the player.</summary>
[MessagePackObject(true)]
public sealed class UserMusic
{
    public long userId;
    public int musicId;
    public UserMusicDifficulyStatus[]? userMusicDifficultyStatuses;
    public UserMusicVocal[]? userMusicVocals;
    public UserMusicAchievement[]? userMusicAchievements;
    public long createAt;
    public long updatedAt;
}
