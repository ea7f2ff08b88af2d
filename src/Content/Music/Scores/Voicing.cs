/*
 * Finds a voicing by trying them all: Find lists the chord's notes from 55 to 76, builds each
 * rising set of four and keeps the one that Cost rates cheapest. Cost compares voice by voice with
 * the previous chord, so hands stay still only if the caller passes the last result on.
 */
namespace Velmo.Content.Music;

/// <summary>Chooses four notes for a chord so that hands move little and nothing rubs against the tune.</summary>
internal static class Voicing
{
    private const int Lowest = 55;
    private const int Highest = 76;

    public static IReadOnlyList<int> Find(Chord chord, IReadOnlyList<int>? previous, IReadOnlyList<int> held)
    {
        var notes = new List<int>();
        for (int pitch = Lowest; pitch <= Highest; pitch++)
        {
            if (chord.Contains(pitch)) notes.Add(pitch);
        }

        // Stays empty if fewer than four chord notes lie in the range.
        int[] best = [];
        double least = double.MaxValue;
        for (int a = 0; a < notes.Count; a++)
        {
            for (int b = a + 1; b < notes.Count; b++)
            {
                for (int c = b + 1; c < notes.Count; c++)
                {
                    for (int d = c + 1; d < notes.Count; d++)
                    {
                        int[] set = [notes[a], notes[b], notes[c], notes[d]];
                        double cost = Cost(chord, set, previous, held);
                        if (cost >= least) continue;
                        least = cost;
                        best = set;
                    }
                }
            }
        }

        return best;
    }

    private static double Cost(Chord chord, int[] set, IReadOnlyList<int>? previous, IReadOnlyList<int> held)
    {
        double cost = 0;
        int places = 0;
        for (int i = 0; i < set.Length; i++)
        {
            // Place 1 becomes bit 2 and place 3 bit 8, which the checks after the loop test.
            int place = 1 << chord.Place(set[i]);
            // A triad pays this at least once, as its four notes share three places.
            if ((places & place) != 0) cost += 4;
            places |= place;

            // The previous chord needs a note for each index of the set; a shorter list throws.
            if (previous is not null) cost += Math.Abs(set[i] - previous[i]);
            else cost += 0.2 * Math.Abs(set[i] - (59 + 4 * i));

            if (i > 0)
            {
                int gap = set[i] - set[i - 1];
                if (gap == 1) cost += 5;
                if (gap > 9) cost += 4;
            }

            foreach (int pitch in held)
            {
                // One rub at 25 still costs less than a missing third at 30.
                if (Math.Abs(pitch - set[i]) is 1 or 13) cost += 25;
            }
        }

        // The third tells major from minor, the fourth note gives the colour.
        if ((places & 2) == 0) cost += 30;
        if (chord.Intervals.Count > 3 && (places & 8) == 0) cost += 12;
        return cost;
    }
}
