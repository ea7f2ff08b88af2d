/*
 * Reads the command line into an object whose properties other code can read but not set. Parse
 * takes the words from a queue in order; an option that needs a value takes the next word from the
 * same queue, and the small parsers below check its form. A word that does not fit ends the
 * reading with a FormatException, so no half-read options are returned. Defaults that depend on
 * several options are filled in after the last word.
 */
using System.Globalization;

namespace Velmo.Engine;

/// <summary>What the command line asks of the program.</summary>
public sealed class LaunchOptions
{
    /// <summary>
    /// Plain text that Parse does not consult: a new option needs a line here and a case in the
    /// switch there.
    /// </summary>
    public const string Help = """
        --scenes             lists the scenes
        --scene NAME         opens this one
        --size 2400x1080     the window's size in pixels
        --frames 300         ends after so many frames, each of them 1/60 s long
        --picture out.png    saves the last frame
        --offscreen          needs no display
        --set name=value     hands a value to the scene; can be given more than once
        --data DIR           where the player's files are kept
        --tools              lets F12 open the tools of developers, as it does in any scene that was asked for
        --texts FILE         keeps there what can be read in the window, and where, for whoever plays it from outside
        --sources DIR        reads templates, texts and shaders from there, and again when F5 is pressed
        """;

    public bool ListsScenes { get; private set; }

    /// <summary>None opens the program's first one.</summary>
    public string? Scene { get; private set; }

    /// <summary>
    /// None when no size was asked for.
    /// </summary>
    public (int Width, int Height)? Size { get; private set; }

    /// <summary>None plays until the window is closed.</summary>
    public int? Frames { get; private set; }

    public string? Picture { get; private set; }

    /// <inheritdoc cref="ReadableTexts.KeepIn"/>
    public string? Texts { get; private set; }

    public bool IsOffscreen { get; private set; }

    /// <summary>
    /// Names differ by upper and lower case, and a name given again replaces its earlier value.
    /// </summary>
    public Dictionary<string, string> Values { get; } = [];

    /// <summary>None takes what is built into the program.</summary>
    public string? Sources { get; private set; }

    /// <summary>Whoever works on the game has them, players do not.</summary>
    public bool HasTools { get => field || Scene is not null || Sources is not null; private set; }

    public string DataFolder { get; private set; } = Folders.Persistent;

    /// <exception cref="FormatException">Names the first word that makes no sense.</exception>
    public static LaunchOptions Parse(IEnumerable<string> arguments)
    {
        var options = new LaunchOptions();
        var words = new Queue<string>(arguments);
        while (words.TryDequeue(out string? option))
        {
            // Takes the next word whatever it looks like: after --picture, even --tools would be
            // the file's name. Only the end of the line counts as a missing value.
            string Value() => words.TryDequeue(out string? value) ? value : throw new FormatException($"{option} needs a value");
            // Options must match exactly, case included. One given twice keeps its last value.
            switch (option)
            {
                case "--scenes": options.ListsScenes = true; break;
                case "--scene": options.Scene = Value(); break;
                case "--size": options.Size = ParseSize(Value()); break;
                case "--frames": options.Frames = ParseNumber(Value()); break;
                case "--picture": options.Picture = Value(); break;
                case "--texts": options.Texts = Value(); break;
                case "--offscreen": options.IsOffscreen = true; break;
                case "--set": options.AddValue(Value()); break;
                case "--tools": options.HasTools = true; break;
                case "--data": options.DataFolder = Value(); break;
                case "--sources": options.Sources = Value(); break;
                default: throw new FormatException($"{option} is unknown");
            }
        }

        // Someone who asks for a picture, or whom nobody could close, wants an end.
        if (options.Picture is not null || options.IsOffscreen) options.Frames ??= 60;
        // As this waits for the last word, the order of options does not matter and a given
        // --frames stands. --offscreen alone ends after 60 frames, one second of game time.
        return options;
    }

    private void AddValue(string text)
    {
        // The first equals sign divides, so "a=b=c" gives a the value "b=c". "a=" gives an empty
        // value, while "=b" and a word without the sign are refused.
        int sign = text.IndexOf('=');
        if (sign <= 0) throw new FormatException($"\"{text}\" is no name=value");
        Values[text[..sign]] = text[(sign + 1)..];
    }

    private static (int, int) ParseSize(string text)
    {
        // Only a small x divides. "1920x" still has two sides, and its empty second one fails as a
        // number.
        string[] sides = text.Split('x');
        return sides.Length == 2 ? (ParseNumber(sides[0]), ParseNumber(sides[1])) : throw new FormatException($"\"{text}\" is no size: write 1920x1080");
    }

    /// <summary>
    /// Digits alone pass: no sign, space or separator. The range is 1 to 999999, so zero frames or
    /// a side of zero never come through.
    /// </summary>
    private static int ParseNumber(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int number) && number is > 0 and < 1_000_000
            ? number
            : throw new FormatException($"\"{text}\" is no useful number");
}
