using Velmo.Content.Music;

namespace Velmo.Content.Concerts;

/// <summary>
/// Who sings when, by place: lines belong to places, so that with the first cast everybody has their own. In choruses all sing along with the
/// first, but for the hush.
/// </summary>
internal sealed class Singing
{
    private readonly Score score;
    private readonly (SungNote Sung, int Turn)[] lead;

    public Singing(Score score)
    {
        this.score = score;
        lead = score.Page.IsSung ? [.. Choir.LeadOf(score, score.Page.Vocals[0])] : [];
    }

    public IEnumerable<SungNote> NotesOf(int person) => lead.Where(part => part.Turn == person || IsForAll(part.Sung.Note.Step)).Select(static part => part.Sung);

    /// <summary>Who has the lead at a moment, or is the next to have it.</summary>
    public int LeaderAt(double time) => lead.FirstOrDefault(part => part.Sung.Note.EndTime > time + 0.2).Turn;

    /// <summary>Whether somebody has a line of their own in a passage, or sings along with all.</summary>
    public bool Leads(int person, Passage passage) => NotesOf(person).Any(sung => sung.Note.Time >= passage.Start && sung.Note.Time < passage.End);

    /// <summary>The first note of a phrase near a bar's beginning: some come before it.</summary>
    public double PhraseAt(double bar, double beat)
    {
        for (int i = 1; i < lead.Length; i++)
        {
            Note note = lead[i].Sung.Note, before = lead[i - 1].Sung.Note;
            if (note.Time > bar - 1.5 * beat && note.Time < bar - 0.05 && note.Time - before.EndTime > 0.4 * beat) return note.Time;
        }

        return bar;
    }

    private bool IsForAll(int step) => score.SectionAt(step).IsChorus && !score.IsHushed(step);
}
