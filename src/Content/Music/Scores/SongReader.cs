/*
 * Turns the text of a song page into a SongPage, or fails with an InvalidDataException that names
 * the song. ReadAll, ReadLoops and the public Read all go through the constructor, which only
 * sorts lines into music and show values, and then through ToPage, which parses the music values.
 * Value is the one gate to those: it notes each word asked for, supplies defaults and adds song
 * and word to parse errors. ToPage ends by rejecting music words that nobody asked for, so a new
 * word must be read through Value before that check.
 */
using System.Globalization;
using Velmo.Content.Concerts;

namespace Velmo.Content.Music;

/// <summary>Reads the page of a song: lines of a word and its value, "#" begins a remark.</summary>
public sealed class SongReader
{
    private const string Songs = "songs/";
    private const string Loops = "loops/";

    private readonly string name;
    /// <summary>
    /// Only the music lines, trimmed and without remarks or blank lines, so editing a show line or
    /// a remark leaves this text the same.
    /// </summary>
    private readonly string text;
    private readonly Dictionary<string, string> values = new(StringComparer.Ordinal), show = new(StringComparer.Ordinal);
    /// <summary>
    /// Words that Value was asked for, whether or not the page has them. ToPage compares them with
    /// the keys of values to find misspelt ones.
    /// </summary>
    private readonly HashSet<string> read = [];

    /// <summary>
    /// Splits without parsing: a missing colon fails here, a bad number or chord only in ToPage.
    /// </summary>
    private SongReader(string name, string text)
    {
        this.name = name;
        var music = new List<string>();
        foreach (string line in text.Split('\n'))
        {
            // Trimming also removes the carriage return that Windows line ends leave after the
            // split.
            string trimmed = line.Trim();
            if (trimmed.Length == 0 || trimmed[0] == '#') continue;
            // The first word alone decides, up to a space or colon, so a music word must not begin
            // with one of the show words.
            bool isShow = ShowWords.All.Contains(trimmed.Split(' ', ':')[0]);
            if (!isShow) music.Add(trimmed);
            int colon = trimmed.IndexOf(':');
            if (colon < 0) throw new InvalidDataException($"{name}: no colon in \"{trimmed}\"");
            string word = trimmed[..colon].TrimEnd();
            string value = trimmed[(colon + 1)..].Trim();
            // A repeated word is joined, not replaced: "chords verse: C G" followed by "chords
            // verse: A D" gives "C G A D". A second "tempo" line therefore gives two numbers in
            // one text, which Number refuses.
            Dictionary<string, string> lines = isShow ? show : values;
            // A long value goes on in another line with the same word.
            lines[word] = lines.TryGetValue(word, out string? before) ? $"{before} {value}" : value;
        }

        this.text = string.Join('\n', music);
    }

    /// <summary>All songs of the game, by id.</summary>
    public static IReadOnlyList<SongPage> ReadAll()
    {
        SongPage[] pages = [.. EmbeddedText.Pages(Songs).Select(Read).OrderBy(page => page.Id)];
        // Sorting by id has put equal ids side by side, so comparing neighbours finds every
        // duplicate. The last page has the highest id, which makes the one after it free.
        foreach ((SongPage first, SongPage second) in pages.Zip(pages.Skip(1)))
        {
            if (first.Id == second.Id)
                throw new InvalidDataException($"{first.Name} and {second.Name} both have the id {first.Id}; {pages[^1].Id + 1} is free");
        }

        return pages;
    }

    /// <summary>Music for menus and places: it has no singers and no end.</summary>
    public static IReadOnlyList<SongPage> ReadLoops() => [.. EmbeddedText.Pages(Loops).Select(Read)];

    private static SongPage Read((string Name, string Text) page) => Read(page.Name, page.Text);

    /// <exception cref="InvalidDataException">Names the song and what is wrong with which word.</exception>
    public static SongPage Read(string name, string text) => new SongReader(name, text).ToPage();

    private SongPage ToPage()
    {
        // It becomes a part of addresses and of file names on players' machines.
        if (!name.All(static letter => char.IsAsciiLetterOrDigit(letter) || letter == '_'))
            throw new InvalidDataException($"{name}: the name of a page may hold nothing but letters from a to z, digits and \"_\"");

        Key key = Value("key", Key.Parse);
        // The tempo for sections of the form up to the first one with its own "@".
        double tempo = Value("tempo", Number);
        // Read before the page is built because its count becomes FreeVocals, while the sold
        // vocals follow it in the same list. Without the word the list is empty.
        IReadOnlyList<IReadOnlyList<int>> free = Value("singers", ParseVocals, "");
        var page = new SongPage
        {
            Name = name,
            Text = text,
            Show = show,
            Id = Value("id", int.Parse, "0"),
            Title = Value("title", text => text),
            PublishedAt = Value("date", static text => (long)Cell.Read(text, typeof(long)), "0"),
            Unit = Value("unit", ParseUnit, nameof(UnitType.any)),
            Vocals = [.. free, .. Value("sold", ParseVocals, "")],
            FreeVocals = free.Count,
            Price = Value("price", int.Parse, "0"),
            Style = Value("style", Styles.Find),
            Key = key,
            Seed = Value("seed", int.Parse),
            LeadIn = Value("lead-in", Number, "0"),
            Form = Value("form", text => ParseForm(text, tempo)),
            Hush = Value("hush", int.Parse, "0"),
            Chords = BySection("chords", ParseChords),
            Hook = ReadTune("hook", key),
            Answer = ReadTune("answer", key),
            Close = ReadTune("close", key),
            Lift = values.ContainsKey("lift") ? ReadTune("lift", key) : null,
            Tunes = BySection<IReadOnlyList<TuneNote>>("tune", text => TuneNote.ParseTune(text, key)),
            Rhythms = BySection("rhythm", ParseRhythm),
            Words = BySection("words", ParseWords),
        };
        // Must stay behind the last Value call, or words not yet asked for would count as strange.
        // It also catches words without a use on this page, such as "words hook" where there is no
        // "singers" line.
        return values.Keys.FirstOrDefault(word => !read.Contains(word)) is { } strange ? throw new InvalidDataException($"{name}: \"{strange}\" means nothing on a song's page") : page;
    }

    /// <summary>
    /// Puts a tune together from three entries, for example "hook", "words hook" and "chords hook",
    /// and checks that they fit each other.
    /// </summary>
    private SungTune ReadTune(string word, Key key)
    {
        List<TuneNote> notes = Value(word, text => TuneNote.ParseTune(text, key));
        int sung = notes.Count(note => !note.IsRest);
        // A page without singers needs no words: each note that is not a rest gets "la", so the
        // count below agrees by itself.
        IReadOnlyList<string> words = values.ContainsKey("singers") ? Value($"words {word}", ParseWords)
            : [.. Enumerable.Repeat("la", sung)];
        if (sung != words.Count) throw new InvalidDataException($"{name}, words {word}: {words.Count} syllables for {sung} notes");

        IReadOnlyList<IReadOnlyList<Chord>> chords = Value($"chords {word}", ParseChords);
        // The steps of rests count too, so a tune that ends early must be filled up with rests to
        // its last bar.
        if (chords.Count != SungTune.Bars || notes.Sum(note => note.Steps) != SungTune.Bars * Score.StepsPerBar)
            throw new InvalidDataException($"{name}, {word}: tune and chords must have {SungTune.Bars} bars");
        return new SungTune(notes, words, chords);
    }

    /// <summary>
    /// Without a default the word is required. A default is text and goes through the same parser
    /// as a written value.
    /// </summary>
    private T Value<T>(string word, Func<string, T> parse, string? otherwise = null)
    {
        read.Add(word);
        string? text = values.GetValueOrDefault(word, otherwise!);
        if (text is null) throw new InvalidDataException($"{name}: \"{word}\" is missing");
        try
        {
            return parse(text);
        }
        catch (Exception error) when (error is FormatException or OverflowException)
        {
            throw new InvalidDataException($"{name}, {word}: {error.Message}", error);
        }
    }

    /// <summary>Values such as "chords verse", one for each section that has its own.</summary>
    private Dictionary<SectionKind, T> BySection<T>(string word, Func<string, T> parse)
    {
        var found = new Dictionary<SectionKind, T>();
        foreach (SectionKind kind in Enum.GetValues<SectionKind>())
        {
            // The section's name in lower case is part of the key, as in "chords verse", so
            // renaming a SectionKind member changes what pages must say. Sections without an entry
            // are absent from the result, not empty.
            string full = $"{word} {kind.ToString().ToLowerInvariant()}";
            if (values.ContainsKey(full)) found.Add(kind, Value(full, parse));
        }

        return found;
    }

    /// <summary>
    /// The invariant culture reads "120.5" alike on every machine, also where a comma marks
    /// decimals.
    /// </summary>
    private static double Number(string text) => double.Parse(text, NumberStyles.Float, CultureInfo.InvariantCulture);

    /// <summary>
    /// Slashes part vocals and spaces part their singers: "3 5/8" gives a vocal of 3 and 5 and one
    /// of 8. Empty text gives no vocals.
    /// </summary>
    private static IReadOnlyList<IReadOnlyList<int>> ParseVocals(string text) =>
        [.. text.Split('/', StringSplitOptions.RemoveEmptyEntries)
            .Select(vocal => vocal.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(int.Parse).ToList())];

    /// <summary>"chorus:16@152" also changes the tempo, "last:16+2" is played two semitones higher.</summary>
    private static List<PlannedSection> ParseForm(string text, double tempo)
    {
        var form = new List<PlannedSection>();
        foreach (string token in text.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            // Splits from the outside in: "last:16@150+2" yields "2", then "150", then "last" and
            // "16". The raise must therefore come after the tempo; in "last:16+2@150" the text
            // "2@150" is no number.
            string[] raised = token.Split('+'), timed = raised[0].Split('@'), parts = timed[0].Split(':');
            if (parts.Length != 2 || !Enum.TryParse(parts[0], ignoreCase: true, out SectionKind kind))
                throw new FormatException($"\"{token}\" is no section");
            // Overwrites the parameter, so a new tempo holds for later sections as well. A raise,
            // in contrast, counts for its own section only and falls back to 0.
            if (timed.Length > 1) tempo = Number(timed[1]);
            int raise = raised.Length > 1 ? int.Parse(raised[1], CultureInfo.InvariantCulture) : 0;
            form.Add(new PlannedSection(kind, int.Parse(parts[1], CultureInfo.InvariantCulture), tempo, raise));
        }

        return form;
    }

    /// <summary>One bar for each word; "G-A" are two chords of half a bar.</summary>
    private static IReadOnlyList<IReadOnlyList<Chord>> ParseChords(string text) =>
        [.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(bar => bar.Split('-').Select(Chord.Parse).ToList())];

    /// <summary>
    /// Unlike section names in a form, the unit must match in upper and lower case.
    /// </summary>
    private static UnitType ParseUnit(string text) =>
        Enum.TryParse(text, out UnitType unit) ? unit : throw new FormatException($"\"{text}\" is no unit");

    private static IReadOnlyList<string> ParseWords(string text)
    {
        string[] words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        foreach (string word in words)
        {
            // Parsed only as a check, so that a bad syllable shows up while the page is read; the
            // result is dropped and the words are returned as written. The sign for a held
            // syllable is exempt.
            if (word != SungNote.Held) Syllable.Parse(word);
        }

        return words;
    }

    private static string ParseRhythm(string text)
    {
        // Spaces only help the eye and do not count as sixteenths. What is left must fill whole
        // bars: 32 signs are two bars, while 20 or none are refused.
        string rhythm = text.Replace(" ", "");
        return rhythm.Length > 0 && rhythm.Length % Score.StepsPerBar == 0
            ? rhythm
            : throw new FormatException($"{rhythm.Length} sixteenths are no whole bars");
    }
}
