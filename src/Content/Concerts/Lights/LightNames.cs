using Velmo.Engine;

namespace Velmo.Content.Concerts;

/// <summary>The colours that pages name. They are those of lamps: a grey or brown one does not exist.</summary>
internal static class LightNames
{
    public static IReadOnlyDictionary<string, Color> Colors { get; } = new Dictionary<string, Color>
    {
        ["white"] = Color.Parse("#FFF4E6"),
        ["red"] = Color.Parse("#FF3B4E"),
        ["orange"] = Color.Parse("#FF8A2B"),
        ["gold"] = Color.Parse("#FFC23D"),
        ["yellow"] = Color.Parse("#FFE85A"),
        ["green"] = Color.Parse("#4FE07A"),
        ["mint"] = Color.Parse("#4FEBD0"),
        ["sky"] = Color.Parse("#5CC8FF"),
        ["blue"] = Color.Parse("#3C6BFF"),
        ["violet"] = Color.Parse("#9A5CFF"),
        ["pink"] = Color.Parse("#FF62B8"),
    };
}
