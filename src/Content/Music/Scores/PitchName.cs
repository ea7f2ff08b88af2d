namespace Velmo.Content.Music;

/// <summary>Letters for the twelve notes: C is 0, "F#" and "Gb" are 6.</summary>
internal static class PitchName
{
    private const string Letters = "C D EF G A B";

    /// <summary>How many characters at the start of a text name a note.</summary>
    public static int Length(string text)
    {
        if (text.Length == 0 || text[0] == ' ' || !Letters.Contains(text[0])) return 0;
        return text.Length > 1 && text[1] is '#' or 'b' ? 2 : 1;
    }

    public static int Parse(string text)
    {
        if (text.Length == 0 || Length(text) != text.Length) throw new FormatException($"\"{text}\" is no note");
        int pitch = Letters.IndexOf(text[0]);
        return text.Length == 1 ? pitch : (pitch + (text[1] == '#' ? 1 : 11)) % 12;
    }

    public static string Of(int pitch)
    {
        int letter = pitch % 12;
        return Letters.Length > letter && Letters[letter] != ' ' ? $"{Letters[letter]}" : $"{Letters[letter - 1]}#";
    }

    /// <summary>"A4" is 69, the A of 440.</summary>
    public static int ParseWithOctave(string text) => Parse(text[..^1]) + 12 * (text[^1] - '0' + 1);
}
