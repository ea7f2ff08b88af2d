namespace Velmo;

/// <summary>A song with its rows from the other tables. Made when the set is indexed; no server sends it.</summary>
[MessagePackObject(true)]
public sealed class MasterMusicAll
{
    public int id;
    public MasterMusic? music;
    public MasterMusicDifficulty[]? musicDifficulties;
    public MasterMusicVocal[]? musicVocals;
    public MasterMusicAchievement[]? musicAchievements;
    public MasterMusicDanceMembers[]? musicDanceMembers;
    public bool haveMV;
}
