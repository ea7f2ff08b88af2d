using System.Buffers.Binary;
using Kt;
using Velmo.Engine;

namespace Velmo;

/// <summary>
/// A downloaded bundle on the disk. A word at its beginning tells whether the 128 bytes after it are scrambled, as they are whenever
/// nobody uses the bundle. Loading and unloading change these bytes in place.
/// </summary>
internal static class BundleFile
{
    private const int CRYPT_HEADER_SIZE = 4;
    private const int CRYPT_BUFFER_SIZE = 128;
    private const int CRYPT_INVERSE_BIT_ON = 16;
    private const int CRYPT_INVERSE_BIT_OFF = 32;

    /// <summary>Makes it readable. False when there is no such file.</summary>
    public static bool Unlock(string path)
    {
        if (!File.Exists(path)) return false;
        using FileStream file = Open(path);
        Change(file, CRYPT_INVERSE_BIT_ON, CRYPT_INVERSE_BIT_OFF);
        if (BeginsAsArchive(file)) return true;

        // A program that ended while it changed the file leaves a header that does not tell the truth.
        Log.Warning($"失敗したので反転してトライ{Path.GetFileName(path)}");
        Invert(file);
        return true;
    }

    /// <summary>Scrambles it again. One that came anew meanwhile is scrambled already.</summary>
    public static void Lock(string path)
    {
        try
        {
            if (!File.Exists(path)) return;
            using FileStream file = Open(path);
            Change(file, CRYPT_INVERSE_BIT_OFF, CRYPT_INVERSE_BIT_ON);
        }
        catch (IOException exception)
        {
            LogUtility.LogException(exception);
        }
    }

    private static void Change(FileStream file, int from, int to)
    {
        Span<byte> header = stackalloc byte[CRYPT_HEADER_SIZE];
        if (file.ReadAtLeast(header, CRYPT_HEADER_SIZE, throwOnEndOfStream: false) < CRYPT_HEADER_SIZE) return;
        if (BinaryPrimitives.ReadInt32LittleEndian(header) != from) return;
        Invert(file);
        BinaryPrimitives.WriteInt32LittleEndian(header, to);
        file.Position = 0;
        file.Write(header);
    }

    private static bool BeginsAsArchive(FileStream file)
    {
        Span<byte> start = stackalloc byte[2];
        file.Position = CRYPT_HEADER_SIZE;
        return file.ReadAtLeast(start, start.Length, throwOnEndOfStream: false) == start.Length && start.SequenceEqual("PK"u8);
    }

    private static void Invert(FileStream file)
    {
        byte[]? content = new byte[CRYPT_BUFFER_SIZE];
        file.Position = CRYPT_HEADER_SIZE;
        int length = file.ReadAtLeast(content, CRYPT_BUFFER_SIZE, throwOnEndOfStream: false);
        SystemUtility.InvertedBytesAB(ref content, length);
        file.Position = CRYPT_HEADER_SIZE;
        file.Write(content!, 0, length);
    }

    private static FileStream Open(string path) => new(path, FileMode.Open, FileAccess.ReadWrite, FileShare.Read);
}
