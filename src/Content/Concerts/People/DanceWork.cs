using System.Globalization;
using Velmo.Content.Music;

namespace Velmo.Content.Concerts;

/// <summary>
/// Says who dances what where. People come in one after the other. Verses are small, and who sings has more of them; before a chorus all gather
/// and hold their breath. The chorus begins as one, then its wings mirror each other, then its steps run from the middle outwards. The last one is the
/// largest, and in the hush before it only the singer moves.
/// </summary>
/// <param name="books">Steps by the ending of a track's name: most songs have one for all, some another for men.</param>
internal sealed class DanceWork(IReadOnlyDictionary<string, StepBook> books, IReadOnlyList<Passage> passages, Standing standing, Singing singing, IReadOnlyList<Instrument> band)
{
    private const int StepBeats = 8;

    /// <summary>Metres that nobody can cover and dance as well.</summary>
    private const float FarWay = 1.2f;

    public byte[] Write(double length)
    {
        var text = new TimelineText(length);
        for (int i = 0; i < standing.People; i++)
        {
            foreach ((string whose, StepBook steps) in books)
            {
                text.Track("dance", $"Character{i}{whose}");
                DancePart[] parts = [.. passages.SelectMany(passage => i < band.Count ? Play(passage, i) : Dance(passage, i, steps))];
                for (int part = 0; part < parts.Length; part++) Write(text, parts[part], part + 1 < parts.Length ? parts[part + 1].Start : length);
                text.Track("sing", $"Character{i}{whose}");
                foreach (SungNote sung in singing.NotesOf(i)) text.Clip(sung.Note.Time, sung.Note.Length, sung.Syllable);
            }

            // Instruments go with their players by themselves, but none comes without a track.
            if (i < band.Count) text.Track("animation", $"MusicItem{i}_0");
        }

        return text.ToBytes();
    }

    private static void Write(TimelineText text, DancePart part, double end) => text.Clip(
        part.Start, end - part.Start, part.Step, string.Create(CultureInfo.InvariantCulture, $"beats {(end - part.Start) / part.Beat:0.###} verve {part.Verve:0.##}{part.Words}"));

    private static double VerveIn(Passage passage, bool leads, float share) => passage.Kind switch
    {
        PassageKind.Last => 1.25,
        PassageKind.Chorus => 1.05,
        PassageKind.Break or PassageKind.End => 1,
        PassageKind.Build => 0.8 + 0.25 * share,
        _ => leads ? 1 : 0.75,
    };

    /// <summary>0 in the middle, 2 outside.</summary>
    private static int RankOf(int person) => (person + 1) / 2;

    private IEnumerable<DancePart> Play(Passage passage, int person)
    {
        double start = StartOf(passage);
        if (passage == passages[0]) yield return new DancePart(0, passage.Beat, band[person].Step, 0.6, At(passage, person));
        yield return new DancePart(start, passage.Beat, band[person].Step, passage.Kind == PassageKind.Hush ? 0.5 : VerveIn(passage, singing.Leads(person, passage), 1));
    }

    private IEnumerable<DancePart> Dance(Passage passage, int person, StepBook steps)
    {
        double start = StartOf(passage);
        string at = At(passage, person);
        if (passage == passages[0]) yield return new DancePart(0, passage.Beat, "stand", 1, at);
        if (passage.Kind == PassageKind.End)
        {
            yield return new DancePart(start, passage.Beat, steps.Of(passage.Kind, RankOf(person)), 1, SideIn(passage, person));
            yield break;
        }

        // Before a chorus all take their places, gather, and hold their breath.
        Passage? next = standing.After(passage) is { } after && Standing.IsSet(after) ? after : null;
        bool goes = next is not null && standing.WayOf(next, person) > 0;
        double leave = goes ? passage.End - Standing.Early * passage.Beat : double.MaxValue;
        int turn = 0;
        for (int from = 0; from < passage.Beats; from += StepBeats)
        {
            turn = from / StepBeats;
            double time = start + from * passage.Beat;
            if (time > leave - 0.01) break;
            // Lines change hands within a passage, and with them who dances larger.
            bool leads = singing.LeaderAt(time) == person;
            float way = from == 0 && !Standing.IsSet(passage) ? standing.WayOf(passage, person) : 0;
            string words = way > 0 ? at : "", step = way > FarWay ? "walk" : StepIn(passage, turn, person, leads, steps);
            if (passage.IsChorus && turn % 4 == 1) words += SideIn(passage, person);
            if (passage.IsChorus && turn % 4 == 2 && RankOf(person) > 0)
            {
                yield return new DancePart(time, passage.Beat, "ready", 1);
                time += RankOf(person) * (passage.Beat > 0.55 ? 0.5 : 1) * passage.Beat;
            }

            yield return new DancePart(time, passage.Beat, step, VerveIn(passage, leads, (float)from / passage.Beats), words);
        }

        if (goes) yield return new DancePart(leave, passage.Beat, StepIn(passage, turn, person, singing.LeaderAt(leave) == person, steps), 1, At(next!, person));
        if (next is not null) yield return new DancePart(passage.End - 2 * passage.Beat, passage.Beat, "ready", 1);
    }

    private string StepIn(Passage passage, int turn, int person, bool leads, StepBook steps) => passage.Kind switch
    {
        PassageKind.Hush when !leads => "hush",
        PassageKind.Intro when RankOf(person) > turn => "listen",
        PassageKind.Contrast when !leads && turn % 2 == 1 => "listen",
        PassageKind.Verse when !leads && turn % 4 == 3 => "look",
        _ => steps.Of(passage.Kind, turn),
    };

    /// <summary>Whoever stands on the crowd's right mirrors those on its left.</summary>
    private string SideIn(Passage passage, int person) => standing.PlaceIn(passage, person).X < -0.1f ? " side right" : "";

    private string At(Passage passage, int person)
    {
        Vector2 place = standing.PlaceIn(passage, person);
        return string.Create(CultureInfo.InvariantCulture, $" at {place.X:0.##},{place.Y:0.##}");
    }

    /// <summary>The sound begins a little before the first bar.</summary>
    private double StartOf(Passage passage) => passage == passages[0] ? passage.End - passage.Beats * passage.Beat : passage.Start;
}
