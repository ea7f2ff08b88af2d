/*
 * Maps each file's path below its folder, with forward slashes, to its full path and write time;
 * Renew rebuilds that map and ReadFile looks names up in it.
 */
namespace Velmo.Engine;

/// <summary>Assets from the files of a folder and all below it. Of several folders, the last one that has a file counts.</summary>
public sealed class FolderAssets : AssetSet
{
    private readonly IReadOnlyList<string> folders;
    private Dictionary<string, (string Path, DateTime Written)> places = [];

    /// <summary>
    /// Needs at least one folder, as the first gives the name.
    /// </summary>
    public FolderAssets(params IReadOnlyList<string> folders) : base(Path.GetFileName(folders[0]), [])
    {
        this.folders = folders;
        Renew();
    }

    private protected override byte[] ReadFile(string file) => File.ReadAllBytes(places[file].Path);

    internal override void Renew()
    {
        Dictionary<string, (string, DateTime)> old = places, all = [];
        foreach (DirectoryInfo folder in folders.Select(static it => new DirectoryInfo(it)).Where(static it => it.Exists))
            foreach (FileInfo file in folder.EnumerateFiles("*", SearchOption.AllDirectories))
                all[Path.GetRelativePath(folder.FullName, file.FullName).Replace('\\', '/')] = (file.FullName, file.LastWriteTimeUtc);

        places = all;
        List(all.Keys.Order(StringComparer.Ordinal));
        // A deleted file yields the default pair, which differs from its old one, so it is
        // forgotten just like a file rewritten or now covered by a later folder.
        foreach ((string name, (string, DateTime) was) in old)
            if (all.GetValueOrDefault(name) != was) Forget(name);
    }
}
