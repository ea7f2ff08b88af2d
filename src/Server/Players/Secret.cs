using System.Buffers.Text;
using System.Security.Cryptography;
using System.Text;

namespace Velmo.Server;

/// <summary>Credentials and session tokens: 256 random bits each, of which the server keeps hashes alone.</summary>
internal static class Secret
{
    private const int Bytes = 32;

    /// <summary>People choose passwords: guessing one has to take its time.</summary>
    private const int PasswordRounds = 200_000;

    public static string Create() => Base64Url.EncodeToString(RandomNumberGenerator.GetBytes(Bytes));

    public static byte[] CreateSalt() => RandomNumberGenerator.GetBytes(Bytes);

    /// <summary>A slow hash would add nothing: nobody can guess 256 random bits.</summary>
    public static byte[] Hash(string secret, byte[]? salt = null) => HMACSHA256.HashData(salt ?? [], Encoding.UTF8.GetBytes(secret));

    public static byte[] HashPassword(string password, byte[] salt) =>
        Rfc2898DeriveBytes.Pbkdf2(password, salt, PasswordRounds, HashAlgorithmName.SHA256, Bytes);

    public static bool EqualsPassword(string password, byte[] salt, byte[] hash) =>
        CryptographicOperations.FixedTimeEquals(HashPassword(password, salt), hash);

    public static bool Equals(string secret, byte[] salt, byte[] hash) => CryptographicOperations.FixedTimeEquals(Hash(secret, salt), hash);
}
