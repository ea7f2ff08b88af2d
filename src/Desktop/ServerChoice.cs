namespace Velmo.Desktop;

/// <summary>Which server the game plays on, as the command line says.</summary>
/// <param name="Address">None for a server inside this program.</param>
/// <param name="ContentProgram">None when the content is as it shall be.</param>
internal sealed record ServerChoice(string? Address, string ContentFolder, string? ContentProgram)
{
    public const string Help = """
        --connect ADDRESS    plays on this server instead of one of its own
        --content DIR        what its own server hands out
        --make-with PROGRAM  brings that up to date while the game is open
        """;

    /// <summary>Takes its own words out of the line and leaves all others.</summary>
    /// <exception cref="FormatException">Names the word that makes no sense.</exception>
    public static ServerChoice TakeFrom(List<string> words)
    {
        string? address = Take("--connect");
        return new ServerChoice(address is null ? null : Check(address), Take("--content") ?? Path.Join("data", "content"), Take("--make-with"));

        // The last one counts: "play" writes the first.
        string? Take(string name)
        {
            string? value = null;
            for (int place; (place = words.IndexOf(name)) >= 0; words.RemoveRange(place, 2))
                value = place < words.Count - 1 ? words[place + 1] : throw new FormatException($"{name} needs a value");
            return value;
        }
    }

    /// <summary>What opens an account travels to this address, so nobody on the way may read it.</summary>
    private static string Check(string text)
    {
        bool isSafe = Uri.TryCreate(text, UriKind.Absolute, out Uri? address)
            && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback));
        return isSafe ? $"{text.TrimEnd('/')}/" : throw new FormatException($"\"{text}\" is neither on this machine nor an https address");
    }
}
