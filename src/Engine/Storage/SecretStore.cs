using System.Security.Cryptography;
using System.Text;
using Velmo.Shared;

namespace Velmo.Engine;

/// <summary>
/// Keeps credentials encrypted and sealed against change. The key is made once on this machine and lies in a file of its own, so a copied
/// data file alone tells nothing. Only the player's account may enter the folder.
/// </summary>
public sealed class SecretStore
{
    private const int KeySize = 32;
    private static readonly int NonceSize = AesGcm.NonceByteSizes.MaxSize;
    private static readonly int TagSize = AesGcm.TagByteSizes.MaxSize;

    private readonly string folder;
    private readonly string keyPath;

    public SecretStore(string folder)
    {
        this.folder = Directory.CreateDirectory(folder).FullName;
        keyPath = Path.Combine(folder, "secrets.key");
        if (!OperatingSystem.IsWindows()) File.SetUnixFileMode(folder, UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute);
    }

    /// <summary>Replaces a secret. One that cannot be opened stays under another name: someone may still be able to mend it.</summary>
    public void Write(string name, string secret)
    {
        if (Exists(name) && Read(name) is null) SetAside(name);
        byte[] plain = Encoding.UTF8.GetBytes(secret);
        var sealedBytes = new byte[NonceSize + TagSize + plain.Length];
        Span<byte> nonce = sealedBytes.AsSpan(0, NonceSize);
        RandomNumberGenerator.Fill(nonce);
        using var cipher = new AesGcm(ReadKey() ?? CreateKey(), TagSize);
        cipher.Encrypt(nonce, plain, sealedBytes.AsSpan(NonceSize + TagSize), sealedBytes.AsSpan(NonceSize, TagSize), Encoding.UTF8.GetBytes(name));
        KeptFile.Write(PathOf(name), sealedBytes);
    }

    /// <summary>None when there is no such secret, or when it cannot be opened any more.</summary>
    public string? Read(string name)
    {
        try
        {
            return KeptFile.Read(PathOf(name), data =>
            {
                if (data.Length < NonceSize + TagSize || ReadKey() is not { } key) throw new CryptographicException("A part is missing");
                var plain = new byte[data.Length - NonceSize - TagSize];
                using var cipher = new AesGcm(key, TagSize);
                cipher.Decrypt(data.AsSpan(0, NonceSize), data.AsSpan(NonceSize + TagSize), data.AsSpan(NonceSize, TagSize), plain, Encoding.UTF8.GetBytes(name));
                return Encoding.UTF8.GetString(plain);
            });
        }
        catch (Exception error) when (error is CryptographicException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"A kept secret cannot be opened any more: {error.GetType().Name}");
            return null;
        }
    }

    /// <summary>Whether something was kept under this name, even if it cannot be opened any more.</summary>
    public bool Exists(string name) => KeptFile.Exists(PathOf(name));

    public void Delete(string name) => KeptFile.Delete(PathOf(name));

    /// <summary>Forgets a secret, but leaves its files to whoever can still make use of them.</summary>
    public void SetAside(string name) => KeptFile.SetAside(PathOf(name));

    private string PathOf(string name) => Folders.TryJoin(folder, $"{name}.secret", out string path)
        ? path
        : throw new ArgumentException("A secret's name must be a plain file name", nameof(name));

    private byte[]? ReadKey() => KeptFile.Read(keyPath, static data => data.Length == KeySize ? data : null);

    private byte[] CreateKey()
    {
        KeptFile.SetAside(keyPath);
        byte[] key = RandomNumberGenerator.GetBytes(KeySize);
        KeptFile.Write(keyPath, key);
        return key;
    }
}
