using System.Net.Security;
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;

namespace Velmo.Engine;

/// <summary>
/// A server that made its certificate itself. Whoever runs it has told its fingerprint, and at its address nothing else counts. All other servers are
/// trusted as the system trusts them.
/// </summary>
public static class TrustedServer
{
    private static string host = "";
    private static string fingerprint = "";

    /// <summary>Somebody else has answered at its address.</summary>
    public static bool HasMetStranger { get; private set; }

    /// <param name="sha256">In hexadecimal digits; empty trusts as the system does.</param>
    public static void Know(string name, string sha256) => (host, fingerprint, HasMetStranger) = (name, sha256, false);

    /// <summary>For every encrypted line that the game opens.</summary>
    public static bool Accept(object line, X509Certificate? shown, X509Chain? chain, SslPolicyErrors errors)
    {
        if (fingerprint.Length == 0 || (line as SslStream)?.TargetHostName is { Length: > 0 } name && name != host) return errors == SslPolicyErrors.None;
        bool isKnown = fingerprint.Equals(shown?.GetCertHashString(HashAlgorithmName.SHA256), StringComparison.OrdinalIgnoreCase);
        HasMetStranger = !isKnown;
        return isKnown;
    }
}
