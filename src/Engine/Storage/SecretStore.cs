using System.Security.Cryptography;
using System.Text;

namespace Velmo.Engine;

/// <summary>
/// Keeps credentials encrypted and sealed against change. The key is made once on this machine and lies in a file of its own that only
/// the player's account may read, so a copied data file alone tells nothing.
/// </summary>
public sealed class SecretStore(string folder)
{
    private const int KeySize = 32;
    private static readonly int NonceSize = AesGcm.NonceByteSizes.MaxSize;
    private static readonly int TagSize = AesGcm.TagByteSizes.MaxSize;

    private readonly string keyPath = Path.Combine(folder, "secrets.key");

    public void Write(string name, string secret)
    {
        byte[] plain = Encoding.UTF8.GetBytes(secret);
        var sealedBytes = new byte[NonceSize + TagSize + plain.Length];
        Span<byte> nonce = sealedBytes.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(Key(), TagSize);
        cipher.Encrypt(nonce, plain, sealedBytes.AsSpan(NonceSize + TagSize), sealedBytes.AsSpan(NonceSize, TagSize), Encoding.UTF8.GetBytes(name));
        FileStore.Write(PathOf(name), sealedBytes);
    }

    /// <summary>None when there is no such secret, or when its file or key was changed.</summary>
    public string? Read(string name)
    {
        if (FileStore.Read(PathOf(name)) is not { } data || data.Length < NonceSize + TagSize || !File.Exists(keyPath)) return null;
        var plain = new byte[data.Length - NonceSize - TagSize];
        try
        {
            using var cipher = new AesGcm(Key(), TagSize);
            cipher.Decrypt(data.AsSpan(0, NonceSize), data.AsSpan(NonceSize + TagSize), data.AsSpan(NonceSize, TagSize), plain, Encoding.UTF8.GetBytes(name));
            return Encoding.UTF8.GetString(plain);
        }
        catch (CryptographicException)
        {
            Log.Warning("A kept secret cannot be opened any more and counts as lost");
            return null;
        }
    }

    /// <summary>What was never kept counts as deleted.</summary>
    public void Delete(string name)
    {
        if (Directory.Exists(folder)) File.Delete(PathOf(name));
    }

    private string PathOf(string name) => Folders.TryJoin(folder, $"{name}.secret", out string path)
        ? path
        : throw new ArgumentException("A secret's name must be a plain file name", nameof(name));

    private byte[] Key()
    {
        if (FileStore.Read(keyPath) is { Length: KeySize } known) return known;
        byte[] key = RandomNumberGenerator.GetBytes(KeySize);
        FileStore.Write(keyPath, key);
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(keyPath, UnixFileMode.UserRead | UnixFileMode.UserWrite);
        return key;
    }
}
