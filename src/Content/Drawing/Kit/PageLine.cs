using System.Globalization;

namespace Velmo.Content.Drawing;

/// <summary>
/// A line of a page, such as "tail #335577 length 90 left": a key, and after it words that name each other's values. It notices which words are asked
/// for, so that a slip such as "lenght" can be named.
/// </summary>
internal sealed class PageLine
{
    private readonly Token[] words;
    private readonly Tint voice;

    /// <param name="voice">The colour that the word "voice" stands for.</param>
    public PageLine(string text, Tint voice)
        : this([.. text.Split(' ', StringSplitOptions.RemoveEmptyEntries).Select(static word => new Token(word))], voice)
    {
    }

    private PageLine(Token[] words, Tint voice) => (this.words, this.voice, words[0].IsRead) = (words, voice, true);

    public string Key => words[0].Text;

    /// <summary>All that follows the key.</summary>
    public string Text => string.Join(' ', words.Skip(1).Select(Read));

    /// <summary>The word right after the key.</summary>
    public string First => words.Length > 1 ? Read(words[1]) : "";

    /// <summary>When everything has been asked for, this names a word that means nothing here.</summary>
    public string? Slip => Array.Find(words, static word => !word.IsRead) is { } word ? $"\"{this}\": \"{word.Text}\" means nothing here." : null;

    /// <exception cref="InvalidDataException">There is a <see cref="Slip"/>.</exception>
    public void Finish()
    {
        if (Slip is { } slip) throw new InvalidDataException(slip);
    }

    public bool Has(string word) => IndexOf(word) > 0;

    public string? Word(string name) => Value(IndexOf(name) + 1);

    /// <summary>The word after a name, which must be there and one of these.</summary>
    public string OneOf(string name, string[] known) => Word(name) is { } word && known.Contains(word)
        ? word
        : throw new InvalidDataException($"\"{this}\": after \"{name}\" comes one of {string.Join(", ", known)}.");

    /// <summary>The only word of the line, which must be one of these.</summary>
    public string OneOf(IReadOnlyCollection<string> known) => known.Contains(Text) ? Text : throw new InvalidDataException($"\"{this}\": it can be {string.Join(", ", known)}.");

    public float Number(string name, float otherwise) => Word(name) is { } word ? Parse(word) : otherwise;

    /// <summary>The two numbers after a name, or null.</summary>
    public Vector2? Place(string name) =>
        IndexOf(name) is var at && Value(at + 2) is { } y ? new Vector2(Parse(Value(at + 1)!), Parse(y)) : null;

    /// <summary>The colour after a name, or null.</summary>
    public Tint? Colour(string name) => Word(name) is { } word ? ColourOf(word) : null;

    /// <summary>The colour right after the key.</summary>
    public Tint Main => words.Length > 1 ? ColourOf(First) : throw new InvalidDataException($"\"{Key}\" needs a colour.");

    /// <summary>The numbers that follow the key: all words, or the first few.</summary>
    public float[] Numbers(int count = int.MaxValue) => [.. words.Skip(1).Take(count).Select(Read).Select(Parse)];

    /// <summary>The same line without a name and the words after it.</summary>
    /// <param name="values">How many words belong to the name.</param>
    public PageLine Without(string name, int values = 1)
    {
        int at = IndexOf(name);
        if (at < 0) return this;
        for (int i = at; i <= at + values; i++) Value(i);
        return new PageLine([.. words[..at], .. words.Skip(at + 1 + values)], voice);
    }

    public PageLine With(string more) => new([.. words, .. new PageLine(more, voice).words], voice);

    public override string ToString() => string.Join(' ', words.Select(static word => word.Text));

    private static string Read(Token word)
    {
        word.IsRead = true;
        return word.Text;
    }

    private int IndexOf(string name)
    {
        for (int i = 1; i < words.Length; i++)
        {
            if (words[i].Text != name) continue;
            Read(words[i]);
            return i;
        }

        return -1;
    }

    /// <summary>Of a name that isn't there nothing follows.</summary>
    private string? Value(int at) => at > 1 && at < words.Length ? Read(words[at]) : null;

    private float Parse(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
        ? number
        : throw new InvalidDataException($"\"{this}\": \"{word}\" is no number.");

    private Tint ColourOf(string word) => word switch
    {
        ['#', ..] when word.Length == 7 && word.Skip(1).All(char.IsAsciiHexDigit) => Tint.Of(word),
        "voice" => voice,
        "voice-dark" => voice.Shade.Shade,
        "voice-deep" => voice with { L = 0.36f, A = voice.A * 0.6f, B = voice.B * 0.6f },
        "voice-light" => voice.Light,
        "voice-pale" => voice.Light.Light.Mix(Tint.White, 0.35f),
        _ => throw new InvalidDataException($"\"{this}\": \"{word}\" is no colour."),
    };

    private sealed class Token(string text)
    {
        /// <summary>Says nothing about the page itself.</summary>
        [NonSerialized]
        public bool IsRead;

        public string Text { get; } = text;
    }
}
