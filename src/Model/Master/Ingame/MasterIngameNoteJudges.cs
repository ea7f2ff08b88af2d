/*
 * Ties a judgement, kept as text, to a score factor and a damage amount.
 */
namespace Velmo;

/// <summary>Score of one judgement.</summary>
[MessagePackObject(true)]
public sealed class MasterIngameNoteJudges
{
    public const string INGAME_NOTE_JADGE_TYPE_PERFECT = "perfect";
    public const string INGAME_NOTE_JADGE_TYPE_GREAT = "great";
    public const string INGAME_NOTE_JADGE_TYPE_GOOD = "good";
    public const string INGAME_NOTE_JADGE_TYPE_BAD = "bad";
    public const string INGAME_NOTE_JADGE_TYPE_MISS = "miss";
    /// <summary>
    /// Has no counterpart in ActivateNotesJudgmentType, which ends at miss, so this word cannot be
    /// mapped to that enum.
    /// </summary>
    public const string INGAME_NOTE_JADGE_TYPE_DEAD = "dead";

    public int id;
    public string? ingameNoteJadgeType;
    public float scoreCoefficient;
    public int damage;
}
