using System.Text.Json;

namespace Velmo.Engine;

/// <summary>A small picture that every font can write among its letters: <c>$"{Icon.Parse("heart")} 940"</c>.</summary>
public readonly record struct Icon
{
    private static readonly Lazy<Dictionary<string, Icon>> ByName = new(Load);

    private readonly string? character;

    private Icon(string character) => this.character = character;

    public static IReadOnlyCollection<string> Names => ByName.Value.Keys;

    /// <exception cref="FormatException">There is no icon of this name.</exception>
    public static Icon Parse(string name) =>
        ByName.Value.TryGetValue(name, out Icon icon) ? icon : throw new FormatException($"There is no icon \"{name}\"");

    /// <summary>The text that shows the icon.</summary>
    public override string ToString() => character ?? "";

    private static Dictionary<string, Icon> Load()
    {
        using Stream data = typeof(Icon).Assembly.GetManifestResourceStream("lucide-codepoints.json")!;
        using JsonDocument table = JsonDocument.Parse(data);
        return table.RootElement.EnumerateObject().ToDictionary(icon => icon.Name, icon => new Icon(char.ConvertFromUtf32(icon.Value.GetInt32())));
    }
}
