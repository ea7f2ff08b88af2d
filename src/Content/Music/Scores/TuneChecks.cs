namespace Velmo.Content.Music;

/// <summary>What can be counted in a tune.</summary>
internal static class TuneChecks
{
    /// <summary>A fourth.</summary>
    private const int Leap = 5;

    /// <summary>The share of notes on beats 1 and 3 that belong to their chord, and of leaps that turn back by a step.</summary>
    public static (double StrongInChord, double LeapsAnswered) Measure(
        IReadOnlyList<(int Step, int Steps)> places, IReadOnlyList<Chord> chords, IReadOnlyList<int> tune)
    {
        int strong = 0, inChord = 0, leaps = 0, answered = 0;
        for (int i = 0; i < tune.Count; i++)
        {
            if (places[i].Step % 8 == 0)
            {
                strong++;
                if (chords[i].Contains(tune[i])) inChord++;
            }

            if (i == 0 || i == tune.Count - 1 || !Joined(places, i - 1) || !Joined(places, i)) continue;
            int move = tune[i] - tune[i - 1];
            if (Math.Abs(move) < Leap) continue;
            leaps++;
            int next = tune[i + 1] - tune[i];
            if (Math.Abs(next) is 1 or 2 && Math.Sign(next) != Math.Sign(move)) answered++;
        }

        return (strong == 0 ? 1 : (double)inChord / strong, leaps == 0 ? 1 : (double)answered / leaps);
    }

    /// <summary>Whether a note leads to the next one, without a rest of a beat between them.</summary>
    private static bool Joined(IReadOnlyList<(int Step, int Steps)> places, int i) =>
        places[i + 1].Step - places[i].Step - places[i].Steps < Score.StepsPerBeat;
}
