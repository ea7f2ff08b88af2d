/*
 * Turns the text pages under "wardrobe/" into costume pages, once, at the first use of All.
 * ReadNamed puts the page's name before whatever Read complains of. Read splits a text into keyed
 * lines, fills the page from the keys it knows, takes the remaining lines as pieces of clothing
 * and hands the result to CostumeRules. Wearers and designers are looked up among the people of
 * TraitsReader.
 */
using System.Globalization;
using Velmo.Content.Drawing;

namespace Velmo.Content.Costumes;

/// <summary>Reads the costumes from their pages, and says what is wrong with one in words that its author knows.</summary>
internal static class CostumeReader
{
    private const string Everybody = "everybody";

    /// <summary>
    /// The Lazy keeps an exception as well as a value: one bad page makes each later use of All
    /// fail in the same way.
    /// </summary>
    private static readonly Lazy<IReadOnlyList<CostumePage>> Pages = new(static () => [.. EmbeddedText.Pages("wardrobe/").Select(static page => ReadNamed(page.Name, page.Text)).OrderBy(static page => page.Id)]);

    public static IReadOnlyList<CostumePage> All => Pages.Value;

    public static CostumePage Of(string name) =>
        All.FirstOrDefault(page => page.Name == name) ?? throw new InvalidDataException($"There is no costume \"{name}\", but {string.Join(", ", All.Select(static page => page.Name))}.");

    private static CostumePage ReadNamed(string name, string text)
    {
        try
        {
            return Read(text);
        }
        catch (Exception error) when (error is InvalidDataException or FormatException)
        {
            throw new InvalidDataException($"costume {name}.txt: {error.Message}", error);
        }
    }

    public static CostumePage Read(string text)
    {
        PageLine[] lines = [.. TraitsReader.Lines(text).Where(static line => line[0] != '#').Select(static line => new PageLine(line, default))];
        string[] head = Line("costume")!.Text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        int wearers = Array.IndexOf(head, "for");
        // "for" has to come after the number and at least one word of the name; IndexOf gives -1
        // where it is missing. The id stays below 100 because CostumePage adds 100 for bodies with
        // skirts, so 7 becomes 107 and meets no other costume.
        if (wearers < 2 || !int.TryParse(head[0], NumberStyles.None, CultureInfo.InvariantCulture, out int id) || id is 0 or > 99)
            throw new InvalidDataException("it begins like \"costume 7 Rain Coat for everybody\", with a number up to 99");
        // In "7 Rain Coat for everybody" the "for" has index 3: words 1 and 2 are the name, the
        // rest names wearers up to "rarity" or "free". A line whose key is not in header counts as
        // a piece, so a new key belongs there too.
        string[] after = head[(wearers + 1)..], header = ["price", "rank", "until", "designer", "colours", "costume"];
        // Wearers named twice, as by unit and by first name, count once. They are sorted, and the
        // recipes and thumbnails use the first as their model.
        var page = new CostumePage
        {
            Id = id,
            Name = string.Join(' ', head[1..wearers]),
            Wearers = [.. after.TakeWhile(static word => word is not ("rarity" or "free")).SelectMany(WhoIs).Distinct().Order()],
            Rarity = Line("costume")!.Word("rarity") is { } rarity ? Line("costume")!.OneOf("rarity", [MasterCostume3D.RARITY_NORMAL, MasterCostume3D.RARITY_RARE]) : MasterCostume3D.RARITY_NORMAL,
            IsFree = after.Contains("free"),
            Colours = [.. Line("colours")!.Text.Split('|', StringSplitOptions.TrimEntries).Select(ReadColour)],
            Designer = Line("designer", isNeeded: false) is { } designer ? WhoIs(designer.Text).First() : 0,
            Price = Line("price", isNeeded: false) is { } price ? Amount.ParseAll(price.Text) : [],
            Rank = Line("rank", isNeeded: false) is { } rank ? (int)rank.Numbers(1)[0] : 0,
            Until = Line("until", isNeeded: false) is { } until ? (long)Cell.Read(until.Text, typeof(long))! : null,
            Pieces = [.. lines.Where(line => !header.Contains(line.Key)).Select(static line => $"{line.Key} {line.Text}".Replace("colour", "voice", StringComparison.Ordinal))],
            Text = text,
        };
        CostumeRules.Check(page);
        return page;

        PageLine? Line(string key, bool isNeeded = true) =>
            lines.FirstOrDefault(line => line.Key == key) ?? (isNeeded ? throw new InvalidDataException($"it lacks \"{key}\"") : null);
    }

    /// <summary>Everybody, a unit, or one person by number or first name.</summary>
    private static IEnumerable<int> WhoIs(string word)
    {
        IEnumerable<Traits> people = TraitsReader.All.Values;
        int[] found =
        [
            .. people.Where(person => word == Everybody || word == person.Unit || word == person.FirstName || word == person.Id.ToString(CultureInfo.InvariantCulture))
                .Select(static person => person.Id),
        ];
        return found.Length > 0 ? found : throw new InvalidDataException($"nobody is called \"{word}\": write {Everybody}, a unit, or the first names of people");
    }

    /// <summary>
    /// Cuts at the last space, so "Deep Sea #33bbee" gives the name "Deep Sea"; PageLine then reads
    /// the value as it does in any other line.
    /// </summary>
    private static CostumeColour ReadColour(string text) => text.LastIndexOf(' ') is var end and > 0
        ? new(text[..end].Trim(), new PageLine($"colour {text[(end + 1)..]}", default).Main)
        : throw new InvalidDataException($"\"{text}\": a colour has a name and a value, as \"Sea #33bbee\"");
}
