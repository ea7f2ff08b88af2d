using System.Security.Cryptography;
using System.Text;

namespace Velmo.Content;

/// <summary>A short text that changes with what it was taken from, the same on every machine.</summary>
internal static class Fingerprint
{
    public static string Of(ReadOnlySpan<byte> data) => Convert.ToHexStringLower(SHA256.HashData(data).AsSpan(0, 16));

    /// <summary>Lengths keep "ab", "c" apart from "a", "bc".</summary>
    public static string Of(IEnumerable<string> texts)
    {
        var all = new StringBuilder();
        foreach (string text in texts) all.Append(text.Length).Append(':').Append(text);
        return Of(Encoding.UTF8.GetBytes(all.ToString()));
    }
}
