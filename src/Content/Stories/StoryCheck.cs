/*
 * Compares finished story scenes with the game's tables and with the bundles on the shelf, and
 * collects what does not fit in the fault list instead of stopping at the first problem. Run goes
 * through the episodes, then through the town scenes that have a talk. Both share the bundle
 * check, but only episodes need a table that opens them, and only town talks need clothes.
 */
using Velmo.Content.Areas.Scenes;

namespace Velmo.Content.Stories;

/// <summary>Looks for whatever keeps an episode from being played: faults on its page, things that nobody has made, a door that never opens.</summary>
internal sealed class StoryCheck(MaserDataAll tables, Shelf shelf, Faults faults)
{
    public void Run()
    {
        // Gathered once, since each episode is looked up in it. Rows without a scenario put a null
        // into the set, which matches no episode.
        HashSet<string?> open = [.. Scenarios()];
        foreach (StoryEpisode episode in StoryBook.Episodes)
        {
            foreach (ScriptFault fault in episode.Scene.Faults) faults.Add(FormattableString.Invariant($"{episode.File}:{fault.Line}"), fault.Text);
            if (!open.Contains(episode.Scenario)) faults.Add(episode.File, "nothing opens this episode: no table has its name");
            CheckBundles(episode.File, episode.Scene.Data);
        }

        foreach (TownScene scene in SceneBook.All)
        {
            if (scene.Talk is not { } talk) continue;
            string place = $"Areas/Scenes/{scene.AreaName}.txt, \"{scene.Title}\"";
            CheckClothes(place, talk.People);
            CheckBundles(place, talk.Data);
        }
    }

    /// <summary>
    /// Four tables can open an episode, and all must be filled before Run: a missing list throws
    /// here and is not reported as a fault.
    /// </summary>
    private IEnumerable<string?> Scenarios() =>
    [
        .. tables.unitStories!.SelectMany(static story => story.chapters!).SelectMany(static chapter => chapter.episodes!).Select(static row => row.scenarioId),
        .. tables.specialStories!.SelectMany(static story => story.episodes!).Select(static row => row.scenarioId),
        .. tables.cardEpisodes!.Select(static row => row.scenarioId),
        .. tables.characterProfiles!.Select(static row => row.scenarioId),
    ];

    /// <summary>In the town people talk in what they wear there. Whoever has nothing would come as the first character.</summary>
    private void CheckClothes(string place, IEnumerable<int> people)
    {
        foreach (int person in people.Where(person => !tables.costume2ds!.Any(row => row.character2dId == person)))
            faults.Add(place, $"{StoryWords.All.People.First(it => it.Id == person).Name} talks, but has no row in costume2ds");
    }

    private void CheckBundles(string place, ScenarioSceneData scene)
    {
        // Empty music names mean that no music is named, so they are dropped before they become
        // bundle names.
        string[] bundles =
        [
            .. scene.AppearCharacters.Select(static person => AssetBundleNames.GetLive2DModelName(person.CostumeType)),
            .. scene.SoundData.Select(static sound => sound.Bgm).Append(scene.FirstBgm).Where(static music => music.Length > 0).Select(AssetBundleNames.GetScenarioBgmName),
            .. scene.NeedBundleNames,
        ];
        // Distinct keeps a bundle that a scene uses several times to one fault per place.
        foreach (string bundle in bundles.Distinct().Where(bundle => !shelf.Has(bundle))) faults.Add(place, $"there is no bundle \"{bundle}\"");
    }
}
