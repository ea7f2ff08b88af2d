using System.Text;

namespace Kt;

/// <summary>Short fingerprints of data, for names and comparisons; no protection against forgery.</summary>
public static class MD5
{
    public static byte[] HashBytes(byte[] bytes) => System.Security.Cryptography.MD5.HashData(bytes);

    /// <summary>The fingerprint of what a stream holds from its present position on.</summary>
    public static byte[] HashBytes(MemoryStream stream) => System.Security.Cryptography.MD5.HashData(stream);

    public static string Hash(byte[] bytes) => TextUtility.ByteArrayToHexString(HashBytes(bytes));

    public static string Hash(string str) => Hash(Encoding.UTF8.GetBytes(str));
}
