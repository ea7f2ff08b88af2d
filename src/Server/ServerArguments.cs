/*
 * Reads the words of a command line from left to right into settings, and turns these into the
 * options that a server starts with. Parse begins with the defaults and overwrites them as options
 * come, so the last of two equal options holds. A word that cannot be used ends it with a
 * FormatException, and no half-filled object gets out.
 */
using System.Globalization;

namespace Velmo.Server;

/// <summary>What the command line asks of a server that runs by itself.</summary>
internal sealed class ServerArguments
{
    public const string Help = """
        server              keeps the players and hands out the game's data until it is ended
          --data DIR        where it keeps the players
          --content DIR     what the content builder has made
          --port 24610      where it listens; without it on a free port
          --open            lets friends in from other machines, and prints the line that they need
          --drawings DIR    offers the pictures in DIR/body and DIR/background to the scene IllustViewer
          --oldest 1.2      asks older versions of the game to update
        """;

    /// <summary>What friends have been told holds after a restart.</summary>
    private const int OpenPort = 24610;

    public bool WantsHelp { get; private set; }

    public string DataFolder { get; private set; } = Path.Join("data", "server");

    public string ContentFolder { get; private set; } = Path.Join("data", "content");

    /// <summary>
    /// 0 stands for no choice; ToOptions decides what becomes of it.
    /// </summary>
    public int Port { get; private set; }

    public bool IsOpen { get; private set; }

    public string? DrawingsFolder { get; private set; }

    /// <summary>
    /// No version lies below 0.0, so by default no game counts as too old.
    /// </summary>
    public Version Oldest { get; private set; } = new(0, 0);

    /// <exception cref="FormatException">Names the first word that makes no sense.</exception>
    public static ServerArguments Parse(IEnumerable<string> words)
    {
        var arguments = new ServerArguments();
        var left = new Queue<string>(words);
        while (left.TryDequeue(out string? word))
        {
            // Takes the value out of the same queue, so the loop never reads it as an option. The
            // message names the option that came last.
            string Value() => left.TryDequeue(out string? value) ? value : throw new FormatException($"{word} needs a value");
            switch (word)
            {
                // Reading goes on after this, so a later word that is unknown still throws.
                case "--help": arguments.WantsHelp = true; break;
                case "--data": arguments.DataFolder = Value(); break;
                case "--content": arguments.ContentFolder = Value(); break;
                case "--drawings": arguments.DrawingsFolder = Value(); break;
                case "--open": arguments.IsOpen = true; break;
                case "--port": arguments.Port = ParsePort(Value()); break;
                case "--oldest": arguments.Oldest = ParseVersion(Value()); break;
                default: throw new FormatException($"{word} is unknown");
            }
        }

        return arguments;
    }

    /// <summary>
    /// Opening to others without a port gives 24610, with port 5000 it gives 5000; a closed server
    /// without one keeps 0. The door is opened in the data folder, and only when asked for.
    /// </summary>
    public ServerOptions ToOptions(MessageSettings messages) =>
        new()
        {
            DataFolder = DataFolder,
            ContentFolder = ContentFolder,
            Port = IsOpen && Port == 0 ? OpenPort : Port,
            Door = IsOpen ? Door.Open(DataFolder) : null,
            DrawingsFolder = DrawingsFolder,
            OldestGame = Oldest,
            Messages = messages,
        };

    /// <summary>
    /// The type sets the range, 0 to 65535, and the style allows digits only: "65536", "+80" and "
    /// 80" are refused.
    /// </summary>
    private static int ParsePort(string text) =>
        ushort.TryParse(text, NumberStyles.None, CultureInfo.InvariantCulture, out ushort port)
            ? port
            : throw new FormatException($"\"{text}\" is no port");

    /// <summary>
    /// Takes two to four numbers with dots between them, so a lone "1" is refused.
    /// </summary>
    private static Version ParseVersion(string text) =>
        Version.TryParse(text, out Version? version) ? version : throw new FormatException($"\"{text}\" is no version such as 1.2");
}
