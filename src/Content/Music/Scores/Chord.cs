namespace Velmo.Content.Music;

/// <summary>A chord by its usual name, such as "F#m7" or "D/F#".</summary>
public sealed record Chord(string Name, int Root, int Bass, IReadOnlyList<int> Intervals)
{
    private static readonly Dictionary<string, int[]> Kinds = new(StringComparer.Ordinal)
    {
        [""] = [0, 4, 7],
        ["5"] = [0, 7],
        ["m"] = [0, 3, 7],
        ["6"] = [0, 4, 7, 9],
        ["m6"] = [0, 3, 7, 9],
        ["7"] = [0, 4, 7, 10],
        ["m7"] = [0, 3, 7, 10],
        ["maj7"] = [0, 4, 7, 11],
        ["9"] = [0, 4, 7, 10, 2],
        ["m9"] = [0, 3, 7, 10, 2],
        ["maj9"] = [0, 4, 7, 11, 2],
        ["add9"] = [0, 4, 7, 2],
        ["madd9"] = [0, 3, 7, 2],
        ["sus4"] = [0, 5, 7],
        ["sus2"] = [0, 2, 7],
        ["7sus4"] = [0, 5, 7, 10],
        ["dim"] = [0, 3, 6],
        ["dim7"] = [0, 3, 6, 9],
        ["m7b5"] = [0, 3, 6, 10],
        ["aug"] = [0, 4, 8],
    };

    public static Chord Parse(string name)
    {
        string[] halves = name.Split('/');
        int length = PitchName.Length(halves[0]);
        if (halves.Length > 2 || length == 0 || !Kinds.TryGetValue(halves[0][length..], out int[]? intervals))
            throw new FormatException($"\"{name}\" is no chord");

        int root = PitchName.Parse(halves[0][..length]);
        return new Chord(name, root, halves.Length > 1 ? PitchName.Parse(halves[1]) : root, intervals);
    }

    /// <summary>The same chord some semitones higher.</summary>
    public Chord Raise(int semitones)
    {
        if (semitones == 0) return this;
        int root = (Root + semitones) % 12, bass = (Bass + semitones) % 12;
        string kind = Name.Split('/')[0];
        string name = PitchName.Of(root) + kind[PitchName.Length(kind)..];
        return new Chord(bass == root ? name : $"{name}/{PitchName.Of(bass)}", root, bass, Intervals);
    }

    public bool Contains(int pitch) => Place(pitch) >= 0;

    /// <summary>Which interval of the chord a pitch is, or -1.</summary>
    public int Place(int pitch)
    {
        int interval = (pitch - Root + 120) % 12;
        for (int i = 0; i < Intervals.Count; i++)
        {
            if (Intervals[i] == interval) return i;
        }

        return -1;
    }

    /// <summary>
    /// A note of the key as one sings it over this chord: where the chord borrows another third, fifth, seventh or root, the voice
    /// borrows it too.
    /// </summary>
    public int Colour(int pitch, Key key)
    {
        if (Contains(pitch)) return pitch;
        foreach (int neighbour in (ReadOnlySpan<int>)[pitch - 1, pitch + 1])
        {
            if (Contains(neighbour) && !key.Contains(neighbour) && Kind(neighbour) == Kind(pitch)) return neighbour;
        }

        return pitch;

        int Kind(int note) => ((note - Root + 120) % 12) switch { <= 1 => 1, 3 or 4 => 3, >= 6 and <= 8 => 5, 10 or 11 => 7, _ => 0 };
    }

    /// <summary>The nearest chord note to a pitch; of two the lower one.</summary>
    public int Nearest(int pitch)
    {
        for (int distance = 0; ; distance++)
        {
            if (Contains(pitch - distance)) return pitch - distance;
            if (Contains(pitch + distance)) return pitch + distance;
        }
    }
}
