using Kt;

namespace Velmo;

/// <summary>How the player wants lives to be. Each load reads the file anew.</summary>
[MessagePackObject(true)]
public sealed class LiveSettingData
{
    /// <summary>The settings of a first launch.</summary>
    public LiveSettingData()
    {
        NoteSpeed = 5;
        Brightness = 1;
        LaneTransparent = 1;
        UseCutIn = true;
        UseSimultaneousPushingLine = true;
        UseVibration = true;
        LiveMode = LiveModeType.Default3D;
    }

    /// <summary>For the reader: what a file does not hold stays 0 or false.</summary>
    [SerializationConstructor]
    public LiveSettingData(float noteSpeed) => NoteSpeed = noteSpeed;

    public enum LiveModeType
    {
        High3D = 0,
        Default3D = 1,
        Mode2D = 2,

        /// <summary>No video.</summary>
        Low = 3,

        OriginalMV = 4,
    }

    public enum FeverModeType
    {
        Default = 0,
        Low = 1,
    }

    /// <summary>1 to 12.</summary>
    public float NoteSpeed { get; set; }

    /// <summary>Sixtieths of a second by which the live runs ahead, for a hand that is early.</summary>
    public int TimingAdjustData { get; set; }

    /// <summary>Of the background: 0.5 to 1.</summary>
    public float Brightness { get; set; }

    public bool InitializeAudioLatency { get; set; }

    /// <summary>Milliseconds.</summary>
    public uint AudioLatency { get; set; }

    /// <summary>0 is invisible, 1 solid.</summary>
    public float LaneTransparent { get; set; }

    public bool UseCutIn { get; set; }
    public FeverModeType FeverMode { get; set; }

    /// <summary>Whether a line joins notes that are to be played together.</summary>
    public bool UseSimultaneousPushingLine { get; set; }

    public bool UseVibration { get; set; }
    public LiveModeType LiveMode { get; set; }
    public MVQualityType QualityType { get; set; }

    public static LiveSettingData LoadFromStorage() => PersistentDataUtility.Load<LiveSettingData>() ?? new LiveSettingData();

    public static void SaveToStorage(LiveSettingData data) => PersistentDataUtility.Save(data);

    /// <summary>Changes the settings and saves them.</summary>
    public static void Change(Action<LiveSettingData> change)
    {
        LiveSettingData settings = LoadFromStorage();
        change(settings);
        SaveToStorage(settings);
    }

    /// <summary>The wording key that names a mode.</summary>
    public static string GetLiveModeTextKey(LiveModeType mode) => mode switch
    {
        LiveModeType.High3D or LiveModeType.Default3D => "WORD_3DMV_NL",
        LiveModeType.Mode2D => "WORD_2DMV_NL",
        LiveModeType.OriginalMV => "WORD_ORIGINAL_MV",
        _ => "WORD_2D",
    };
}
