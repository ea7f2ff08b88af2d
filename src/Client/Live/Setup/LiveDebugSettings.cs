namespace Velmo;

/// <summary>Switches for whoever works on lives. No player changes them.</summary>
public static class LiveDebugSettings
{
    public static bool AutoMode { get; set; }

    public static bool DebugDisplay { get; set; } = true;

    public static bool NoDamageMode { get; set; }

    public static bool DebugLogMode { get; set; }

    public static bool DebugLiveMode { get; set; }

    public static bool DebugCutin { get; set; }

    public static bool Skip { get; set; }

    public static bool ReplaceRisultMotion { get; set; }

    public static LiveResult SkipResult { get; set; } = LiveResult.AllParfect;

    public static PostEffectMode PostDebugMode { get; set; }

    /// <summary>The sounds of touched notes.</summary>
    public static TapSeType SeType { get; set; }

    public static int NoteType { get; set; }

    /// <summary>The movie behind the lanes: 1 is bright, 2 dark, anything else normal.</summary>
    public static int BGType { get; set; }

    /// <summary>What notes get that nobody has to touch.</summary>
    public static NoteResult NoteResult { get; set; } = NoteResult.Perfect;

    public static float LaneAlpha { get; set; } = 0.5f;

    /// <summary>How strong the frames of the fever are in lives with others.</summary>
    public static float FeverAlpha { get; set; } = 0.75f;

    public static string MusicScore { get; set; } = "";

    public static bool EnableAloneMatchingMode { get; set; }
}
