namespace Velmo;

/// <summary>
/// How friends reach somebody's server: "https://192.168.1.5:24610/#4f2a…9c.plum-lantern-82" is its address, the fingerprint of its certificate, and
/// the word that opens an account there. Servers whose certificate everybody trusts have the address alone.
/// </summary>
public sealed record Invitation(string Address, string Fingerprint = "", string Word = "")
{
    public const string Header = "X-Invitation";

    private const int FingerprintLength = 64;

    /// <exception cref="FormatException">It leads nowhere, or somebody on the way could read what opens an account.</exception>
    public static Invitation Parse(string text)
    {
        bool isSafe = Uri.TryCreate(text, UriKind.Absolute, out Uri? address)
            && (address.Scheme == Uri.UriSchemeHttps || (address.Scheme == Uri.UriSchemeHttp && address.IsLoopback));
        if (!isSafe) throw new FormatException($"\"{text}\" is neither on this machine nor an https address");
        string[] parts = text.Split('#', 2), secrets = parts.Length > 1 ? parts[1].Split('.', 2) : [""];
        if (secrets[0].Length is not (0 or FingerprintLength) || !secrets[0].All(char.IsAsciiHexDigit))
            throw new FormatException($"\"{text}\" is not whole: behind # stand {FingerprintLength} letters and digits, a dot and a word");
        return new Invitation($"{parts[0].TrimEnd('/')}/", secrets[0].ToLowerInvariant(), secrets.Length > 1 ? secrets[1] : "");
    }
}
