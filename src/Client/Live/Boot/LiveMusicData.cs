namespace Velmo;

/// <summary>The song of a live: what is played, how hard, who sings.</summary>
public sealed class LiveMusicData
{
    /// <param name="difficulty">Such as "expert".</param>
    /// <param name="liveType">One of those in <see cref="MasterPlayLevelScore"/>.</param>
    public LiveMusicData(int musicId, string difficulty, int vocalId, string liveType)
    {
        MasterDataManager master = MasterDataManager.Instance;
        if (master.GetMasterMusicAll(musicId) is not { } all)
        {
            LogUtility.LogError("Not found Master Music. musicId.{0}", musicId);
            return;
        }

        Music = all.music;
        Difficulty = all.musicDifficulties?.FirstOrDefault(row => row.musicDifficulty == difficulty);
        Vocal = all.musicVocals?.FirstOrDefault(row => row.id == vocalId);
        Score = master.Data.FindSongScore(all, liveType);
    }

    public LiveMusicData()
    {
    }

    public MasterMusic? Music { get; set; }

    public MasterMusicDifficulty? Difficulty { get; set; }

    public MasterMusicVocal? Vocal { get; set; }

    /// <summary>The ranks' least scores.</summary>
    public MasterPlayLevelScore? Score { get; set; }
}
