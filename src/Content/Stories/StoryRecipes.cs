using System.Text;
using Kt;
using Velmo.Engine;

namespace Velmo.Content.Stories;

/// <summary>Makes scenes of the pages, each in the bundle where the game looks for it.</summary>
internal static class StoryRecipes
{
    /// <summary>The first evening, which everybody sees before anything else, has scenes of its own there: "op_00" and so on.</summary>
    private const string FirstEvening = "first_evening", Opening = "op_";

    private static readonly Lazy<string> Words = new(static () => Json.Write(StoryWords.All));

    /// <summary>The first evening as everybody sees it before anything else.</summary>
    public static IEnumerable<(string Scenario, DirectedScene Scene)> Openings =>
        StoryBook.Episodes.Where(static it => it.Series == FirstEvening).Select(static it => (OpeningOf(it), it.Direct(OpeningOf(it), asksName: true)));

    public static IEnumerable<Recipe> All() => StoryBook.Episodes.Select(static episode => new Recipe
    {
        Name = $"story {episode.Scenario}",
        Effort = 0.1,
        Make = output => Make(episode, output),
    });

    /// <summary>What is built into the game: the first evening, and the words by which it reads pages itself.</summary>
    public static void WriteBuiltIn(string resources)
    {
        Write("words", Encoding.UTF8.GetBytes(Words.Value));
        foreach (StoryEpisode episode in StoryBook.Episodes.Where(static it => it.Series == FirstEvening)) Write($"ScenarioData/{episode.Scenario}", Written(episode.Scene));

        void Write(string name, byte[] data)
        {
            string path = Path.Join(resources, "Scenario", $"{name}.json");
            FileUtility.CreateBaseDirectory(path);
            FileUtility.WriteAllBytes(path, data);
        }
    }

    private static void Make(StoryEpisode episode, Output output)
    {
        output.Add(episode.Bundle, $"{episode.Scenario}.json", Written(episode.Scene));
        if (episode.Series != FirstEvening) return;
        string opening = OpeningOf(episode);
        output.Add(AssetBundleNames.TUTORIALSTORY_BUNDLE_NAME, $"{opening}.json", Written(episode.Direct(opening, asksName: true)));
    }

    private static string OpeningOf(StoryEpisode episode) => FormattableString.Invariant($"{Opening}{episode.Number - 1:00}");

    private static byte[] Written(DirectedScene scene) => Encoding.UTF8.GetBytes(Json.Write(scene.Data));
}
