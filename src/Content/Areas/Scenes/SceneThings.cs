namespace Velmo.Content.Areas.Scenes;

/// <summary>What players can buy and people then use, by the names of its bundles.</summary>
internal static class SceneThings
{
    private static readonly Lazy<Dictionary<string, int>> Ids = new(static () => TableReader
        .ReadTolerantly<MasterAreaItem>(EmbeddedText.Read("tables/areaItems.txt")).ToDictionary(static item => item.assetbundleName!, static item => item.id));

    public static int IdOf(string thing) => Ids.Value.TryGetValue(thing, out int id) ? id : throw new InvalidDataException($"areaItems.txt has no \"{thing}\"");
}
