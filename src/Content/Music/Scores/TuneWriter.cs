using Velmo.Shared;

namespace Velmo.Content.Music;

/// <summary>
/// Finds a tune for a rhythm over chords: the cheapest path through the notes of the scale, where every habit of good tunes makes a path
/// cheaper. What is paid depends on the last two notes, so each pair is a place on the map.
/// </summary>
internal sealed class TuneWriter
{
    private const int Attempts = 40;
    private const int Phrase = 2 * Score.StepsPerBar;

    /// <summary>By scale steps from one note to the next: steps are welcome, wide leaps rare, an octave better than a seventh.</summary>
    private static readonly double[] IntervalCosts = [0, 0, 0.5, 1.5, 2.4, 3.6, 6, 5, 9];

    private readonly IReadOnlyList<(int Step, int Steps)> places;
    private readonly IReadOnlyList<Chord> chords;
    private readonly Func<int, double> arch;

    /// <summary>The step on which the first phrase begins, be it with a rest.</summary>
    private readonly int start;

    private readonly int[] pitches;

    /// <summary>The same pitches as each note's chord colours them.</summary>
    private readonly int[][] sung;

    public TuneWriter(
        Key key, IReadOnlyList<(int Step, int Steps)> places, IReadOnlyList<Chord> chords, int low, int high, Func<int, double> arch)
    {
        this.places = places;
        this.chords = chords;
        this.arch = arch;
        start = places[0].Step / Phrase * Phrase;
        pitches = [.. Enumerable.Range(low, high - low + 1).Where(key.Contains)];
        sung = [.. chords.Select(chord => pitches.Select(pitch => chord.Colour(pitch, key)).ToArray())];
    }

    public Telling Telling { get; init; } = Telling.Plain;

    public int[] WriteBest(ref SeededRandom random)
    {
        int[] best = [];
        double highest = double.MinValue;
        for (int i = 0; i < Attempts; i++)
        {
            int[] tune = Write(ref random);
            double points = Judge(tune);
            if (points <= highest) continue;
            highest = points;
            best = tune;
        }

        return best;
    }

    /// <summary>The first phrase is found freely, what follows remembers it.</summary>
    private int[] Write(ref SeededRandom random)
    {
        int first = 0;
        while (first < places.Count && PhraseAt(first) == 0) first++;

        var tune = new int[places.Count];
        FindPath(tune, 0, first, new Motif([]), ref random);
        var motif = new Motif([.. tune.Take(first).Zip(tune.Take(first).Skip(1), (note, next) => next - note)]);
        FindPath(tune, first, places.Count, motif, ref random);
        for (int i = 0; i < tune.Length; i++) tune[i] = sung[i][tune[i]];
        return tune;
    }

    private int PhraseAt(int i) => (places[i].Step - start) / Phrase;

    /// <summary>Fills the tune from one place to another with indices of pitches.</summary>
    private void FindPath(int[] tune, int from, int to, Motif motif, ref SeededRandom random)
    {
        if (from == to) return;
        int count = pitches.Length;
        var costs = new double[count * count];
        var next = new double[count * count];
        var origins = new int[to - from][];
        Array.Fill(costs, double.PositiveInfinity);
        if (from == 0) costs.AsSpan(0, count * count).Fill(0);
        else costs[tune[Math.Max(0, from - 2)] * count + tune[from - 1]] = 0;

        var noteCosts = new double[count];
        int ordinal = 0;
        for (int i = from; i < to; i++)
        {
            for (int note = 0; note < count; note++) noteCosts[note] = NoteCost(i, note) + 1.5 * random.NextFloat();
            bool begins = i == 0 || places[i].Step - places[i - 1].Step - places[i - 1].Steps >= Score.StepsPerBeat;
            int phrase = PhraseAt(i);
            ordinal = i > from && phrase == PhraseAt(i - 1) ? ordinal + 1 : 0;
            int? wanted = phrase == 0 || IsSurprise(i) ? null : motif.MoveTo(ordinal, Telling.Turns[(phrase - 1) % Telling.Turns.Count]);

            int[] origin = origins[i - from] = new int[count * count];
            Array.Fill(next, double.PositiveInfinity);
            for (int before = 0; before < count; before++)
            {
                for (int last = 0; last < count; last++)
                {
                    double sofar = costs[before * count + last];
                    if (double.IsPositiveInfinity(sofar)) continue;
                    for (int note = 0; note < count; note++)
                    {
                        double cost = sofar + noteCosts[note];
                        if (i > 0) cost += MoveCost(i, before, last, note, begins);
                        if (wanted is { } move) cost += 1.1 * Math.Abs(note - last - move);
                        int state = last * count + note;
                        if (cost >= next[state]) continue;
                        next[state] = cost;
                        origin[state] = before;
                    }
                }
            }

            (costs, next) = (next, costs);
        }

        int end = Array.IndexOf(costs, costs.Min());
        for (int i = to - 1; i >= from; i--)
        {
            tune[i] = end % count;
            end = origins[i - from][end] * count + end / count;
        }
    }

    private double NoteCost(int i, int note)
    {
        int step = places[i].Step;
        int pitch = sung[i][note];
        double away = (pitch - arch(step) - (IsSurprise(i) ? 6 : 0)) / 1.7;
        double cost = 0.13 * away * away;
        if (Telling.Asks && EndsPhrase(i) && chords[i].Place(pitch) == 0 != IsAnswer(i)) cost += 3;
        if (chords[i].Contains(pitch)) return cost;

        bool strong = step % 8 == 0;
        bool isLong = places[i].Steps >= Score.StepsPerBeat;
        cost += strong ? 8 : isLong ? 4 : 0.6;
        // A semitone above a chord note is the one rub that no ear forgives in a long note.
        if (isLong && chords[i].Contains(pitch - 1)) cost += 4;
        return cost;
    }

    private double MoveCost(int i, int before, int last, int note, bool begins)
    {
        int move = note - last;
        int size = Math.Abs(move);
        double cost = size == 0 ? Telling.RepeatCost : IntervalCosts[Math.Min(size, 8)] * Telling.LeapCost;
        if (begins) return 0.4 * cost;

        if (i > 1 && note == before) cost += Telling.WaverCost;
        if (IsSurprise(i)) cost *= 0.3;
        bool foreign = !chords[i].Contains(sung[i][note]) || !chords[i - 1].Contains(sung[i - 1][last]);
        if (size >= 2 && foreign) cost += 2.5;

        int leap = last - before;
        if (i > 1 && Math.Abs(leap) >= 3 && (size != 1 || Math.Sign(move) == Math.Sign(leap))) cost += 7;
        return cost;
    }

    private bool EndsPhrase(int i) => i == places.Count - 1 || PhraseAt(i + 1) > PhraseAt(i);

    private bool IsAnswer(int i) => PhraseAt(i) % 2 == 1;

    private bool IsSurprise(int i)
    {
        int place = (places[i].Step - start) % (8 * Score.StepsPerBar) - Telling.Surprise * Score.StepsPerBar;
        return Telling.Surprise >= 0 && place is >= 0 and < 6;
    }

    private double Judge(int[] tune)
    {
        (double strong, double answered) = TuneChecks.Measure(places, chords, tune);
        int range = tune.Max() - tune.Min();
        int different = tune.Distinct().Count();
        // A phrase that hardly moves is heard as none.
        int narrowest = Enumerable.Range(0, tune.Length).GroupBy(PhraseAt, i => tune[i]).Min(phrase => phrase.Max() - phrase.Min());
        return 3 * Math.Min(strong, 0.95) + 3 * Math.Min(answered, 0.95) + 0.06 * Math.Min(different, 9) + 0.12 * Math.Min(narrowest, 7)
            - (range > 14 ? 1 : 0) - CountRubs(tune);
    }

    /// <summary>Bars with long notes a semitone apart: whatever the chord, one of them would hurt.</summary>
    private int CountRubs(int[] tune) => Enumerable.Range(0, tune.Length)
        .Where(i => places[i].Steps >= Score.StepsPerBeat)
        .GroupBy(i => places[i].Step / Score.StepsPerBar, i => tune[i])
        .Count(bar => bar.Any(pitch => bar.Contains(pitch + 1)));
}
