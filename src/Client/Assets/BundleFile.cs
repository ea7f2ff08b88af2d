using System.Buffers.Binary;

namespace Velmo;

/// <summary>
/// A downloaded bundle on the disk. A word at its beginning tells whether the 128 bytes after it are scrambled, as they are whenever
/// nobody uses the bundle. Loading and unloading change these bytes in place.
/// </summary>
internal static class BundleFile
{
    private const int CRYPT_HEADER_SIZE = Bundle.HeaderSize;
    private const int CRYPT_BUFFER_SIZE = 128;
    private const int CRYPT_INVERSE_BIT_ON = 16;
    private const int CRYPT_INVERSE_BIT_OFF = 32;

    /// <summary>Makes it readable.</summary>
    /// <returns>False when its header did not tell the truth: a program ended while it changed the file.</returns>
    public static bool Unlock(string path)
    {
        bool isTrue = true;
        Change(path, start =>
        {
            bool isScrambled = HeaderOf(start) == CRYPT_INVERSE_BIT_ON;
            isTrue = BeginsAsArchive(start) != isScrambled;
            Restore(start);
            if (isScrambled) BinaryPrimitives.WriteInt32LittleEndian(start, CRYPT_INVERSE_BIT_OFF);
        });
        return isTrue;
    }

    /// <summary>Scrambles it again. One that came anew meanwhile is scrambled already.</summary>
    public static void Lock(string path) => Change(path, static start =>
    {
        if (HeaderOf(start) == CRYPT_INVERSE_BIT_ON) return;
        Invert(start);
        BinaryPrimitives.WriteInt32LittleEndian(start, CRYPT_INVERSE_BIT_ON);
    });

    /// <summary>
    /// Makes the bytes of such a file readable if they are not. The content tells, not the header: another game on the same cache may
    /// scramble the file at any moment, and in a cache that nobody may write it stays scrambled.
    /// </summary>
    public static void Restore(byte[] file)
    {
        if (!BeginsAsArchive(file)) Invert(file);
    }

    private static void Change(string path, Action<byte[]> change)
    {
        if (!File.Exists(path)) return;
        try
        {
            using var file = new FileStream(path, FileMode.Open, FileAccess.ReadWrite, FileShare.Read, bufferSize: 0);
            byte[] start = new byte[Math.Min(file.Length, CRYPT_HEADER_SIZE + CRYPT_BUFFER_SIZE)];
            if (start.Length < CRYPT_HEADER_SIZE) return;
            file.ReadExactly(start);
            change(start);
            file.Position = 0;
            file.Write(start);
        }
        catch (Exception exception) when (exception is IOException or UnauthorizedAccessException)
        {
            // It can be read in either state.
            Log.Warning($"{Path.GetFileName(path)} stays as it is: {exception.Message}");
        }
    }

    private static int HeaderOf(byte[] file) => BinaryPrimitives.ReadInt32LittleEndian(file);

    private static bool BeginsAsArchive(byte[] file) => file.AsSpan(CRYPT_HEADER_SIZE).StartsWith("PK"u8);

    private static void Invert(byte[] file) => BundleHeader.Scramble(file.AsSpan(CRYPT_HEADER_SIZE));
}
