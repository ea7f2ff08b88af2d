namespace Velmo;

/// <summary>All that a live needs to know, made by the screen before it. The result screens read it again.</summary>
public abstract class LiveBootDataBase : BootDataBase
{
    protected LiveBootDataBase()
    {
    }

    /// <param name="liveType">One of those in <see cref="MasterPlayLevelScore"/>.</param>
    protected LiveBootDataBase(int musicId, string difficulty, int vocalId, string liveType) =>
        MusicData = new LiveMusicData(musicId, difficulty, vocalId, liveType);

    protected LiveBootDataBase(int musicId, string difficulty, int vocalId, int deckId, string liveType)
        : this(musicId, difficulty, vocalId, liveType) =>
        (DeckData, StartTimestamp) = (new LiveDeckData(deckId), TimeUtility.GetCurrentTimestamp());

    public LiveMusicData? MusicData { get; set; }

    public LiveDeckData? DeckData { get; set; }

    public LiveSettingData LiveSettingData { get; set; } = LiveSettingData.LoadFromStorage();

    /// <summary>Who dances behind the notes.</summary>
    public LiveModelData? LiveModelData { get; set; }

    public LiveEventData LiveEventData { get; set; } = new();

    /// <summary>The server's name for this live; empty when it knows none.</summary>
    public string UserLiveId { get; set; } = "";

    /// <summary>What is seen behind the notes.</summary>
    public MusicCategory MusicCategory { get; set; }

    public MVQualityType MVQualityType { get; set; }

    public LivePlayMode LivePlayMode { get; set; }

    public LiveBundleBuildData BundleBuildData { get; set; } = LiveBundleBuildData.Load();

    /// <summary>Milliseconds on the server's clock; 0 where nobody asks.</summary>
    public long StartTimestamp { get; set; }

    public void SetLiveMode(LiveSettingData.LiveModeType liveMode)
    {
        if (!Enum.IsDefined(liveMode)) return;
        MVQualityType = liveMode == LiveSettingData.LiveModeType.High3D ? MVQualityType.High : MVQualityType.Default;
        bool hasMovie = MusicData?.Music?.Categories.Contains(MusicCategory.mv_2d) == true;
        MusicCategory = liveMode switch
        {
            LiveSettingData.LiveModeType.Mode2D => hasMovie ? MusicCategory.mv_2d : MusicCategory.image,
            LiveSettingData.LiveModeType.Low => MusicCategory.none,
            LiveSettingData.LiveModeType.OriginalMV => MusicCategory.original,
            _ => MusicCategory.mv,
        };
    }
}
