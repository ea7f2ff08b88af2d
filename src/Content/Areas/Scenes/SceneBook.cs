/*
 * Finds the page of scenes for an area and turns it into checked scenes. Of looks for the page and
 * gives none if it is absent; Read splits the text by its headings, builds the scenes and runs
 * SceneCheck over them together. One faulty scene fails the whole page.
 */
namespace Velmo.Content.Areas.Scenes;

/// <summary>All scenes of the town, a page for each area: "Scenes/area05.txt".</summary>
internal static class SceneBook
{
    private static readonly Lazy<MasterArea[]> Areas = new(static () => TableReader.ReadTolerantly<MasterArea>(EmbeddedText.Read("tables/areas.txt")));

    /// <summary>
    /// Only the table of areas is kept; each run through this reads and checks the pages again.
    /// </summary>
    public static IEnumerable<TownScene> All => Areas.Value.SelectMany(Of);

    public static IEnumerable<MasterArea> AreasWithScenes => Areas.Value.Where(static area => EmbeddedText.Exists(PageOf(area)));

    public static string PageOf(MasterArea area) => $"scenes/{area.assetbundleName}.txt";

    /// <exception cref="InvalidDataException">Names the first scene that cannot take place.</exception>
    public static TownScene[] Of(MasterArea area) => EmbeddedText.Exists(PageOf(area)) ? Read(area, AreaGround.Of(area.assetbundleName!), EmbeddedText.Read(PageOf(area))) : [];

    /// <inheritdoc cref="Of"/>
    public static TownScene[] Read(MasterArea area, AreaGround ground, string page)
    {
        List<(string Head, List<(int Number, string Text)> Lines)> parts = [];
        foreach ((int number, string line) in ScriptReader.LinesOf(page))
        {
            // A heading opens a new part, and the lines after it belong to that part until the
            // next heading.
            if (line.StartsWith("scene ", StringComparison.Ordinal)) parts.Add((line, []));
            else if (parts.Count > 0) parts[^1].Lines.Add((number, line));
            else throw new InvalidDataException($"{area.assetbundleName}: \"{line}\" belongs to no scene, which begins with \"scene 12 Its title\".");
        }

        TownScene[] scenes = [.. parts.Select(part => new TownScene(area, ground, part.Head, part.Lines))];
        // Needs all scenes of the area at once, because it also compares them with each other.
        SceneCheck.Run(scenes, ground);
        return scenes;
    }
}
