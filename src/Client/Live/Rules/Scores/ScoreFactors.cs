/*
 * Turns the master rows for notes, judgements and combo steps into lookups, so that scoring a note
 * needs no search by row type. The constructor fills the tables once, through AddNote and
 * AddJudge, and nothing writes to them later. ScoreLogic multiplies what OfNote, OfResult and
 * OfCombo give, and takes DamageOf off the life. A kind of note without a row keeps a weight of 1
 * and does no damage, while a judgement without a row is worth 0.
 */
namespace Velmo;

/// <summary>What the master data make of each kind of note and each judgement, as tables that are quick to read.</summary>
internal sealed class ScoreFactors
{
    /// <summary>
    /// Indexed by category, then type. Error and Critical have to stay the highest values of their
    /// enums, or a lookup falls outside the table.
    /// </summary>
    private readonly float[,] notes = new float[(int)NoteCategory.Error + 1, (int)NoteType.Critical + 1];
    private readonly (int Bad, int Miss)[,] damages = new (int, int)[(int)NoteCategory.Error + 1, (int)NoteType.Critical + 1];
    private readonly float[] results = new float[(int)NoteResult.JustPerfect + 1];
    private readonly List<KeyValuePair<int, float>> combos;

    public ScoreFactors(CachedMaserDataAll master)
    {
        // Has to come before the rows are read, since they overwrite these defaults.
        for (int i = 0; i < notes.GetLength(0); i++) notes[i, 0] = notes[i, 1] = 1;
        foreach (MasterIngameNotes row in master.ingameNotes?.Values ?? Enumerable.Empty<MasterIngameNotes>()) AddNote(row);
        foreach (MasterIngameNoteJudges row in master.ingameNoteJudges?.Values ?? Enumerable.Empty<MasterIngameNoteJudges>()) AddJudge(row);
        combos = master.ingameComboScoreFactors ?? [];
    }

    /// <summary>What notes are still worth when life is used up.</summary>
    public float DropOut { get; private set; }

    public float OfNote(INote note) => notes[(int)note.Category, (int)note.Type];

    public float OfResult(NoteResult result) => results[(int)result];

    /// <summary>That of the first step which the combo has not passed.</summary>
    public float OfCombo(int combo)
    {
        // Takes the first match, so the steps must be sorted by rising toCount. With steps up to
        // 20 and 50, a combo of 20 still gets the first factor and 21 the second; 51 is past both
        // and gets 1.
        foreach ((int toCount, float factor) in combos)
            if (toCount >= combo) return factor;
        return 1;
    }

    public int DamageOf(INote note) => note.Result switch
    {
        NoteResult.Bad => damages[(int)note.Category, (int)note.Type].Bad,
        NoteResult.Miss => damages[(int)note.Category, (int)note.Type].Miss,
        _ => 0,
    };

    /// <summary>
    /// A type without a case of its own lands on the default normal note. If two rows share a
    /// place, the later one wins.
    /// </summary>
    private void AddNote(MasterIngameNotes row)
    {
        (NoteCategory category, NoteType type) = row.ingameNoteType switch
        {
            MasterIngameNotes.INGAME_NOTE_TYPE_NORMAL_CRITICAL => (NoteCategory.Normal, NoteType.Critical),
            MasterIngameNotes.INGAME_NOTE_TYPE_LONG => (NoteCategory.Long, NoteType.Default),
            MasterIngameNotes.INGAME_NOTE_TYPE_LONG_CRITICAL => (NoteCategory.Long, NoteType.Critical),
            MasterIngameNotes.INGAME_NOTE_TYPE_LONG_MID => (NoteCategory.Connection, NoteType.Default),
            MasterIngameNotes.INGAME_NOTE_TYPE_LONG_MID_CRITICAL => (NoteCategory.Connection, NoteType.Critical),
            MasterIngameNotes.INGAME_NOTE_TYPE_FLICK => (NoteCategory.Flick, NoteType.Default),
            MasterIngameNotes.INGAME_NOTE_TYPE_FLICK_CRITICAL => (NoteCategory.Flick, NoteType.Critical),
            MasterIngameNotes.INGAME_NOTE_TYPE_LONG_COMBO_AUTO => (NoteCategory.Combo, NoteType.Default),
            _ => (NoteCategory.Normal, NoteType.Default),
        };
        Set(category, type, row);
        if (category == NoteCategory.Combo) Set(category, NoteType.Critical, row); // Ticks are all alike.
    }

    private void Set(NoteCategory category, NoteType type, MasterIngameNotes row)
    {
        notes[(int)category, (int)type] = row.scoreCoefficient;
        damages[(int)category, (int)type] = (row.damageBad, row.damageMiss);
    }

    private void AddJudge(MasterIngameNoteJudges row)
    {
        switch (row.ingameNoteJadgeType)
        {
            case MasterIngameNoteJudges.INGAME_NOTE_JADGE_TYPE_PERFECT:
                // One row serves both, so a JustPerfect scores no more than a Perfect.
                results[(int)NoteResult.JustPerfect] = results[(int)NoteResult.Perfect] = row.scoreCoefficient;
                break;
            case MasterIngameNoteJudges.INGAME_NOTE_JADGE_TYPE_GREAT: results[(int)NoteResult.Great] = row.scoreCoefficient; break;
            case MasterIngameNoteJudges.INGAME_NOTE_JADGE_TYPE_GOOD: results[(int)NoteResult.Good] = row.scoreCoefficient; break;
            case MasterIngameNoteJudges.INGAME_NOTE_JADGE_TYPE_BAD: results[(int)NoteResult.Bad] = row.scoreCoefficient; break;
            case MasterIngameNoteJudges.INGAME_NOTE_JADGE_TYPE_MISS: results[(int)NoteResult.Miss] = row.scoreCoefficient; break;
            // Not a judgement of a note, so it stays out of the table; without this row DropOut is
            // 0.
            case MasterIngameNoteJudges.INGAME_NOTE_JADGE_TYPE_DEAD: DropOut = row.scoreCoefficient; break;
        }
    }
}
