using System.Globalization;

namespace Velmo.Content.Drawing;

/// <summary>A line of a page, such as "tail #335577 length 90 left": a key, and after it words that name each other's values.</summary>
internal sealed class PageLine
{
    private readonly string[] words;
    private readonly Tint voice;

    /// <param name="voice">The colour that the word "voice" stands for.</param>
    public PageLine(string text, Tint voice)
    {
        words = text.Split(' ', StringSplitOptions.RemoveEmptyEntries);
        this.voice = voice;
        Key = words[0];
        Text = text.Trim()[Key.Length..].Trim();
    }

    public string Key { get; }

    /// <summary>All that follows the key.</summary>
    public string Text { get; }

    public bool Has(string word) => Array.IndexOf(words, word, 1) > 0;

    public string? Word(string name)
    {
        int at = Array.IndexOf(words, name, 1);
        return at > 0 && at + 1 < words.Length ? words[at + 1] : null;
    }

    /// <summary>The word after a name, which must be there and one of these.</summary>
    public string OneOf(string name, string[] known) => Word(name) is { } word && known.Contains(word)
        ? word
        : throw new InvalidDataException($"\"{Key} {Text}\": after \"{name}\" comes one of {string.Join(", ", known)}.");

    public float Number(string name, float otherwise) => Word(name) is { } word ? Parse(word) : otherwise;

    /// <summary>The two numbers after a name, or null.</summary>
    public Vector2? Place(string name)
    {
        int at = Array.IndexOf(words, name, 1);
        return at > 0 && at + 2 < words.Length ? new Vector2(Parse(words[at + 1]), Parse(words[at + 2])) : null;
    }

    /// <summary>The colour after a name, or null.</summary>
    public Tint? Colour(string name) => Word(name) is { } word ? ColourOf(word) : null;

    /// <summary>The colour right after the key.</summary>
    public Tint Main => words.Length > 1 ? ColourOf(words[1]) : throw new InvalidDataException($"\"{Key}\" needs a colour.");

    /// <summary>The numbers that follow the key: all words, or the first few.</summary>
    public float[] Numbers(int count = int.MaxValue) => [.. words.Skip(1).Take(count).Select(Parse)];

    /// <summary>The same line without a name and the words after it.</summary>
    /// <param name="values">How many words belong to the name.</param>
    public PageLine Without(string name, int values = 1)
    {
        int at = Array.IndexOf(words, name, 1);
        return at < 0 ? this : new PageLine(string.Join(' ', [.. words[..at], .. words.Skip(at + 1 + values)]), voice);
    }

    public PageLine With(string more) => new($"{Key} {Text} {more}", voice);

    private float Parse(string word) => float.TryParse(word, NumberStyles.Float, CultureInfo.InvariantCulture, out float number)
        ? number
        : throw new InvalidDataException($"\"{Key} {Text}\": \"{word}\" is no number.");

    private Tint ColourOf(string word) => word switch
    {
        ['#', ..] when word.Length == 7 && word.Skip(1).All(char.IsAsciiHexDigit) => Tint.Of(word),
        "voice" => voice,
        "voice-dark" => voice.Shade.Shade,
        "voice-deep" => voice with { L = 0.36f, A = voice.A * 0.6f, B = voice.B * 0.6f },
        "voice-light" => voice.Light,
        "voice-pale" => voice.Light.Light.Mix(Tint.White, 0.35f),
        _ => throw new InvalidDataException($"\"{Key} {Text}\": \"{word}\" is no colour."),
    };
}
