using Velmo.Shared;

namespace Velmo.Engine;

/// <summary>Whole files. Writing replaces a file whole or not at all.</summary>
public static class FileStore
{
    /// <summary>Of a file that is being written. Only a program that was killed leaves one.</summary>
    public const string UnfinishedEnding = SafeFile.UnfinishedEnding;

    public static byte[]? Read(string path) => File.Exists(path) ? File.ReadAllBytes(path) : null;

    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        Directory.CreateDirectory(Path.GetDirectoryName(Path.GetFullPath(path))!);
        SafeFile.Write(path, data);
    }

    /// <summary>Deletes what a program that was killed left half written, in a folder and all below it. What another one writes just now stays.</summary>
    public static void DeleteUnfinished(string folder)
    {
        foreach (string path in Directory.GetFiles(folder, $"*{UnfinishedEnding}", SearchOption.AllDirectories))
        {
            try
            {
                new FileStream(path, FileMode.Open, FileAccess.Write, FileShare.None, bufferSize: 0, FileOptions.DeleteOnClose).Dispose();
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                Log.Info($"{path} stays: {error.Message}");
            }
        }
    }
}
