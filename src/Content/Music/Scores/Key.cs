namespace Velmo.Content.Music;

/// <summary>A key such as "D" or "Gm". Its first degree lies where a singer's middle is, from D4 up.</summary>
public sealed record Key(string Name, int Tonic, bool IsMinor)
{
    private static readonly int[] Major = [0, 2, 4, 5, 7, 9, 11];
    private static readonly int[] Minor = [0, 2, 3, 5, 7, 8, 10];

    private const int LowestTonic = 62;

    public static Key Parse(string name)
    {
        bool minor = name.EndsWith('m');
        int pitch = PitchName.Parse(minor ? name[..^1] : name);
        return new Key(name, LowestTonic + (pitch - LowestTonic % 12 + 12) % 12, minor);
    }

    /// <summary>The pitch of a degree; 0 is the tonic, 7 the one above.</summary>
    public int Pitch(int degree)
    {
        int octave = (int)Math.Floor(degree / 7.0);
        return Tonic + 12 * octave + (IsMinor ? Minor : Major)[degree - 7 * octave];
    }

    /// <summary>The note of the scale that lies so many steps above or below a pitch.</summary>
    public int Move(int pitch, int steps)
    {
        for (; steps != 0; steps -= Math.Sign(steps))
        {
            do pitch += Math.Sign(steps);
            while (!Contains(pitch));
        }

        return pitch;
    }

    public bool Contains(int pitch) => Array.IndexOf(IsMinor ? Minor : Major, (pitch - Tonic + 120) % 12) >= 0;
}
