using System.Globalization;

namespace Velmo.Content.Drawing;

/// <summary>All that is written about somebody. Each part of this program reads the lines that it knows.</summary>
internal sealed class PersonPage
{
    private readonly PageLine[] lines;

    public PersonPage(string text)
    {
        string[] texts = TraitsReader.Lines(text);
        string? colour = texts.FirstOrDefault(static line => line.StartsWith("colour ", StringComparison.Ordinal));
        Colour = colour is null ? Tint.Of("#ffffff") : new PageLine(colour, default).Main;
        lines = [.. texts.Select(line => new PageLine(line, Colour))];
        Id = int.Parse(Line("id").Text, CultureInfo.InvariantCulture);
    }

    /// <summary>The singers.</summary>
    public static Book<int, PersonPage> Singers { get; } = new(static () => ReadAll("people/"));

    /// <summary>Who walks by and who keeps the shops.</summary>
    public static Book<int, PersonPage> Townspeople { get; } = new(static () => ReadAll("crowd/"));

    /// <summary>Whom one doesn't know.</summary>
    public static PersonPage Somebody => new(EmbeddedText.Read("small/somebody.txt"));

    public static IEnumerable<PersonPage> Everybody => [.. Singers.Values, .. Townspeople.Values, Somebody];

    public int Id { get; }

    /// <summary>The character colour, which lines call "voice".</summary>
    public Tint Colour { get; }

    public IReadOnlyList<PageLine> Lines => lines;

    public PageLine Line(string key) => Find(key) ?? throw new InvalidDataException($"The page of {Id} lacks \"{key}\".");

    public PageLine? Find(string key) => Array.Find(lines, line => line.Key == key);

    public override string ToString() => string.Join('\n', lines);

    private static IEnumerable<KeyValuePair<int, PersonPage>> ReadAll(string folder) =>
        EmbeddedText.Pages(folder).Select(static page => new PersonPage(page.Text)).OrderBy(static page => page.Id).Select(static page => KeyValuePair.Create(page.Id, page));
}
