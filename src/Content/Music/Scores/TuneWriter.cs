using Velmo.Shared;

namespace Velmo.Content.Music;

/// <summary>
/// Finds a tune for a rhythm over chords: the cheapest path through the notes of the scale, where every habit of good tunes makes a path
/// cheaper. What is paid depends on the last two notes, so each pair is a place on the map.
/// </summary>
internal sealed class TuneWriter
{
    private const int Attempts = 40;

    /// <summary>By scale steps from one note to the next: steps are welcome, wide leaps rare, an octave better than a seventh.</summary>
    private static readonly double[] IntervalCosts = [1.3, 0, 0.5, 1.5, 2.4, 3.6, 6, 5, 9];

    private readonly IReadOnlyList<(int Step, int Steps)> places;
    private readonly IReadOnlyList<Chord> chords;
    private readonly Func<int, double> arch;
    private readonly int[] pitches;

    public TuneWriter(
        Key key, IReadOnlyList<(int Step, int Steps)> places, IReadOnlyList<Chord> chords, int low, int high, Func<int, double> arch)
    {
        this.places = places;
        this.chords = chords;
        this.arch = arch;
        pitches = [.. Enumerable.Range(low, high - low + 1).Where(key.Contains)];
    }

    /// <summary>No surprises: for long lines.</summary>
    public bool IsCalm { get; init; }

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

    /// <summary>The first two bars are found freely, what follows remembers them.</summary>
    private int[] Write(ref SeededRandom random)
    {
        int phrase = 2 * Score.StepsPerBar;
        int start = places[0].Step / phrase * phrase;
        int first = 0;
        while (first < places.Count && places[first].Step < start + phrase) first++;

        var tune = new int[places.Count];
        FindPath(tune, 0, first, [], ref random);

        var motif = new Dictionary<int, int>();
        for (int i = 1; i < first; i++) motif[places[i].Step - start] = tune[i] - tune[i - 1];
        FindPath(tune, first, places.Count, motif, ref random);
        for (int i = 0; i < tune.Length; i++) tune[i] = pitches[tune[i]];
        return tune;
    }

    /// <summary>Fills the tune from one place to another with indices of pitches.</summary>
    private void FindPath(int[] tune, int from, int to, Dictionary<int, int> motif, ref SeededRandom random)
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
        for (int i = from; i < to; i++)
        {
            for (int note = 0; note < count; note++) noteCosts[note] = NoteCost(i, note) + 1.5 * random.NextFloat();
            bool begins = i == 0 || places[i].Step - places[i - 1].Step - places[i - 1].Steps >= Score.StepsPerBeat;
            int place = places[i].Step % (2 * Score.StepsPerBar);
            int wanted = motif.TryGetValue(place, out int interval) && !IsSurprise(i) ? interval : int.MaxValue;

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
                        if (wanted != int.MaxValue) cost += 1.1 * Math.Abs(note - last - wanted);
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
        double away = (pitches[note] - arch(step) - (IsSurprise(i) ? 6 : 0)) / 1.7;
        double cost = 0.13 * away * away;
        if (chords[i].Contains(pitches[note])) return cost;

        bool strong = step % 8 == 0;
        bool isLong = places[i].Steps >= Score.StepsPerBeat;
        cost += strong ? 8 : isLong ? 4 : 0.6;
        // A semitone above a chord note is the one rub that no ear forgives in a long note.
        if (isLong && chords[i].Contains(pitches[note] - 1)) cost += 4;
        return cost;
    }

    private double MoveCost(int i, int before, int last, int note, bool begins)
    {
        int move = note - last;
        int size = Math.Abs(move);
        if (begins) return 0.4 * IntervalCosts[Math.Min(size, 8)];

        double cost = IntervalCosts[Math.Min(size, 8)];
        if (IsSurprise(i)) cost *= 0.3;
        bool foreign = !chords[i].Contains(pitches[note]) || !chords[i - 1].Contains(pitches[last]);
        if (size >= 2 && foreign) cost += 2.5;

        int leap = last - before;
        if (i > 1 && Math.Abs(leap) >= 3 && (size != 1 || Math.Sign(move) == Math.Sign(leap))) cost += 7;
        return cost;
    }

    /// <summary>Bar 6 of each eight begins with a leap that nobody expects after two phrases alike.</summary>
    private bool IsSurprise(int i)
    {
        int place = places[i].Step % (8 * Score.StepsPerBar) - 5 * Score.StepsPerBar;
        return !IsCalm && place is >= 0 and < 6;
    }

    private double Judge(int[] tune)
    {
        (double strong, double answered) = TuneChecks.Measure(places, chords, tune);
        int range = tune.Max() - tune.Min();
        int different = tune.Distinct().Count();
        return 3 * Math.Min(strong, 0.95) + 3 * Math.Min(answered, 0.95) + 0.06 * Math.Min(different, 9) - (range > 14 ? 1 : 0);
    }
}
