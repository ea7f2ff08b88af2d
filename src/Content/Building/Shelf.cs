using System.IO.Compression;

namespace Velmo.Content;

/// <summary>
/// What the steps have made: every file by its place, read only when someone wants it. Tables and checks look things up here.
/// </summary>
internal class Shelf
{
    private readonly SortedDictionary<string, SortedDictionary<string, (string Archive, string Stamp)>> bundles =
        new(StringComparer.Ordinal);

    /// <summary>All but those that come with the program.</summary>
    public IEnumerable<string> Bundles => bundles.Keys.Where(bundle => bundle != FilePlace.Shipped);

    public void Add(string archive, string stamp, string maker, Faults faults)
    {
        using ZipArchive files = ZipFile.OpenRead(archive);
        foreach (ZipArchiveEntry entry in files.Entries)
        {
            (string bundle, string file) = FilePlace.Parse(entry.FullName);
            if (!bundles.TryGetValue(bundle, out SortedDictionary<string, (string, string)>? inside))
                bundles[bundle] = inside = new(StringComparer.Ordinal);
            if (!inside.TryAdd(file, (archive, stamp))) faults.Add(maker, $"\"{file}\" in \"{bundle}\" is made by another step too");
        }
    }

    public bool Has(string bundle) => bundles.ContainsKey(bundle);

    /// <summary>Whether a bundle holds an asset of this name, whatever its extension.</summary>
    public virtual bool Has(string bundle, string asset) => FilesIn(bundle).Any(file => Path.GetFileNameWithoutExtension(file) == asset);

    public IEnumerable<string> FilesIn(string bundle) => bundles.TryGetValue(bundle, out var inside) ? inside.Keys : [];

    /// <summary>Changes when one of the bundle's files is made anew.</summary>
    public string StampOf(string bundle) => Fingerprint.Of(bundles[bundle].SelectMany(file => (string[])[file.Key, file.Value.Stamp]));

    public byte[] Read(string bundle, string file)
    {
        using ZipArchive archive = ZipFile.OpenRead(bundles[bundle][file].Archive);
        ZipArchiveEntry entry = archive.GetEntry(new FilePlace(bundle, file).ToString())!;
        var data = new byte[entry.Length];
        using Stream stream = entry.Open();
        stream.ReadExactly(data);
        return data;
    }
}
