namespace Velmo.Content.Music;

/// <summary>A consonant or none, and a vowel: "ka", "shi", "o"; or a hummed "n".</summary>
internal readonly record struct Syllable(Consonant Consonant, Vowel Vowel)
{
    /// <exception cref="FormatException">Nobody here can sing it.</exception>
    public static Syllable Parse(string text)
    {
        if (text == "n") return new Syllable(Consonant.None, Vowel.Hum);
        Vowel? vowel = text.Length == 0 ? null : Vowel.Find(text[^1]);
        Consonant? consonant = vowel is null ? null : Consonant.Find(text[..^1]);
        if (consonant is null) throw new FormatException($"\"{text}\" is no syllable like \"ka\", \"shi\" or \"o\"");
        return new Syllable(consonant, vowel!);
    }
}
