namespace Velmo.Content.Music;

/// <summary>
/// Says what is written, in syllables that everybody here can sing: words keep their vowels and how they begin, so that one hears where one reads.
/// </summary>
internal static class Talk
{
    /// <summary>Longer ones take too long for the moment in which they are said.</summary>
    private const int MostSyllables = 9;

    /// <summary>Letters that stand for others: none of these syllables begins with them.</summary>
    private const string Strange = "cqvx", Known = "kkbs";

    public static float[] Speak(string text, int character)
    {
        var sound = new List<float>();
        int left = MostSyllables;
        foreach ((string sentence, bool asks) in SentencesOf(text))
        {
            string[] syllables = [.. SyllablesOf(sentence).Take(left)];
            if (syllables.Length == 0) continue;
            left -= syllables.Length;
            sound.AddRange(Call.Speak(string.Join(' ', syllables), character, TuneOf(syllables.Length, asks), sound.Count + text.Length));
        }

        return [.. sound];
    }

    /// <summary>Each word gives a syllable for each of its vowels that is heard.</summary>
    internal static IEnumerable<string> SyllablesOf(string sentence)
    {
        foreach (string word in sentence.ToLowerInvariant().Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            string letters = string.Concat(word.Where(char.IsAsciiLetterLower));
            for (int i = 0; i < letters.Length; i++)
            {
                bool isLast = i == letters.Length - 1;
                if (!IsVowel(letters, i) || (i > 0 && IsVowel(letters, i - 1)) || (isLast && letters[i] == 'e' && letters.Length > 3)) continue;
                yield return (i > 0 ? BeginningOf(letters[..i]) : "") + (letters[i] == 'y' ? 'i' : letters[i]);
            }
        }
    }

    private static IEnumerable<(string Text, bool Asks)> SentencesOf(string text)
    {
        int start = 0;
        for (int i = 0; i < text.Length; i++)
        {
            if (text[i] is not ('.' or '!' or '?' or ',' or ':') && i < text.Length - 1) continue;
            yield return (text[start..(i + 1)], text[i] == '?');
            start = i + 1;
        }
    }

    private static bool IsVowel(string letters, int place) => letters[place] is 'a' or 'e' or 'i' or 'o' or 'u' || (letters[place] == 'y' && place > 0);

    /// <summary>Of what stands before a vowel, the nearest letter decides: "st" begins like "t".</summary>
    private static string BeginningOf(string before)
    {
        foreach (string pair in (string[])["sh", "ch"]) if (before.EndsWith(pair, StringComparison.Ordinal)) return pair;
        char last = before[^1];
        return Strange.IndexOf(last) is var place and >= 0 ? $"{Known[place]}" : $"{last}";
    }

    /// <summary>Up to the second syllable, then down; a question ends above where it began.</summary>
    private static int[] TuneOf(int syllables, bool asks) =>
    [
        .. Enumerable.Range(0, syllables).Select(place => place switch
        {
            0 => 3,
            _ when place == syllables - 1 => asks ? 7 : 0,
            _ => 5 - (4 * place / syllables) - (place % 2),
        }),
    ];
}
