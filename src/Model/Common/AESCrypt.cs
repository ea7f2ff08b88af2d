using System.Security.Cryptography;
using System.Text;

namespace Kt;

/// <summary>A cipher with one key and vector for any number of texts. Whatever cannot be read or written gives none.</summary>
public sealed class AESCrypt
{
    private const int BlockSize = 128;

    private readonly Aes aesAlgo = Aes.Create();

    public AESCrypt(string key, byte[]? iv, int keySize, CipherMode mode, PaddingMode padding)
    {
        byte[] keyBytes = Encoding.UTF8.GetBytes(key);
        iv ??= keyBytes;
        RequireLength("Key", keyBytes, keySize / 8);
        RequireLength("IV", iv, BlockSize / 8);

        aesAlgo.Mode = mode;
        aesAlgo.KeySize = keySize;
        aesAlgo.Padding = padding;
        aesAlgo.Key = keyBytes;
        aesAlgo.IV = iv;
    }

    /// <summary>Encrypts everything from <paramref name="offset"/> on.</summary>
    public byte[]? Encrypt(byte[] bytes, int offset = 0) => Transform(aesAlgo.CreateEncryptor, bytes, offset);

    /// <summary>Decrypts everything from <paramref name="offset"/> on.</summary>
    public byte[]? DecryptBytes(byte[] bytes, int offset = 0) => Transform(aesAlgo.CreateDecryptor, bytes, offset);

    private static byte[]? Transform(Func<ICryptoTransform> create, byte[] bytes, int offset)
    {
        try
        {
            using ICryptoTransform transform = create();
            return transform.TransformFinalBlock(bytes, offset, bytes.Length - offset);
        }
        catch (Exception)
        {
            return null;
        }
    }

    private static void RequireLength(string name, byte[] bytes, int length)
    {
        if (bytes.Length != length) throw new ArgumentException($"{name} must be exactly {length} bytes long!");
    }
}
