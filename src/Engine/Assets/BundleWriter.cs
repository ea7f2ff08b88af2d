using System.IO.Compression;

namespace Velmo.Engine;

/// <summary>Packs files into a bundle. The same files give the same bytes, whenever and wherever.</summary>
public static class BundleWriter
{
    // The first date that an archive can hold.
    private static readonly DateTimeOffset NoDate = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);

    public static byte[] Write(IEnumerable<(string Name, byte[] Data)> files)
    {
        using var packed = new MemoryStream();
        using (var archive = new ZipArchive(packed, ZipArchiveMode.Create, leaveOpen: true))
        {
            foreach ((string name, byte[] data) in files)
            {
                // Pictures and sounds are packed already.
                ZipArchiveEntry entry = archive.CreateEntry(name, CompressionLevel.NoCompression);
                entry.LastWriteTime = NoDate;
                using Stream stream = entry.Open();
                stream.Write(data);
            }
        }

        return packed.ToArray();
    }
}
