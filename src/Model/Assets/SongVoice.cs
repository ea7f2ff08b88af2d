namespace Velmo;

/// <summary>What is sung when. Lies beside a song's charts, as JSON: whoever stands beside the lanes moves their lips by it. Times are seconds of the song.</summary>
public sealed class SongVoice
{
    public const string FileName = "SongVoice.json";

    public SongVoicePart[] parts = [];

    public SongVoiceNote[] notes = [];
}

/// <summary>A stretch of a song.</summary>
public sealed class SongVoicePart
{
    public float time;

    /// <summary>Seconds of what dancers count.</summary>
    public float beat;

    /// <summary>How much happens: 0 before and after the song, 1 in a verse, 2 in a chorus.</summary>
    public int lift;
}

/// <summary>A vowel that is held.</summary>
public sealed class SongVoiceNote
{
    public float time;

    public float end;

    /// <summary>One of a, i, u, e, o, n.</summary>
    public char vowel;

    /// <summary>Whose turn it is: lines go round among however many sing. −1 is everybody.</summary>
    public int turn;
}
