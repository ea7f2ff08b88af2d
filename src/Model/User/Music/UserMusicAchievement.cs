namespace Velmo;

/// <summary>Something achieved with a song.</summary>
[MessagePackObject(true)]
public sealed class UserMusicAchievement
{
    public int musicAchievementId;
    public int musicId;
}
