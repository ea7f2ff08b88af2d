/*
 * Turns the files on a Shelf and the serialised tables into files named after their own bytes, and
 * records them in a BuiltContent. Pack does the bundles first, because the asset hash is taken
 * from the finished catalogue. A bundle is carried over from the old content while its stamp is
 * the same and its file still exists; otherwise it goes through PackFiles, Wrap and Keep.
 */
using Kt;
using Velmo.Engine;

namespace Velmo.Content;

/// <summary>Packs what was made into the files that the server hands out and the program ships, and writes their catalogue.</summary>
internal sealed class Packer(string folder, int cores, Action<string> log)
{
    private const int ScrambledMark = 16;

    /// <summary>Bundles are packed anew when it changes.</summary>
    private static readonly string Code = Step.StampOf(PackFiles);

    public BuiltContent Pack(Shelf shelf, MaserDataAll tables, BuiltContent? old)
    {
        Directory.CreateDirectory(BuiltContent.FilesFolder(folder));
        var content = new BuiltContent();
        PackBundles(content, shelf, old);
        foreach (string file in shelf.FilesIn(FilePlace.Shipped)) content.shipped[file] = Keep(shelf.Read(FilePlace.Shipped, file));

        content.masterData = Keep(BinarySerializer.Serialize(tables));
        content.dataVersion = content.masterData;
        // Covers name, hash and category, so a bundle that only moves to another category gives a
        // new version as well. Tables and shipped files do not count here.
        content.assetHash = Fingerprint.Of(content.catalogue.bundles!.Values
            .SelectMany(bundle => (string[])[bundle.bundleName!, bundle.hash!, bundle.category!]));
        content.assetVersion = content.assetHash;
        content.catalogue.version = content.assetVersion;
        if (content.dataVersion != old?.dataVersion) log("The tables have changed.");
        return content;
    }

    /// <summary>A bundle as the server hands it out.</summary>
    public static byte[] Wrap(IEnumerable<(string Name, byte[] Data)> files)
    {
        byte[] archive = BundleWriter.Write(files);
        BundleHeader.Scramble(archive);
        return [.. BitConverter.GetBytes(ScrambledMark), .. archive];
    }

    private void PackBundles(BuiltContent content, Shelf shelf, BuiltContent? old)
    {
        string[] names = [.. shelf.Bundles];
        var elements = new AssetBundleElement[names.Length];
        // Workers fill only their own slot of the array. The catalogue and the stamps are filled
        // afterwards on one thread, in the order of the names.
        Parallelism.ForEach([.. Enumerable.Range(0, names.Length)], cores, i =>
        {
            AssetBundleElement? known = old?.catalogue.bundles!.GetValueOrDefault(names[i]);
            // An equal stamp is not enough: if the file has been deleted, the catalogue would name
            // a hash that nobody can read.
            bool isCurrent = known is not null && old!.stamps.GetValueOrDefault(names[i]) == StampOf(names[i], shelf)
                && File.Exists(BuiltContent.PathOf(folder, known.hash!));
            elements[i] = isCurrent ? known! : PackBundle(names[i], shelf);
            // Compares hashes, so a bundle that was packed anew but came out the same is not
            // logged.
            if (elements[i].hash != known?.hash) log($"          {names[i]}, {elements[i].fileSize / 1024.0:0} KB");
        });
        foreach (AssetBundleElement element in elements)
        {
            element.category = BundleCategories.Of(element.bundleName!).ToString(); // Also of those that stay as they were.
            content.catalogue.bundles!.Add(element.bundleName!, element);
            content.stamps.Add(element.bundleName!, StampOf(element.bundleName!, shelf));
        }
    }

    /// <summary>
    /// The shelf's part is made of file names and the stamps of their steps, not of bytes: a step
    /// that is made again repacks each bundle that it adds to.
    /// </summary>
    private static string StampOf(string bundle, Shelf shelf) => Fingerprint.Of([shelf.StampOf(bundle), Code]);

    private AssetBundleElement PackBundle(string name, Shelf shelf)
    {
        byte[] bundle = PackFiles(name, shelf);
        return new AssetBundleElement
        {
            bundleName = name,
            cacheFileName = name.Replace('/', '.'),
            cacheDirectoryName = "",
            hash = Keep(bundle),
            fileSize = bundle.Length,
            dependencies = [],
            paths = [],
        };
    }

    /// <summary>
    /// Must stay static, since Code takes its stamp from this method before there is any Packer.
    /// </summary>
    private static byte[] PackFiles(string bundle, Shelf shelf)
    {
        List<(string, byte[])> files = [.. shelf.FilesIn(bundle).Select(file => (file, shelf.Read(bundle, file)))];
        if (SoundManifest.For(shelf.FilesIn(bundle)) is { } manifest) files.Add(manifest);
        return Wrap(files);
    }

    /// <summary>
    /// Returns the name that the catalogue stores. A file that already has this name is taken to
    /// hold the same bytes and is not written again.
    /// </summary>
    private string Keep(byte[] data)
    {
        string name = Fingerprint.Of(data);
        string path = BuiltContent.PathOf(folder, name);
        if (!File.Exists(path)) FileUtility.WriteAllBytes(path, data);
        return name;
    }
}
