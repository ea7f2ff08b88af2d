using Velmo.Content.Music;

namespace Velmo.Content.Concerts;

/// <summary>
/// Who sings when, by place: lines belong to places, so that with the first cast everybody has their own. In choruses all sing along with the
/// first, but for the hush.
/// </summary>
internal sealed class Singing
{
    private const int TurnBars = 4;

    /// <summary>Seconds in which light goes from one singer to the next.</summary>
    private const double Change = 0.4;

    private readonly Score score;
    private readonly (SungNote Sung, int Turn)[] lead;

    /// <param name="people">Where fewer dance than sing, somebody has several lines.</param>
    public Singing(Score score, int people)
    {
        this.score = score;
        lead = score.Page.IsSung ? [.. Choir.LeadOf(score, score.Page.Vocals[0]).Select(part => (part.Sung, part.Turn % people))] : [];
    }

    public IEnumerable<SungNote> NotesOf(int person) => lead.Where(part => part.Turn == person || IsForAll(part.Sung.Note.Step)).Select(static part => part.Sung);

    /// <summary>Who has the lead at a moment, or is the next to have it.</summary>
    public int LeaderAt(double time) => lead.FirstOrDefault(part => part.Sung.Note.EndTime > time + 0.2).Turn;

    /// <summary>Whether somebody has the lead for a while, or sings along with all.</summary>
    public bool Leads(int person, Passage passage) => Turns(passage).Any(turn => turn.Leads(person));

    /// <summary>A value for somebody that is higher while they sing.</summary>
    public Keys Follow(int person, Passage passage, float singing, float silent)
    {
        var keys = new Keys();
        foreach ((double from, Func<int, bool> leads) in Turns(passage))
        {
            if (from > passage.Start) keys.With(from - Change, keys.All.Last().Value);
            keys.With(from, leads(person) ? singing : silent);
        }

        return keys;
    }

    /// <summary>Lines change hands every four bars.</summary>
    private IEnumerable<(double From, Func<int, bool> Leads)> Turns(Passage passage)
    {
        double length = TurnBars * (passage.Section.EndTime - passage.Section.Time) / passage.Section.Bars;
        for (double from = passage.Start; from < passage.End - 1; from += length)
        {
            double start = from;
            (SungNote Sung, int Turn)[] notes = [.. lead.Where(part => part.Sung.Note.Time >= start - 0.05 && part.Sung.Note.Time < Math.Min(start + length, passage.End))];
            yield return (from, person => notes.Length > 0 && (notes[^1].Turn == person || IsForAll(notes[^1].Sung.Note.Step)));
        }
    }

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
