/*
 * Wraps the platform's Base64 conversion and swaps the two characters that differ between the
 * alphabets.
 */
namespace Kt;

/// <summary>Bytes as text, in the standard alphabet and in the one for addresses.</summary>
public static class Base64Utility
{
    public static string Encode(byte[] bytes) => Convert.ToBase64String(bytes);

    public static byte[] Decode(string encoded) => Convert.FromBase64String(encoded);

    public static string UrlSafeEncode(byte[] bytes, bool padding = false)
    {
        string encoded = Encode(bytes).Replace('+', '-').Replace('/', '_');
        return padding ? encoded : encoded.TrimEnd('=');
    }

    public static byte[] UrlSafeDecode(string encoded)
    {
        // Restores the padding that UrlSafeEncode trims: 1 byte gives 2 characters and needs "==",
        // while text already padded has remainder 0 and gets nothing.
        string missing = (encoded.Length % 4) switch { 2 => "==", 3 => "=", _ => "" };
        return Decode(encoded.Replace('_', '/').Replace('-', '+') + missing);
    }
}
