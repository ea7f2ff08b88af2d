using System.IO.Compression;

namespace Velmo.Engine;

/// <summary>Assets in one file: a ZIP archive, with a word of four bytes before it where it was downloaded.</summary>
public sealed class Bundle : AssetSet
{
    /// <summary>What comes before the archive in a downloaded bundle.</summary>
    public const int HeaderSize = 4;

    /// <summary>Of one file, unpacked. Whoever claims more wants to fill the memory.</summary>
    private const long LargestFile = 48 * 1024 * 1024;

    private readonly ZipArchive archive;

    private Bundle(string name, ZipArchive archive)
        : base(name, archive.Entries.Where(static entry => !entry.FullName.EndsWith('/')).Select(static entry => entry.FullName)) =>
        this.archive = archive;

    /// <summary>None, and a warning, when the file is missing or damaged.</summary>
    /// <param name="offset"><see cref="HeaderSize"/> for a downloaded bundle, 0 for one that was shipped.</param>
    /// <param name="restore">Makes the bytes of a file readable that rests in another form.</param>
    public static Bundle? Open(string path, int offset = 0, Action<byte[]>? restore = null)
    {
        try
        {
            byte[] file = File.ReadAllBytes(path);
            if (file.Length < offset) throw new InvalidDataException("It is too short");
            restore?.Invoke(file);
            var archive = new ZipArchive(new MemoryStream(file, offset, file.Length - offset, writable: false), ZipArchiveMode.Read);
            // An archive opens from its end. Only its first entry shows whether the beginning is sound.
            if (archive.Entries.Count > 0) archive.Entries[0].Open().Dispose();
            return new Bundle(Path.GetFileName(path), archive);
        }
        catch (Exception error) when (error is InvalidDataException or IOException or UnauthorizedAccessException)
        {
            Log.Warning($"The bundle {Path.GetFileName(path)} cannot be opened: {error.Message}");
            return null;
        }
    }

    public static LoadRequest<Bundle> OpenAsync(string path, int offset = 0, Action<byte[]>? restore = null) => new(() => Open(path, offset, restore));

    private protected override byte[] ReadFile(string file)
    {
        lock (archive)
        {
            ZipArchiveEntry entry = archive.GetEntry(file)!;
            if (entry.Length > LargestFile) throw new InvalidDataException("It is too large");
            var data = new byte[entry.Length];
            using Stream stream = entry.Open();
            stream.ReadExactly(data);
            return data;
        }
    }

    private protected override void OnLeave()
    {
        base.OnLeave();
        lock (archive) archive.Dispose();
    }
}
