using System.Diagnostics.CodeAnalysis;
using System.Security.Cryptography;

namespace Velmo.Shared;

/// <summary>A file that must not be lost. A copy lies beside it and begins with a checksum: whichever of the two is damaged, the other one mends it.</summary>
internal static class KeptFile
{
    private const int ChecksumSize = SHA256.HashSizeInBytes;

    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        // The copy first: whoever is killed in between finds the new data in it.
        WriteCopy(path, data);
        SafeFile.Write(path, data);
    }

    /// <summary>What was written last, or none when nothing was.</summary>
    /// <param name="open">Gives none, or raises an error, for data that make no sense.</param>
    public static T? Read<T>(string path, Func<byte[], T?> open) where T : class
    {
        if (ReadCopy(path) is { } copy)
        {
            Try(() => Restore(path, out _));
            return open(copy);
        }

        if (SafeFile.Read(path) is not { } file || open(file) is not { } opened) return null;
        Try(() => WriteCopy(path, file));
        return opened;
    }

    public static bool Exists(string path) => File.Exists(path) || File.Exists(CopyOf(path));

    public static void Delete(string path)
    {
        File.Delete(path);
        DeleteCopy(path);
    }

    /// <summary>For a file that something else writes.</summary>
    public static void Copy(string path) => Try(() => WriteCopy(path, File.ReadAllBytes(path)));

    public static void DeleteCopy(string path) => File.Delete(CopyOf(path));

    /// <summary>Puts a sound copy in the place of a file that is not the same. Whether there was need and a way.</summary>
    /// <param name="aside">Where the file lies now.</param>
    public static bool Restore(string path, [NotNullWhen(true)] out string? aside)
    {
        aside = null;
        if (ReadCopy(path) is not { } copy || SafeFile.Read(path) is { } file && file.SequenceEqual(copy)) return false;
        aside = FreeNameFor(path);
        if (File.Exists(path)) File.Move(path, aside);
        SafeFile.Write(path, copy);
        return true;
    }

    /// <summary>Makes room for a new file. Whoever can still mend the old one finds it under another name, with its copy.</summary>
    public static void SetAside(string path)
    {
        string aside = FreeNameFor(path);
        if (File.Exists(path)) File.Move(path, aside);
        if (File.Exists(CopyOf(path))) File.Move(CopyOf(path), CopyOf(aside));
    }

    private static string CopyOf(string path) => $"{path}.copy";

    /// <summary>None without a sound one.</summary>
    private static byte[]? ReadCopy(string path)
    {
        if (SafeFile.Read(CopyOf(path)) is not { Length: > ChecksumSize } copy) return null;
        byte[] data = copy[ChecksumSize..];
        return SHA256.HashData(data).AsSpan().SequenceEqual(copy.AsSpan(0, ChecksumSize)) ? data : null;
    }

    /// <summary>It need not be on the disk at once: while it is not, the file itself tells all.</summary>
    private static void WriteCopy(string path, ReadOnlySpan<byte> data)
    {
        using var copy = new SafeFile(CopyOf(path));
        copy.Write(SHA256.HashData(data));
        copy.Write(data);
        copy.Replace(flushToDisk: false);
    }

    private static string FreeNameFor(string path)
    {
        string aside = $"{path}.old";
        for (int number = 2; Exists(aside); number++) aside = $"{path}.old-{number}";
        return aside;
    }

    /// <summary>Reading goes on when nothing can be written.</summary>
    private static void Try(Action write)
    {
        try
        {
            write();
        }
        catch (Exception error) when (error is IOException or UnauthorizedAccessException)
        {
            // The next reader tries again.
        }
    }
}
