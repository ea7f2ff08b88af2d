/*
 * Builds the recipes that turn the calls in scripts into cue sheets, one voice bundle to a recipe.
 * Nothing is synthesized until a recipe's Make runs: it fills a fresh sheet through the callback
 * it was given and hands the bytes to the output. Calls of a script go through SoundOf, which
 * either sings them or picks a variant by counting the person's calls in that mood. The counts
 * live in a dictionary that the caller owns, so the order of calls decides how they sound.
 */
using Velmo.Content.Areas.Scenes;
using Velmo.Content.Drawing;
using Velmo.Content.Living;
using Velmo.Content.Music;
using Velmo.Engine;

namespace Velmo.Content.Stories;

/// <summary>The calls of all stories: those of the guests once for all, everybody else's with their episode.</summary>
internal static class StoryVoices
{
    /// <summary>All special stories share one pack.</summary>
    private const string SpecialPack = "voice_pack00000";

    /// <summary>
    /// Episodes are grouped by bundle first, because two recipes for the same bundle would both add
    /// it. The first episode's song serves the whole pack, so episodes that share a pack must share
    /// a song or have none.
    /// </summary>
    public static IEnumerable<Recipe> All() =>
    [
        .. TraitsReader.All.Values.Where(static person => person.Unit == UnitNames.Vokari).Select(OfGuest),
        .. from episode in StoryBook.Episodes
           group episode by BundleOf(episode) into pack
           select Pack(pack.Key, [.. pack.SelectMany(static episode => episode.Scene.Calls)], SongUnder(pack.First())),
        .. from scene in SceneBook.All
           where scene.Scenario.Length > 0
           select Pack(AssetBundleNames.GetActionSetScenarioVoiceName(scene.Scenario), scene.Talk!.Calls, null),
        .. StoryRecipes.Openings.Select(static opening => Pack(AssetBundleNames.GetTutorialStoryVoiceBundleName(opening.Scenario), opening.Scene.Calls, null)),
    ];

    /// <summary>Each episode's calls one after the other, for whoever wants to hear them, and a text that says who calls when.</summary>
    public static IEnumerable<Exhibit> Sounds() => StoryBook.Episodes.Select(static episode => new Exhibit($"stories/calls/{episode.Scenario}", path =>
    {
        var all = new List<float>();
        var lines = new List<string>();
        // Counted anew for each episode, while a pack counts on through all its episodes. A call
        // from a shared pack can therefore get another variant here.
        var numbers = new Dictionary<(int, string), int>();
        foreach (ScriptCall call in episode.Scene.Calls)
        {
            float[] sound = SoundOf(call, SongUnder(episode), numbers).Samples;
            // Must come before the samples are appended, since the length so far is the start
            // time. After a first call of one second the next starts at 1.25, because of the
            // quarter second of silence between them.
            lines.Add(FormattableString.Invariant($"{(double)all.Count / StereoSound.Rate:0.00} {(double)sound.Length / StereoSound.Rate:0.00} {Director.MoodOf(call.Text, call.Face)} {call.Person.Name}: {call.Text}"));
            all.AddRange([.. sound, .. new float[StereoSound.Rate / 4]]);
        }

        File.WriteAllLines($"{path}.txt", lines);
        SoundFile.Write($"{path}.wav", GameSound.Mono([.. all]));
    }));

    /// <summary>Their calls are the same in every story, in each mood a few.</summary>
    private static Recipe OfGuest(Traits person)
    {
        string name = $"{CharacterTables.ModelOf(person.Id)}_{person.Unit}", nature = PersonPage.Singers[person.Id].Line("nature").Text;
        return Of($"calls of {name}", AssetBundleNames.GetScenarioPartVoiceBundleName(name), sheet =>
        {
            // Numbers start at 1 and go both into the sound and into the cue name, so the two must
            // stay in step.
            foreach (string mood in Director.CallMoods)
                for (int i = 1; i <= Director.CallsOfMood; i++) sheet.Add(Utterance.Make(person.Id, nature, mood, i).ToCue(Director.SharedCall(person.Id, mood, i)));
        });
    }

    /// <param name="song">What people sing there.</param>
    private static Recipe Pack(string bundle, IReadOnlyList<ScriptCall> calls, SongPage? song) => Of(
        $"calls of {bundle[(bundle.LastIndexOf('/') + 1)..]}", bundle,
        sheet =>
        {
            var numbers = new Dictionary<(int, string), int>();
            foreach (ScriptCall call in calls) sheet.Add(SoundOf(call, song, numbers).ToCue(call.Cue));
        });

    private static GameSound SoundOf(ScriptCall call, SongPage? song, Dictionary<(int, string), int> numbers)
    {
        // A sung call leaves the counts alone. Without a song it is spoken like the others.
        if (call.IsSung && song is not null) return Utterance.Sing(call.Person.Id, call.Text, song);
        string mood = Director.MoodOf(call.Text, call.Face);
        (int, string) key = (call.Person.Id, mood);
        // A new key counts from 0, so the first call is number 1. With three patterns for "ask",
        // calls 1, 2 and 3 take the patterns at index 1, 2 and 0.
        numbers[key] = numbers.GetValueOrDefault(key) + 1;
        return Utterance.Make(call.Person.Id, call.Text, mood, numbers[key]);
    }

    private static Recipe Of(string name, string bundle, Action<CueSheetWriter> fill) => new()
    {
        Name = name, Effort = 0.3,
        Make = output =>
        {
            var sheet = new CueSheetWriter();
            fill(sheet);
            output.Add(bundle, $"{bundle[(bundle.LastIndexOf('/') + 1)..]}.cues", sheet.ToArray());
        },
    };

    /// <summary>
    /// The unit must match a song's unit exactly, or First throws.
    /// </summary>
    private static SongPage? SongUnder(StoryEpisode episode) => episode.Unit.Length > 0 ? StoryMusicRecipes.SongOf(episode.Unit) : null;

    private static string BundleOf(StoryEpisode episode) => episode.Kind switch
    {
        StoryKind.Units => AssetBundleNames.GetUnitStoryVoiceBundleName(episode.Scenario),
        StoryKind.Special => AssetBundleNames.GetUnitStoryVoiceBundleName(SpecialPack),
        StoryKind.Cards => AssetBundleNames.GetCardStoryVoiceBundleName(episode.Scenario),
        _ => AssetBundleNames.GetProfileStoryVoiceBundleName(episode.Scenario),
    };
}
