/*
 * Gives the template names that HitEffects passes to LiveAssets to load its lights, and which it
 * also uses as keys. A name that matches no template raises no error there: the light is simply
 * left out, so a typing mistake shows only as a missing effect.
 */
namespace Velmo;

/// <summary>
/// The names of the lights that notes give off, and of the banners that end a live. What each looks like stands in its template.
/// </summary>
public static class LiveEffectDefine
{
    public const string FX_LANE_TAP = "fx_lane_tap";
    public const string FX_LANE_DEFAULT = "fx_lane_default";
    public const string FX_LANE_CRITICAL = "fx_lane_critical";
    public const string FX_LANE_CRITICAL_FLICK = "fx_lane_critical_flick";
    /// <summary>
    /// The value does not repeat the "default" of the constant's name, so it can't be derived from
    /// it.
    /// </summary>
    public const string FX_LANE_DEFAULT_FLICK = "fx_lane_flick";

    public const string FX_SCREEN_DAMAGE = "fx_ove_01";

    public const string FX_NORMAL_PERFECT_AURA = "fx_note_normal_aura";
    public const string FX_NORMAL_PERFECT_GEN = "fx_note_normal_gen";
    /// <summary>
    /// The capital letter of the ending counts, since HitEffects compares names by exact case.
    /// </summary>
    public const string FX_NORMAL_GREAT_AURA = "fx_note_normal_aura_Great";
    public const string FX_NORMAL_GREAT_GEN = "fx_note_normal_gen_Great";
    public const string FX_NORMAL_GOOD_AURA = "fx_note_normal_aura_Good";
    public const string FX_NORMAL_GOOD_GEN = "fx_note_normal_gen_Good";
    /// <summary>
    /// There is one pair for all results of a critical tap, because HitEffects enters it under
    /// Perfect and falls back to that.
    /// </summary>
    public const string FX_CRITICAL_AURA = "fx_note_critical_normal_aura";
    public const string FX_CRITICAL_GEN = "fx_note_critical_normal_gen";

    public const string FX_FLICK_AURA = "fx_note_flick_aura";
    public const string FX_FLICK_GEN = "fx_note_flick_gen";
    /// <summary>
    /// Flicks give off this as a fourth light, besides lane, aura and gen.
    /// </summary>
    public const string FX_FLICK_FLASH = "fx_note_flick_flash";
    public const string FX_CRITICAL_FLICK_AURA = "fx_note_critical_flick_aura";
    public const string FX_CRITICAL_FLICK_GEN = "fx_note_critical_flick_gen";
    public const string FX_CRITICAL_FLICK_FLASH = "fx_note_critical_flick_flash";

    /// <summary>
    /// Connection points have an aura alone: HitEffects gives them neither a lane light nor a gen.
    /// </summary>
    public const string FX_CONNECT_AURA = "fx_note_long_hold_via_aura";
    public const string FX_CRITICAL_CONNECT_AURA = "fx_note_critical_long_hold_via_aura";
    public const string FX_LONG_AURA = "fx_note_long_aura";
    public const string FX_LONG_GEN = "fx_note_long_gen";
    public const string FX_CRITICAL_LONG_AURA = "fx_note_critical_long_aura";
    public const string FX_CRITICAL_LONG_GEN = "fx_note_critical_long_gen";

    /// <summary>As long as a hold is held.</summary>
    public const string FX_LONG_HOLD_AURA = "fx_note_hold_aura";
    public const string FX_LONG_HOLD_GEN = "fx_note_long_hold_gen";
    /// <summary>
    /// This value has "gen_aura" where the plain one ends in "hold_aura", so a critical name can't
    /// be built by putting "critical" into the plain one.
    /// </summary>
    public const string FX_CRITICAL_LONG_HOLD_AURA = "fx_note_critical_long_hold_gen_aura";
    public const string FX_CRITICAL_LONG_HOLD_GEN = "fx_note_critical_long_hold_gen";

    /// <summary>
    /// The table in HitEffects has none of these four, as they belong to the end of a live and not
    /// to a note.
    /// </summary>
    public const string FX_RESULT_CLEAR = "fx_result_clear";
    public const string FX_RESULT_FULL_COMBO = "fx_result_full_combo";
    public const string FX_RESULT_ALL_PERFECT = "fx_result_all_perfect";
    public const string FX_RESULT_FAILED = "fx_result_failed";
}
