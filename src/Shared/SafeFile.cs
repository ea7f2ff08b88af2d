namespace Velmo.Shared;

/// <summary>Replaces a file whole or not at all: a crash, a full disk or a pulled plug leaves the old one.</summary>
internal sealed class SafeFile : IDisposable
{
    public const string UnfinishedEnding = ".tmp";

    private readonly string path;
    private readonly string beside;
    private readonly FileStream stream;

    /// <summary>Begins a new version of a file; without <see cref="Replace"/> the old one stays.</summary>
    public SafeFile(string path)
    {
        this.path = path;
        // One name for each writer, so that two of them never mix their bytes.
        beside = $"{path}.{Guid.NewGuid():N}{UnfinishedEnding}";
        // It keeps its lock until it has its place: whoever tidies up takes it for unfinished otherwise. Without a buffer a full disk shows
        // while it is written, and not when it is closed.
        stream = new FileStream(beside, FileMode.CreateNew, FileAccess.Write, FileShare.Delete, bufferSize: 0);
    }

    /// <summary>None without a file.</summary>
    public static byte[]? Read(string path) => File.Exists(path) ? File.ReadAllBytes(path) : null;

    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        using var file = new SafeFile(path);
        file.Write(data);
        file.Replace();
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
                // Its writer is alive.
            }
        }
    }

    public void Write(ReadOnlySpan<byte> data) => stream.Write(data);

    /// <param name="flushToDisk">Whether it must outlast a pulled plug from now on.</param>
    public void Replace(bool flushToDisk = true)
    {
        stream.Flush(flushToDisk);
        File.Move(beside, path, overwrite: true);
        stream.Dispose();
    }

    public void Dispose()
    {
        stream.Dispose();
        File.Delete(beside);
    }
}
