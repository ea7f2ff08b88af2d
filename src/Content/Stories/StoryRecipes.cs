using System.Text;
using Velmo.Engine;

namespace Velmo.Content.Stories;

/// <summary>Makes scenes of the pages, each in the bundle where the game looks for it.</summary>
internal static class StoryRecipes
{
    /// <summary>The first evening, which everybody sees before anything else, has scenes of its own there: "op_00" and so on.</summary>
    private const string FirstEvening = "first_evening", Opening = "op_";

    private static readonly string[] Code = ["Content/Stories/", "Model/Stories/", "Model/Assets/AssetBundleNames"];

    private static readonly Lazy<string> Words = new(static () => Json.Write(StoryWords.All));

    public static IEnumerable<Recipe> All() =>
    [
        .. StoryBook.Episodes.Select(static episode => new Recipe
        {
            Name = $"story {episode.Scenario}",
            Code = Code,
            Texts = [episode.Text, Words.Value],
            Effort = 0.1,
            Make = output => Make(episode, output),
        }),
        new Recipe
        {
            Name = "words of stories",
            Code = Code,
            Texts = [Words.Value],
            Effort = 0.1,
            Make = static output => output.Ship("Scenario/words.json", Encoding.UTF8.GetBytes(Words.Value)),
        },
    ];

    private static void Make(StoryEpisode episode, Output output)
    {
        output.Add(episode.Bundle, $"{episode.Scenario}.json", Written(episode.Scene));
        if (episode.Series != FirstEvening) return;
        string opening = FormattableString.Invariant($"{Opening}{episode.Number - 1:00}");
        output.Add(AssetBundleNames.TUTORIALSTORY_BUNDLE_NAME, $"{opening}.json", Written(episode.Direct(opening, asksName: true)));
        output.Ship($"Scenario/ScenarioData/{episode.Scenario}.json", Written(episode.Scene));
    }

    private static byte[] Written(DirectedScene scene) => Encoding.UTF8.GetBytes(Json.Write(scene.Data));
}
