namespace Velmo.Content.Areas.Scenes;

/// <summary>What players can buy and people then use, by the names of its bundles.</summary>
internal static class SceneThings
{
    private static readonly Lazy<Dictionary<string, MasterAreaItem>> All = new(static () => TableReader
        .ReadTolerantly<MasterAreaItem>(EmbeddedText.Read("tables/areaItems.txt")).ToDictionary(static item => item.assetbundleName!));

    public static MasterAreaItem Of(string thing) => All.Value.GetValueOrDefault(thing) ?? throw new InvalidDataException($"areaItems.txt has no \"{thing}\"");
}
