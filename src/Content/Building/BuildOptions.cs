/*
 * Turns the words of a command line into one set of options. Parse takes them from a queue from
 * left to right, so an option can claim the word after it and a repeated option overwrites its
 * earlier value. The first word that fits nowhere ends the parsing with a FormatException.
 * Afterwards Wants compares names with the words gathered for look or listen.
 */
using System.Globalization;

namespace Velmo.Content;

/// <summary>What the command line asks of the builder.</summary>
internal sealed class BuildOptions
{
    public const string Help = """
        content build        makes what has changed
        content check        names every fault and changes nothing
        content interface    draws the pictures of the interface among --resources
        content look NAME    draws pictures, cards and charts whose names hold the word, or all
        content listen NAME  writes songs, voices and sounds as WAV files
          --cores 3          leaves the other cores to others
          --folder DIR       where the content lies
          --behind-game      leaves a game the cores that it needs, and ends with the input
          --resources DIR    the program's own resources
        """;

    private const int CoresOfGame = 2;

    private static readonly string[] Commands = ["build", "check", "interface", "look", "listen"];

    /// <summary>Of all who asked for nothing, too.</summary>
    public bool WantsHelp { get; private set; }

    public string Command { get; private set; } = "";

    /// <summary>What to look at or listen to; without any, everything is meant.</summary>
    public List<string> Words { get; } = [];

    public int Cores { get; private set; } = Environment.ProcessorCount;

    public bool IsBehindGame { get; private set; }

    public string Folder { get; private set; } = Path.Join("data", "content");

    public string? Resources { get; private set; }

    /// <summary>
    /// One matching word is enough, in any case and anywhere in the name: "luc" finds "Lucky".
    /// </summary>
    public bool Wants(string name) => Words.Count == 0 || Words.Exists(word => name.Contains(word, StringComparison.OrdinalIgnoreCase));

    /// <exception cref="FormatException">Names the first word that makes no sense.</exception>
    public static BuildOptions Parse(IEnumerable<string> arguments)
    {
        var options = new BuildOptions();
        var words = new Queue<string>(arguments);
        options.WantsHelp = words.Count == 0;
        while (words.TryDequeue(out string? word))
        {
            // Takes the next word whatever it looks like, even one that begins with a dash. The
            // message can still name the option, because the value goes into a variable of its
            // own.
            string Value() => words.TryDequeue(out string? value) ? value : throw new FormatException($"{word} needs a value");
            switch (word)
            {
                case "--help" or "-h": options.WantsHelp = true; break;
                case "--cores": options.Cores = ParseCores(Value()); break;
                // Counts from the cores known so far, so order matters: "--cores 3 --behind-game"
                // leaves 1, while "--behind-game --cores 3" ends with 3.
                case "--behind-game": (options.IsBehindGame, options.Cores) = (true, Math.Max(1, options.Cores - CoresOfGame)); break;
                case "--folder": options.Folder = Value(); break;
                case "--resources": options.Resources = Value(); break;
                case ['-', ..]: throw new FormatException($"{word} is unknown");
                // Must stand before the commands, so that "look build" searches for "build", and
                // after the dashes, so that options still work behind a name.
                case var _ when options.Command is "look" or "listen": options.Words.Add(word); break;
                // Only the first command is taken; in "build check" the second word falls through
                // to the error.
                case var _ when options.Command.Length == 0 && Commands.Contains(word): options.Command = word; break;
                default: throw new FormatException($"{word} is unknown");
            }
        }

        // Help needs no command, and neither does an empty command line, which counts as asking
        // for help.
        if (options.Command.Length == 0 && !options.WantsHelp) throw new FormatException("What shall be done with the content?");
        return options;
    }

    /// <summary>
    /// Digits only: signs, spaces and separators are refused, and so is 0.
    /// </summary>
    private static int ParseCores(string text) =>
        int.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out int cores) && cores > 0
            ? cores
            : throw new FormatException($"\"{text}\" is no number of cores");
}
