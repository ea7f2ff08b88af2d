using Velmo.Shared;

namespace Velmo.Engine;

/// <summary>Whole files. Writing replaces a file whole or not at all.</summary>
public static class FileStore
{
    /// <summary>Of a file that is being written. Only a program that was killed leaves one.</summary>
    public const string UnfinishedEnding = SafeFile.UnfinishedEnding;

    public static byte[]? Read(string path) => SafeFile.Read(path);

    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        SafeFile.Write(path, data);
    }

    /// <inheritdoc cref="SafeFile.DeleteUnfinished"/>
    public static void DeleteUnfinished(string folder) => SafeFile.DeleteUnfinished(folder);
}
