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
        if (all.musicDifficulties?.FirstOrDefault(static row => row.MusicDifficulty == MusicDifficulty.expert) is { } expert)
            Score = master.GetMasterPlayLevelScore(expert.playLevel, liveType);
        else
            LogUtility.LogError("Music {0} has no expert chart, whose level sets the ranks", musicId);
    }

    public LiveMusicData()
    {
    }

    public MasterMusic? Music { get; set; }

    public MasterMusicDifficulty? Difficulty { get; set; }

    public MasterMusicVocal? Vocal { get; set; }

    /// <summary>The ranks' least scores: those of the expert chart, whichever is played.</summary>
    public MasterPlayLevelScore? Score { get; set; }
}
