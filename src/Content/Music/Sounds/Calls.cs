using Velmo.Content.Drawing;

namespace Velmo.Content.Music;

/// <summary>Who calls what: the title's name when the game starts, a word for the end of a live, for what was learnt, and for new clothes.</summary>
internal static class Calls
{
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

    /// <summary>After practice and lessons: something is understood, it grows, it was fun.</summary>
    private static readonly (string Words, int[] Tune)[] Learnt =
    [
        ("wa ka ta a", [1, 3, 5, 1]), ("na ru ho do", [2, 4, 3, 0]), ("de ki ta", [2, 5, 1]), ("tsu yo ku na ta", [2, 3, 4, 3, 0]), ("ta no shi i", [2, 3, 5, 2]),
        ("mo to mo to", [2, 4, 3, 5]), ("ko re da", [3, 4, 0]),
    ];

    /// <summary>After special training: somebody stands in a new light.</summary>
    private static readonly (string Words, int[] Tune)[] Proud =
    [
        ("mi te mi te", [3, 5, 4, 6]), ("a ta ra shi i", [2, 3, 5, 4, 0]), ("do o ka na", [2, 3, 4, 7]), ("ki ra ki ra", [3, 5, 4, 2]), ("sa a i ko o", [2, 4, 5, 3, 0]),
    ];

    /// <summary>In the middle of a live, when it goes well.</summary>
    private static readonly (string Words, int[] Tune)[] Eager =
    [
        ("i ku yo", [3, 5, 0]), ("so re so re", [3, 5, 3, 6]), ("no te ki ta", [2, 3, 5, 1]), ("ma da ma da", [4, 2, 4, 6]), ("i i ka n ji", [2, 4, 5, 4, 0]),
        ("mo to ta ka ku", [2, 3, 4, 6, 5]), ("tsu i te ki te", [3, 4, 5, 3, 1]),
    ];

    private static readonly (string Unit, string Words)[] Units =
    [
        (UnitNames.Vokari, "bo o ka ri"), (UnitNames.Lampwright, "ra n pu ra i to"), (UnitNames.Fernhouse, "fa a n ha u su"), (UnitNames.Cableseven, "ke e bu ru se bu n"),
        (UnitNames.Mastnine, "ma su to na i n"), (UnitNames.Tockthread, "to ku su re do"),
    ];

    public static IEnumerable<int> Characters => TraitsReader.All.Keys;

    /// <summary>The stem of a character's bundles, which the table of two-dimensional characters names too.</summary>
    public static string VoiceAssetOf(int character) => $"chr_{character:000}";

    /// <summary>Two calls of each character, and one of each unit.</summary>
    public static IEnumerable<(string Name, Func<GameSound> Make)> Titles()
    {
        foreach (int id in Characters)
        {
            int character = id;
            yield return ($"system_title_{id:000}_001", () => GameSound.Mono(Call.Speak("be ru mo", character, [3, 5, 0], 1)));
            yield return ($"system_title_{id:000}_002", () => GameSound.Mono(Call.Speak("be ru mo o o", character, [2, 3, 5, 3, 0], 2)));
        }

        foreach ((string unit, string words) in Units)
            yield return ($"system_title_{unit}_01", () => GameSound.Mono(Together(words, [.. TraitsReader.All.Values.Where(person => person.Unit == unit).Select(static person => person.Id)])));
    }

    /// <summary>Bundle, sheet and sound with which a character cheers in a live.</summary>
    public static string CheerOf(int character) => $"cheer_{character:000}";

    public static IEnumerable<(string Name, Func<GameSound> Make)> Cheers()
    {
        foreach (int id in Characters)
        {
            int character = id;
            (string words, int[] tune) = Eager[id % Eager.Length];
            yield return (CheerOf(id), () => GameSound.Mono(Call.Speak(words, character, tune, 6)) with { CanWait = true });
        }
    }

    /// <summary>Some words for each character; the virtual singers have some for each unit.</summary>
    public static IEnumerable<(int Character, string Name, Func<GameSound> Make)> OfMenus()
    {
        foreach (int id in Characters)
        {
            int character = id;
            string[] keys = IsVirtual(id) ? [.. UnitNames.All.Select(unit => $"{character:000}_{unit}")] : [$"{id:000}"];
            for (int i = 0; i < keys.Length; i++)
            {
                int first = id + i;
                (string Kind, int Number, (string Words, int[] Tune) Call)[] calls =
                [
                    ("result", 1, Glad[first % Glad.Length]), ("result", 2, Calm[first % Calm.Length]),
                    .. Enumerable.Range(1, 3).Select(number => ("practice", number, Learnt[(first + (2 * number)) % Learnt.Length])),
                    .. Enumerable.Range(1, 3).Select(number => ("training", number, Proud[(first + number) % Proud.Length])),
                ];
                foreach ((string kind, int number, (string words, int[] tune)) in calls)
                {
                    int take = (10 * i) + 2 + number;
                    yield return (character, $"system_{kind}_{keys[i]}_{number:000}", () => GameSound.Mono(Call.Speak(words, character, tune, take)) with { CanWait = true });
                }
            }
        }
    }

    /// <summary>The virtual singers have a unit of their own, and are guests in all others.</summary>
    public static bool IsVirtual(int character) => TraitsReader.All[character].Unit == UnitNames.Vokari;

    private static float[] Together(string words, int[] singers)
    {
        ReadOnlySpan<int> tune = [3, 3, 4, 4, 3, 2, 0];
        int fall = tune.Length - words.Split(' ').Length;
        var voices = new float[singers.Length][];
        for (int i = 0; i < singers.Length; i++) voices[i] = [.. new float[260 * i], .. Call.Speak(words, singers[i], tune[fall..], 5)];
        return Chime.Scale(Chime.Together(voices), -4);
    }
}
