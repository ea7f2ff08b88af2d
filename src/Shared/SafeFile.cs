namespace Velmo.Shared;

/// <summary>Replaces a file whole or not at all: a crash, a full disk or a pulled plug leaves the old one.</summary>
internal static class SafeFile
{
    private const string UnfinishedMark = ".tmp";

    public static void Write(string path, ReadOnlySpan<byte> data)
    {
        // One name for each writer, so that two of them never mix their bytes.
        string beside = $"{path}.{Guid.NewGuid():N}{UnfinishedMark}";
        try
        {
            using (var file = new FileStream(beside, FileMode.CreateNew, FileAccess.Write, FileShare.None))
            {
                file.Write(data);
                file.Flush(flushToDisk: true);
            }

            File.Move(beside, path, overwrite: true);
        }
        catch
        {
            File.Delete(beside);
            throw;
        }
    }
}
