namespace Velmo;

/// <content>The calls that are heard with lines.</content>
public sealed partial class Director
{
    /// <summary>Shared calls of one mood, so that none comes twice running.</summary>
    public const int CallsOfMood = 3;

    private readonly List<ScriptCall> calls = [];
    private readonly Dictionary<string, int> lastCalls = [];

    /// <summary>What people feel who call: of each, those who bring their calls have <see cref="CallsOfMood"/>.</summary>
    public static IReadOnlyList<string> CallMoods { get; } = ["say", "ask", "shout", "sigh", "laugh"];

    /// <summary>The cue of a call that every story shares.</summary>
    public static string SharedCall(int person, string mood, int number) => FormattableString.Invariant($"part_voice_{person:000}_{mood}_{number}");

    /// <summary>How a line sounds.</summary>
    public static string MoodOf(string text, string face) => face switch
    {
        _ when text.EndsWith('?') => "ask",
        "laugh" => "laugh",
        "sad" or "sleepy" or "yawn" => "sigh",
        _ when text.EndsWith('!') => "shout",
        _ => "say",
    };

    /// <summary>One call a line: of several only the last would be heard.</summary>
    private ScenarioSnippetTalkVoice[] VoicesOf(SpokenStep said, Actor[] speakers)
    {
        if ((speakers.LastOrDefault()?.Person ?? words.FindPerson(said.Name)) is not { } person) return [];
        string face = speakers.LastOrDefault()?.ShownFace ?? Calm, cue;
        if (person.HasCalls)
        {
            string mood = MoodOf(said.Text, face), key = SharedCall(person.Id, mood, 0);
            lastCalls[key] = lastCalls.GetValueOrDefault(key) % CallsOfMood + 1;
            cue = SharedCall(person.Id, mood, lastCalls[key]);
        }
        else
        {
            cue = FormattableString.Invariant($"voice_{scenario}_{calls.Count + 1:00}");
            bool isSung = said.Text.StartsWith("Mm", StringComparison.Ordinal) || said.Cues.Any(static it => it.Gesture?.Name.EndsWith("sing", StringComparison.Ordinal) == true);
            calls.Add(new ScriptCall(cue, person, said.Text, face, isSung));
        }

        return [new() { Character2dId = said.IsByAll ? ScenarioSnippetTalkCharacter.RESERVED_CHARACTER_ID_ALL : speakers.Length > 0 ? person.Id : 0, VoiceId = cue }];
    }
}
