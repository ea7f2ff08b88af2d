using System.Globalization;
using System.Text;

namespace Velmo.Engine;

/// <summary>What a text is written with: a face, and others that lend the characters it lacks.</summary>
public sealed class Font
{
    // Words of other players come without end; past this many the shapes start over.
    private const int RememberedWords = 16384;

    // Stands for characters that no face has: a name of those alone must not be invisible.
    private const string Missing = "□";

    private static readonly FontFace IconFace = Shipped("lucide.ttf", shift: -0.135f);

    private readonly FontFace[] faces;
    private readonly Dictionary<string, ShapedGlyph[]> words = [];
    private readonly Dictionary<string, ShapedGlyph[]>.AlternateLookup<ReadOnlySpan<char>> wordsBySpan;
    private readonly List<ShapedGlyph> shaping = [];

    public Font(params FontFace[] faces)
    {
        this.faces = faces;
        wordsBySpan = words.GetAlternateLookup<ReadOnlySpan<char>>();
    }

    /// <summary>To read: texts, labels, second lines.</summary>
    public static Font Medium { get; } = new(Shipped("MPLUSRounded1c_500Medium.ttf"), IconFace);

    /// <summary>To be seen: names, numbers, buttons.</summary>
    public static Font ExtraBold { get; } = new(Shipped("MPLUSRounded1c_800ExtraBold.ttf"), IconFace);

    public string Name => Face.Name;

    /// <summary>The face that sets the height of lines.</summary>
    public FontFace Face => faces[0];

    /// <summary>A font from a file. What it lacks is written as <see cref="Medium"/> has it.</summary>
    /// <exception cref="InvalidDataException">The file is damaged.</exception>
    public static Font Read(string name, byte[] data) => new([new FontFace(name, new MemoryStream(data)), .. Medium.faces]);

    /// <summary>The glyphs of a word. Only its first time costs anything.</summary>
    internal ReadOnlySpan<ShapedGlyph> Shape(ReadOnlySpan<char> word)
    {
        if (wordsBySpan.TryGetValue(word, out ShapedGlyph[]? known)) return known;
        if (words.Count >= RememberedWords) words.Clear();

        shaping.Clear();
        for (int start = 0; start < word.Length;)
        {
            FontFace? face = FaceAt(word, start, out int end);
            while (end < word.Length && FaceAt(word, end, out int next) == face) end = next;
            if (face is not null) face.Shape(word[start..end], start, shaping);
            else Face.Shape(Missing, start, shaping);
            start = end;
        }

        return words[word.ToString()] = [.. shaping];
    }

    /// <summary>The first face that has the character at an index, and where that character ends with the marks upon it.</summary>
    private FontFace? FaceAt(ReadOnlySpan<char> word, int index, out int end)
    {
        end = index + StringInfo.GetNextTextElementLength(word[index..]);
        Rune.DecodeFromUtf16(word[index..], out Rune character, out _);
        foreach (FontFace face in faces)
            if (face.Has(character)) return face;
        return IsSeen(character) ? null : Face;
    }

    private static bool IsSeen(Rune character) => Rune.GetUnicodeCategory(character)
        is not (UnicodeCategory.Format or UnicodeCategory.NonSpacingMark or UnicodeCategory.EnclosingMark or UnicodeCategory.SpaceSeparator);

    private static FontFace Shipped(string file, float shift = 0)
    {
        using Stream data = typeof(Font).Assembly.GetManifestResourceStream(file)!;
        return new FontFace(file, data, shift);
    }
}
