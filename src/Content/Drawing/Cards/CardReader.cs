/*
 * Turns text pages into cards, read once on first use and kept in order of id. Each page is split
 * into blocks of lines, one block a card; a block is then read by key, and an error in it is
 * passed on with the card's name in front. Lookups by id and the choice of the rarest card both
 * draw on that one list.
 */
namespace Velmo.Content.Drawing;

/// <summary>Reads the cards from their pages.</summary>
internal static class CardReader
{
    /// <summary>
    /// Lazy keeps a failure too: one bad page makes this and every later access throw.
    /// </summary>
    private static readonly Lazy<IReadOnlyList<Card>> Cards = new(() => [.. EmbeddedText.Pages("cards/").SelectMany(page => Read(page.Text)).OrderBy(card => card.Id)]);

    public static IReadOnlyList<Card> All => Cards.Value;

    /// <summary>The rarest card of each singer.</summary>
    public static Book<int, Card> Best { get; } = new(static () => All.GroupBy(static card => card.Person.Id, static (person, cards) => KeyValuePair.Create(person, cards.MaxBy(static card => card.Rarity)!)));

    public static Card Of(int id) => All.FirstOrDefault(card => card.Id == id) ?? throw new InvalidDataException($"There is no card {id}.");

    /// <summary>A page holds any number of cards; each begins with the line "card".</summary>
    public static IEnumerable<Card> Read(string text)
    {
        var lines = new List<PageLine>();
        foreach (string line in TraitsReader.Lines(text))
        {
            // The count keeps the first "card" line from closing an empty block.
            if (line.StartsWith("card ", StringComparison.Ordinal) && lines.Count > 0)
            {
                yield return ReadNamed(lines);
                // The list is reused for the next card, so no card may hold on to it or to a lazy
                // query over it; CardScene.Read copies the friends out at once.
                lines.Clear();
            }
            lines.Add(new PageLine(line, default));
        }
        // No further "card" line closes the last block.
        if (lines.Count > 0) yield return ReadNamed(lines);
    }

    private static Card ReadNamed(List<PageLine> lines)
    {
        try
        {
            return Read(lines);
        }
        catch (InvalidDataException error)
        {
            // Only InvalidDataException gets the card's name; other exceptions pass unchanged.
            throw new InvalidDataException($"card {lines[0].First}: {error.Message}", error);
        }
    }

    private static Card Read(List<PageLine> lines)
    {
        PageLine card = Line("card");
        int id = (int)card.Numbers(1)[0];
        // Without "who", the card's id doubles as the person's: card 7 shows person 7.
        Traits person = TraitsReader.Of((int)card.Number("who", id));
        int rarity = (int)card.Number("rarity", 1);
        if (rarity is < 1 or > 4) throw new InvalidDataException($"There is no rarity {rarity}.");
        var read = new Card
        {
            Id = id,
            Person = person,
            Rarity = rarity,
            Attribute = card.OneOf("attribute", Card.Attributes),
            Title = Line("title").Text,
            Phrase = Line("phrase").Text,
            SkillName = Line("skill").Text,
            Costume = lines.Find(static line => line.Key == "costume")?.Text,
            Visits = lines.Find(static line => line.Key == "visits")?.OneOf(UnitNames.All) ?? UnitNames.None,
            Before = Scene("before"),
            After = Scene("after"),
        };
        // Comes last, when all values, friends included, have been read from the lines.
        foreach (PageLine line in lines) line.Finish();
        return read;

        // The seed differs by state, as in "card 7 before" and "card 7 after"; friends keep the
        // order of their lines.
        CardScene Scene(string state) =>
            CardScene.Read(Line(state), person, $"card {id} {state}", lines.Where(line => line.Key == $"{state}-with"));

        // Of lines with the same key, the first counts.
        PageLine Line(string key) => lines.FirstOrDefault(line => line.Key == key) ?? throw new InvalidDataException($"It lacks \"{key}\".");
    }
}
