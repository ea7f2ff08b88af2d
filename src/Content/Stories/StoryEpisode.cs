using System.Globalization;

namespace Velmo.Content.Stories;

/// <summary>A page as an episode of the game: where it belongs, who takes part, and the scene that it becomes.</summary>
internal sealed class StoryEpisode
{
    private readonly string[] name;
    private readonly Lazy<DirectedScene> scene;

    /// <param name="scenario">"mastnine_01_02", "first_evening_01", "card_013_01" or "self_004".</param>
    public StoryEpisode(StoryKind kind, string scenario, string text)
    {
        (Kind, Scenario, Text, name) = (kind, scenario, text, scenario.Split('_'));
        Page = ScriptReader.Read(text, StoryWords.All);
        scene = new Lazy<DirectedScene>(() => Direct(scenario, asksName: false));
    }

    public StoryKind Kind { get; }

    public string Scenario { get; }

    public string Text { get; }

    public ScriptPage Page { get; }

    public string File => $"Stories/{Kind}/{Scenario}.txt";

    public string Title => Page.Title;

    /// <summary>"mastnine_01", "first_evening", "card_013" or "self": what all episodes beside it have in common.</summary>
    public string Series => string.Join('_', name[..^1]);

    /// <summary>Within its series; for singers their number.</summary>
    public int Number => NumberAt(^1);

    /// <summary>Only of a group's story, as its chapter.</summary>
    public string Unit => Kind == StoryKind.Units ? name[0] : "";

    public int Chapter => Kind == StoryKind.Units ? NumberAt(^2) : 0;

    /// <summary>Only of a side story.</summary>
    public int Card => Kind == StoryKind.Cards ? NumberAt(^2) : 0;

    /// <summary>Numbers of the 2D characters, in the order in which they appear.</summary>
    public IReadOnlyList<int> People => [.. Scene.People];

    public DirectedScene Scene => scene.Value;

    public string Bundle => Kind switch
    {
        StoryKind.Units => AssetBundleNames.GetUnitStoryScenarioBundleName(Series),
        StoryKind.Special => AssetBundleNames.GetSpecialStoryScenarioBundleName(Series),
        StoryKind.Cards => AssetBundleNames.GetCardStoryScenarioBundleName(Series),
        _ => AssetBundleNames.GetProfileStoryScenarioBundleName(),
    };

    /// <summary>The same page again under another name.</summary>
    public DirectedScene Direct(string scenario, bool asksName) => Director.Direct(scenario, Page, StoryWords.All, asksName);

    private int NumberAt(Index index) => int.TryParse(name.ElementAtOrDefault(index), CultureInfo.InvariantCulture, out int number) ? number : 0;
}
