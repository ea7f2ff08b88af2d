using Velmo.Content.Music;

namespace Velmo.Content.Charts;

/// <summary>Hears a song as a player does: the melody first, then the strokes that everybody would clap.</summary>
internal static class Moments
{
    /// <summary>A rest of a beat is a breath.</summary>
    private const int Breath = 4;

    /// <summary>Seconds. Whoever plays more loosely is no guide for a hand.</summary>
    private const double Straying = 0.004;

    /// <summary>Semitones upwards that feel like a jump.</summary>
    private const int Leap = 5;

    public static List<Moment> Of(Score score)
    {
        List<Note> melody = Melody(score);
        var drums = score.Drums.Where(hit => WeightOf(hit) > 0 && Math.Abs(hit.Time - score.Tempo.TimeOf(hit.Step)) <= Straying)
            .ToLookup(hit => hit.Step);
        var notes = melody.ToDictionary(note => note.Step);
        ILookup<int, Note> band = score.Band.SelectMany(part => part.Notes).Concat(score.Bass)
            .Where(note => Math.Abs(note.Time - score.Tempo.TimeOf(note.Step)) <= Straying).ToLookup(note => note.Step);
        var moments = new List<Moment>();
        for (int i = 0, step = 0; step < score.Sections[^1].EndStep; step++)
        {
            while (i < melody.Count && melody[i].Step <= step) i++;
            bool isNote = notes.TryGetValue(step, out Note note);
            bool endsPhrase = i > 0 && (i >= melody.Count || melody[i].Step - melody[i - 1].EndStep >= Breath);
            // A stroke on the heels of a phrase would take its last note's effect.
            if (!isNote && ((endsPhrase && step == melody[i - 1].Step + 1) || (!drums.Contains(step) && !band.Contains(step)))) continue;

            double strokes = drums[step].Sum(WeightOf) + (band.Contains(step) ? 0.15 : 0);
            bool accent = drums[step].Any(hit => hit.Drum == Drum.Crash) || step == score.Sections[^1].Step;
            bool leaps = isNote && i > 1 && note.Pitch - melody[i - 2].Pitch >= Leap && note.Steps > 1;
            double weight = WeightOf(step) + strokes + (isNote ? 1 + (0.05 * Math.Min(note.Steps, 8)) : 0) + (accent ? 1 : 0);
            double height = isNote ? HeightOf(score, melody, note) : strokes > 0.25 ? HeightOf(drums[step]) : HeightOf(step);
            moments.Add(new Moment(step, isNote ? note.Steps : 0, score.Tempo.TimeOf(step), height, weight, accent, isNote && endsPhrase, leaps));
        }

        return moments;
    }

    /// <summary>The voice, and the band's tune where nobody sings.</summary>
    private static List<Note> Melody(Score score)
    {
        List<Note> melody = [.. score.Voice.Select(sung => sung.Note)];
        melody.AddRange(score.Lead.Where(note => !score.Voice.Any(sung => sung.Note.Step < note.EndStep && sung.Note.EndStep > note.Step)));
        return [.. melody.GroupBy(note => note.Step).Select(same => same.First()).OrderBy(note => note.Step)];
    }

    private static double WeightOf(int step) => (step % Score.StepsPerBar) switch
    {
        0 => 1,
        8 => 0.85,
        4 or 12 => 0.7,
        int other => other % 2 == 0 ? 0.45 : 0.2,
    };

    private static double WeightOf(DrumHit hit) => hit.Strength * hit.Drum switch
    {
        Drum.Snare or Drum.Clap or Drum.Brush => 0.35,
        Drum.HighTom or Drum.LowTom => 0.4,
        Drum.Kick => 0.25,
        Drum.Crash => 0.3,
        Drum.Rise => 0,
        _ => 0.1,
    };

    /// <summary>The share of the section's notes that lie lower, so that every tune uses the whole field.</summary>
    private static double HeightOf(Score score, List<Note> melody, Note note)
    {
        Section section = score.SectionAt(note.Step);
        List<Note> around = melody.FindAll(other => other.Step >= section.Step && other.Step < section.EndStep);
        return (around.Count(other => other.Pitch < note.Pitch) + (0.5 * around.Count(other => other.Pitch == note.Pitch))) / around.Count;
    }

    /// <summary>What accompanies runs up and down again within half a bar.</summary>
    private static double HeightOf(int step) => Math.Abs((step % 8) - 4) / 4.0;

    /// <summary>The feet stand left, the snare right, and toms run down to the right as they do before a drummer.</summary>
    private static double HeightOf(IEnumerable<DrumHit> hits) =>
        hits.OrderByDescending(WeightOf).Select(hit => hit.Drum).FirstOrDefault() switch
    {
        Drum.Kick => 0.3,
        Drum.HighTom => 0.4,
        Drum.Crash => 0.5,
        Drum.LowTom => 0.85,
        _ => 0.7,
    };
}
