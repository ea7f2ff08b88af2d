namespace Velmo.Content.Music;

/// <summary>Who calls what: the title's name when the game starts, and a word for the end of a live.</summary>
internal static class Calls
{
    public static readonly int Characters = ColorUtility.CHARACTER_COLORS.Count;

    private static readonly (string Words, int[] Tune)[] Glad =
    [
        ("ya ta a", [2, 5, 1]), ("sa i ko o", [3, 5, 4, 0]), ("na i su", [4, 5, 0]), ("i i ne", [3, 4, 0]), ("ki ma ta", [2, 5, 0]),
        ("su go i", [2, 5, 1]), ("da i se i ko o", [3, 5, 4, 4, 3, 0]),
    ];

    private static readonly (string Words, int[] Tune)[] Calm =
    [
        ("ma ta ya ro o", [2, 4, 4, 3, 0]), ("o tsu ka re", [2, 4, 3, 0]), ("mo o i chi do", [3, 4, 4, 2, 0]),
        ("a ri ga to o", [2, 5, 4, 2, 0]),
        ("tsu gi wa mo to", [2, 4, 3, 4, 0]),
    ];

    private static readonly (UnitType Unit, string Words, int[] Singers)[] Units =
    [
        (UnitType.vokari, "bo o ka ri", [21, 22, 23, 24, 25, 26]),
        (UnitType.lampwright, "ra n pu ra i to", [13, 14, 15, 16]),
        (UnitType.fernhouse, "fa a n ha u su", [5, 6, 7, 8]),
        (UnitType.cableseven, "ke e bu ru se bu n", [9, 10, 11, 12]),
        (UnitType.mastnine, "ma su to na i n", [1, 2, 3, 4]),
        (UnitType.tockthread, "to ku su re do", [17, 18, 19, 20]),
    ];

    /// <summary>The stem of a character's bundles, which the table of two-dimensional characters names too.</summary>
    public static string VoiceAssetOf(int character) => $"chr_{character:000}";

    /// <summary>Two calls of each character, and one of each unit.</summary>
    public static IEnumerable<(string Name, Func<GameSound> Make)> Titles()
    {
        for (int id = 1; id <= Characters; id++)
        {
            int character = id;
            yield return ($"system_title_{id:000}_001", () => GameSound.Mono(Call.Speak("be ru mo", character, [3, 5, 0], 1)));
            yield return ($"system_title_{id:000}_002", () => GameSound.Mono(Call.Speak("be ru mo o o", character, [2, 3, 5, 3, 0], 2)));
        }

        foreach ((UnitType unit, string words, int[] singers) in Units)
            yield return ($"system_title_{unit}_01", () => GameSound.Mono(Together(words, singers)));
    }

    /// <summary>Two words for each character; the virtual singers say theirs as members of their own unit too.</summary>
    public static IEnumerable<(int Character, string Name, Func<GameSound> Make)> Results()
    {
        for (int id = 1; id <= Characters; id++)
        {
            int character = id;
            (string glad, int[] gladTune) = Glad[id % Glad.Length];
            (string calm, int[] calmTune) = Calm[id % Calm.Length];
            string[] keys = IsVirtual(id) ? [$"{id:000}", $"{id:000}_{UnitType.vokari}"] : [$"{id:000}"];
            for (int i = 0; i < keys.Length; i++)
            {
                int take = 10 * i;
                yield return (character, $"system_result_{keys[i]}_001", () =>
                    GameSound.Mono(Call.Speak(glad, character, gladTune, take + 3)));
                yield return (character, $"system_result_{keys[i]}_002", () =>
                    GameSound.Mono(Call.Speak(calm, character, calmTune, take + 4)));
            }
        }
    }

    /// <summary>The virtual singers have a unit of their own, and are guests in all others.</summary>
    public static bool IsVirtual(int character) => character is >= 21 and <= 26;

    private static float[] Together(string words, int[] singers)
    {
        ReadOnlySpan<int> tune = [3, 3, 4, 4, 3, 2, 0];
        int fall = tune.Length - words.Split(' ').Length;
        var voices = new float[singers.Length][];
        for (int i = 0; i < singers.Length; i++) voices[i] = [.. new float[260 * i], .. Call.Speak(words, singers[i], tune[fall..], 5)];
        return Chime.Scale(Chime.Together(voices), -4);
    }
}
