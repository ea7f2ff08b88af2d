using System.Collections;
using Velmo.Shared;

namespace Velmo.Engine;

/// <summary>Whole files, read at once or a piece a frame. Writing replaces a file whole or not at all.</summary>
public static class FileStore
{
    /// <summary>Of a file that is being written. Only a program that was killed leaves one.</summary>
    public const string UnfinishedEnding = SafeFile.UnfinishedEnding;

    /// <summary>What one frame reads or writes of a large file.</summary>
    public const int PieceSize = 262_144;

    public static byte[]? Read(string path) => File.Exists(path) ? File.ReadAllBytes(path) : null;

    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        SafeFile.Write(path, data);
    }

    public static void Append(string path, ReadOnlySpan<byte> data)
    {
        using var file = new FileStream(path, FileMode.Append, FileAccess.Write);
        file.Write(data);
    }

    /// <summary>For a routine: one piece a frame, then the whole.</summary>
    public static IEnumerator ReadInPieces(string path, Action<byte[]> onRead)
    {
        using FileStream file = File.OpenRead(path);
        var data = new byte[file.Length];
        for (int at = 0; at < data.Length;)
        {
            int read = file.Read(data, at, Math.Min(PieceSize, data.Length - at));
            if (read == 0) throw new EndOfStreamException($"{path} became shorter while it was read");
            at += read;
            yield return null;
        }

        onRead(data);
    }
}
