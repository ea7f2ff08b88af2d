/*
 * Holds the cue names that TapSounds, TapEffectView and LongTapEffectView hand to SoundManager,
 * which is asked for a cue by this exact string before it plays, so a name it does not know makes
 * no sound.
 */
namespace Velmo;

/// <summary>The names of the sounds that a live makes.</summary>
public static class LiveSoundDefine
{
    public const string SE_LIVE_CUTIN_COMBO = "SE_LIVE_CUTIN_COMBO";
    public const string SE_LIVE_PRAISE_CUTIN = "SE_LIVE_PRAISE_CUTIN";
    public const string SE_LIVE_SKILL = "SE_LIVE_SKILL";
    public const string SE_LIVE_CLEAR = "se_live_clear";
    public const string SE_LIVE_FULL_COMBO = "se_live_full_combo";
    public const string SE_LIVE_ALL_PERFECT = "se_live_all_perfect";
    public const string SE_LIVE_TAP = "se_live_tap";
    public const string SE_LIVE_GOOD = "se_live_good";
    public const string SE_LIVE_GREAT = "se_live_great";
    public const string SE_LIVE_PERFECT = "se_live_perfect";
    public const string SE_LIVE_CRITICAL = "se_live_critical";
    /// <summary>
    /// Sounds as long as a hold is lit and is stopped by its playback id; TapSounds answers a hit
    /// of category Long with SE_LIVE_PERFECT instead.
    /// </summary>
    public const string SE_LIVE_LONG = "se_live_long";
    public const string SE_LIVE_LONG_CRITICAL = "se_live_long_critical";
    public const string SE_LIVE_CONNECT = "se_live_connect";
    public const string SE_LIVE_CONNECT_CRITICAL = "se_live_connect_critical";
    public const string SE_LIVE_FLICK = "se_live_flick";
    public const string SE_LIVE_FLICK_CRITICAL = "se_live_flick_critical";
}
