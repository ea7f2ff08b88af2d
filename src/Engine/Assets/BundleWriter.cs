using System.Buffers.Binary;
using System.IO.Compression;

namespace Velmo.Engine;

/// <summary>Packs files into a bundle. The same files give the same bytes, whenever and wherever.</summary>
public static class BundleWriter
{
    // The first date that an archive can hold.
    private static readonly DateTimeOffset NoDate = new(1980, 1, 1, 0, 0, 0, TimeSpan.Zero);

    // A plain file that everyone may read, as Unix says it.
    private const int Rights = unchecked((int)0x81A4_0000);
    private const byte Unix = 3;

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
                entry.ExternalAttributes = Rights;
                using Stream stream = entry.Open();
                stream.Write(data);
            }
        }

        byte[] bytes = packed.ToArray();
        HideSystem(bytes);
        return bytes;
    }

    /// <summary>The list at the end of an archive tells on which system each entry was packed.</summary>
    private static void HideSystem(Span<byte> archive)
    {
        ReadOnlySpan<byte> end = archive[^22..];
        int count = BinaryPrimitives.ReadUInt16LittleEndian(end[10..]);
        Span<byte> entry = archive[BinaryPrimitives.ReadInt32LittleEndian(end[16..])..];
        for (; count > 0; count--)
        {
            entry[5] = Unix;
            entry = entry[(46 + BinaryPrimitives.ReadUInt16LittleEndian(entry[28..]) + BinaryPrimitives.ReadUInt16LittleEndian(entry[30..]))..];
        }
    }
}
