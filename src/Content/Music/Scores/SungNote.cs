namespace Velmo.Content.Music;

/// <summary>A note of the voice with its syllable. The vowel stands on the note's time, consonants before it.</summary>
public readonly record struct SungNote(Note Note, string Syllable)
{
    /// <summary>The vowel of the note before goes on.</summary>
    public const string Held = "-";
}
