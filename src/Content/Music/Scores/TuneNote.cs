namespace Velmo.Content.Music;

/// <summary>A note of a written tune: a pitch, or 0 for a rest, and its length in sixteenths.</summary>
public readonly record struct TuneNote(int Pitch, int Steps)
{
    public bool IsRest => Pitch == 0;

    /// <summary>
    /// Reads bars of degrees and sixteenths: "5,:2 #4:2 1':4 r:8" is the fifth below, the raised fourth, the tonic above and half a bar
    /// of rest.
    /// </summary>
    public static List<TuneNote> ParseTune(string text, Key key)
    {
        var notes = new List<TuneNote>();
        foreach (string bar in text.Split('|'))
        {
            int steps = 0;
            foreach (string token in bar.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            {
                TuneNote note = Parse(token, key);
                notes.Add(note);
                steps += note.Steps;
            }

            if (steps != Score.StepsPerBar)
                throw new FormatException($"The bar \"{bar.Trim()}\" has {steps} sixteenths, not {Score.StepsPerBar}");
        }

        return notes;
    }

    private static TuneNote Parse(string token, Key key)
    {
        string[] halves = token.Split(':');
        if (halves.Length != 2 || !int.TryParse(halves[1], out int steps) || steps < 1)
            throw new FormatException($"\"{token}\" is no note");
        if (halves[0] == "r") return new TuneNote(0, steps);

        string degree = halves[0];
        int shift = 0;
        if (degree[0] is '#' or 'b')
        {
            shift = degree[0] == '#' ? 1 : -1;
            degree = degree[1..];
        }

        foreach (char mark in degree.AsSpan(1))
            shift += mark switch { '\'' => 12, ',' => -12, _ => throw new FormatException($"\"{token}\" is no note") };
        if (degree[0] is < '1' or > '7') throw new FormatException($"\"{token}\" has no degree from 1 to 7");
        return new TuneNote(key.Pitch(degree[0] - '1') + shift, steps);
    }
}
