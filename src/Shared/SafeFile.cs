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
        // It keeps its lock until it has its place: whoever tidies up takes it for unfinished otherwise.
        stream = new FileStream(beside, FileMode.CreateNew, FileAccess.Write, FileShare.Delete);
    }

    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        using var file = new SafeFile(path);
        file.Write(data);
        file.Replace();
    }

    public void Write(ReadOnlySpan<byte> data) => stream.Write(data);

    public void Replace()
    {
        stream.Flush(flushToDisk: true);
        File.Move(beside, path, overwrite: true);
        stream.Dispose();
    }

    public void Dispose()
    {
        stream.Dispose();
        File.Delete(beside);
    }
}
