/*
 * Holds the device's settings as one record that is saved whole. LoadFromStorage, SaveToStorage
 * and Change go through one HeldRecord, so callers share an object until a save succeeds or the
 * stored records are deleted. The parameterless constructor gives the defaults when no file can be
 * read, while the other one serves the reader. Property names are the keys in the file, so
 * renaming one loses its saved value.
 */
namespace Velmo;

/// <summary>What the player has set on this device. Never sent to the server.</summary>
[MessagePackObject(true)]
public sealed class ApplicationLocalSettings
{
    /// <summary>
    /// Reads the file on the first load and again after a successful save or a change of
    /// PersistentDataUtility.State. When a save fails it holds the data, so the changes last while
    /// the game runs.
    /// </summary>
    private static readonly HeldRecord<ApplicationLocalSettings> cache = new();

    /// <summary>The settings of a first launch.</summary>
    public ApplicationLocalSettings()
    {
        // These defaults do not reach a file that was read: a setting added later comes out of an
        // older file as 0, false or null, whatever is set here.
        BoostConsumeCount = 3;
        CardListSortFilterConfig = SetupSortFilterSettingData();
        DeckEditCardSortFilterConfig = SetupSortFilterSettingData();
        CardPracticeSortFilterConfig = SetupSortFilterSettingData(SortKey.Level);
        CardSkillPracticeSortFilterConfig = SetupSortFilterSettingData(SortKey.SkillLevel);
        CardSpecialTrainingSortFilterConfig = SetupSortFilterSettingData();
        CardMasterLessonSortFilterConfig = SetupSortFilterSettingData(SortKey.MasterRank);
        CardWaitingRoomSortFilterConfig = SetupSortFilterSettingData();
        MusicSelectLastFreeLiveSettingConfig = SetupMusicSelectLastSettingData();
        LiveVolume = SetupLiveVolume();
        SystemVolume = SetupSystemVolume();
        BatteryAlert = true;
        NotifyLiveBonusMax = true;
        SkipNoteSpeedDialog = true;
    }

    /// <summary>For the reader: what a file does not hold stays 0, false or null.</summary>
    [SerializationConstructor]
    public ApplicationLocalSettings(int boostConsumeCount) => BoostConsumeCount = boostConsumeCount;

    /// <summary>How many boosts one live takes.</summary>
    public int BoostConsumeCount { get; set; }

    public bool IsAdditionalVoice { get; set; }
    public int StampViewPage { get; set; }
    public int StampSortMode { get; set; }
    public int StampOrder { get; set; }
    /// <summary>
    /// Null when an older file lacks the key, so readers of these configs need a fallback, as
    /// MusicSelectLastFreeLiveConfig has one for its own.
    /// </summary>
    public SortFilterSettingData? CardListSortFilterConfig { get; set; }
    public SortFilterSettingData? DeckEditCardSortFilterConfig { get; set; }
    public SortFilterSettingData? CardPracticeSortFilterConfig { get; set; }
    public SortFilterSettingData? CardSkillPracticeSortFilterConfig { get; set; }
    public SortFilterSettingData? CardSpecialTrainingSortFilterConfig { get; set; }
    public SortFilterSettingData? CardMasterLessonSortFilterConfig { get; set; }
    public SortFilterSettingData? CardWaitingRoomSortFilterConfig { get; set; }
    public MusicSelectLastSettingData? MusicSelectLastFreeLiveSettingConfig { get; set; }
    public MusicSelectFilterType MusicSelectFilterType { get; set; }
    public MusicSelectSortType MusicSelectSortType { get; set; }

    /// <summary>The number of a <see cref="Velmo.DefaultMusicType"/>.</summary>
    public int DefaultMusicVer { get; set; }

    public VolumeSettingData? LiveVolume { get; set; }
    public VolumeSettingData? SystemVolume { get; set; }
    public bool ScreenFixed { get; set; }
    public bool BatteryAlert { get; set; }
    public bool NotifyLiveBonusMax { get; set; }
    public bool NotifyAtMidnight { get; set; }
    public bool IsOriginalMember { get; set; }

    /// <summary>True, against its name, while the dialog is shown.</summary>
    public bool SkipNoteSpeedDialog { get; set; }

    public bool SkipInputNameDialog { get; set; }

    /// <summary>
    /// Derived from DefaultMusicVer and therefore kept out of the file. The cast does not check the
    /// number, so one without a named member passes through.
    /// </summary>
    [IgnoreMember]
    public DefaultMusicType DefaultMusicType => (DefaultMusicType)DefaultMusicVer;

    /// <summary>The settings that everyone shares until the next save.</summary>
    public static ApplicationLocalSettings LoadFromStorage() => cache.Load();

    /// <summary>
    /// After a successful save the object passed in is no longer the shared one. Load again before
    /// changing more, or use Change, which loads, changes and saves in one go.
    /// </summary>
    public static void SaveToStorage(ApplicationLocalSettings data) => cache.Save(data);

    /// <summary>Changes the settings and saves them.</summary>
    public static void Change(Action<ApplicationLocalSettings> change) => cache.Change(change);

    /// <summary>
    /// Makes a new object at each call, so that the card lists do not share one config and sorting
    /// one leaves the others alone.
    /// </summary>
    public static SortFilterSettingData SetupSortFilterSettingData(SortKey sortKey = SortKey.Get) => new() { SortKey = sortKey };

    /// <summary>
    /// Also the fallback of MusicSelectLastFreeLiveConfig when the saved choice is null, so both
    /// start at song 1 on easy.
    /// </summary>
    public static MusicSelectLastSettingData SetupMusicSelectLastSettingData()
    {
        return new MusicSelectLastSettingData { MusicId = 1, DifficultyType = MusicDifficulty.easy };
    }

    /// <summary>
    /// Every part is set because a new VolumeSettingData is not relied on for its own values. Live
    /// and system volumes are separate objects and change independently.
    /// </summary>
    public static VolumeSettingData SetupLiveVolume() => new() { Bgm = 1, Se = 1, Voice = 1 };

    public static VolumeSettingData SetupSystemVolume() => new() { Bgm = 1, Se = 1, Voice = 1 };
}
