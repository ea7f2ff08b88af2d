/*
 * Ties a kind of note, kept as text, to a score factor and to separate damage for a bad and a
 * missed hit.
 */
namespace Velmo;

/// <summary>Score and damage of one kind of note.</summary>
[MessagePackObject(true)]
public sealed class MasterIngameNotes
{
    public const string INGAME_NOTE_TYPE_NORMAL = "normal";
    public const string INGAME_NOTE_TYPE_LONG = "long";
    /// <summary>
    /// Neither this nor long_combo_auto has a member in JudgeFrameType, and the long_end kinds
    /// there have no constant here.
    /// </summary>
    public const string INGAME_NOTE_TYPE_LONG_MID = "long_mid";
    public const string INGAME_NOTE_TYPE_LONG_COMBO_AUTO = "long_combo_auto";
    public const string INGAME_NOTE_TYPE_FLICK = "flick";
    public const string INGAME_NOTE_TYPE_NORMAL_CRITICAL = "normal_critical";
    public const string INGAME_NOTE_TYPE_LONG_CRITICAL = "long_critical";
    public const string INGAME_NOTE_TYPE_LONG_MID_CRITICAL = "long_mid_critical";
    public const string INGAME_NOTE_TYPE_FLICK_CRITICAL = "flick_critical";

    public int id;
    public string? ingameNoteType;
    public float scoreCoefficient;
    public int damageBad;
    public int damageMiss;
}
