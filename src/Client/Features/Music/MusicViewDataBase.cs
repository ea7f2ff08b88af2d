using Kt;

namespace Velmo;

/// <summary>A song as lists and screens show it: what there is to play, who sings, and how far the player has come.</summary>
/// <remarks>It keeps to the player's data of the moment it was made; screens make new ones when those have changed.</remarks>
public sealed partial class MusicViewDataBase
{
    private readonly string playType;
    private readonly string liveType;

    /// <param name="playType">Whose high scores count: one of those in <see cref="UserMusicResult"/>.</param>
    /// <param name="liveType">What the scores are ranked by: one of those in <see cref="MasterPlayLevelScore"/>.</param>
    /// <param name="settingDataList">What the player has chosen for single songs.</param>
    /// <param name="defaultMusicType">Decides who sings where the player has chosen nobody.</param>
    public MusicViewDataBase(
        MasterMusicAll masterMusicAll, string playType, string liveType, MusicSettingDataList settingDataList, DefaultMusicType defaultMusicType)
    {
        (MasterMusicAll, this.playType, this.liveType) = (masterMusicAll, playType, liveType);
        UserMusic = UserDataManager.Instance.GetMusic(MusicId);
        SettingData = settingDataList.GetSettingData(MusicId);
        Favorite = SettingData.Favorite;
        SetMasterMusicVocal(defaultMusicType);
        ReadCharts();
        ReadResults();
    }

    public MasterMusicAll MasterMusicAll { get; }

    public MasterMusic MasterMusic => MasterMusicAll.music!;

    public int MusicId => MasterMusicAll.id;

    /// <summary>None while the song is not open to the player.</summary>
    public UserMusic? UserMusic { get; }

    public MusicSettingData SettingData { get; }

    public bool Favorite { get; set; }

    /// <summary>The version that is sung; none when the song has not a single one.</summary>
    public MasterMusicVocal? MasterMusicVocal { get; private set; }

    /// <summary>Who sings, as a sentence.</summary>
    public string VocalName { get; private set; } = "";

    /// <summary>What opens the song or the version, while that is locked.</summary>
    public MasterReleaseCondition? MasterReleaseConditionMusic { get; private set; }

    /// <summary>Whether the player owns the version that is sung.</summary>
    public bool IsReleasedMusic { get; private set; }

    public long PublishedAt => MasterMusic.publishedAt;

    public bool IsPublished => TimeUtility.IsPassedCurrentTime(PublishedAt);

    public bool ExistsUserMusic() => UserMusic != null;

    /// <summary>Takes the version that the player has chosen for this song, or else the one that is preferred in general.</summary>
    public void SetMasterMusicVocal(DefaultMusicType defaultMusicType)
    {
        bool isChosen = SettingData.VocalId != MusicSettingData.EMPTY_VOCAL_ID && ExistsUserMusic();
        SetMasterMusicVocal(isChosen ? SettingData.VocalId : MusicUtility.GetMasterMusicVocal(MasterMusicAll, defaultMusicType)?.id ?? 0);
    }

    /// <summary>Changes the version; the first one takes the place of one that is not there.</summary>
    /// <returns>Whether the version was found, with everything that belongs to it.</returns>
    public bool SetMasterMusicVocal(int vocalId)
    {
        MasterMusicVocal? wanted = MasterMusicAll.musicVocals?.LastOrDefault(vocal => vocal.id == vocalId);
        MasterMusicVocal = wanted ?? MasterMusicAll.musicVocals?.FirstOrDefault();
        if (wanted is null) LogUtility.LogError("Not Found Master Music Vocal. musicId.{0} vocalId.{1}", MusicId, vocalId);
        if (MasterMusicVocal is not { } vocal) return false;
        if (vocal.characters is not { Length: > 0 })
        {
            LogUtility.LogError("Not Found Master Music Vocal Characters. musicId.{0} vocalId.{1}", MusicId, vocal.id);
            return false;
        }

        VocalName = MusicUtility.GetVocalInfoStr(vocal, true);
        IsReleasedMusic = UserMusic?.userMusicVocals?.Any(own => own.vocalId == vocal.id) ?? false;
        if (IsReleasedMusic) return wanted != null;

        MasterReleaseConditionMusic = FindReleaseCondition(ExistsUserMusic() ? vocal.releaseConditionId : MasterMusic.releaseConditionId);
        return wanted != null && MasterReleaseConditionMusic != null;
    }

    private MasterReleaseCondition? FindReleaseCondition(int id)
    {
        MasterReleaseCondition? condition = MasterDataManager.Instance.GetMasterReleaseCondition(id);
        if (condition is null) LogUtility.LogError("Not Found Master Release Condition. musicId.{0} releaseConditionId.{1}", MusicId, id);
        return condition;
    }
}
