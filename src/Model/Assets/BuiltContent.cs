using Kt;

namespace Velmo;

/// <summary>
/// What the content builder has made. One small file names all others, which are called by their own fingerprints: replacing it replaces
/// everything at once, and a server that still reads the old one finds its files.
/// </summary>
[MessagePackObject(true)]
public sealed class BuiltContent
{
    private const string IndexName = "index";

    /// <summary>Changes with the tables.</summary>
    public string dataVersion = "";

    /// <summary>Changes with the bundles, as does <see cref="assetHash"/>.</summary>
    public string assetVersion = "";

    public string assetHash = "";

    /// <summary>Each bundle lies in the file of its hash.</summary>
    public AssetBundleInfo catalogue = new();

    /// <summary>The file that holds all tables, as <see cref="MaserDataAll"/>.</summary>
    public string masterData = "";

    /// <summary>Files that count as the program's own resources: path there, file here.</summary>
    public Dictionary<string, string> shipped = [];

    /// <summary>What everything was made from; for the builder alone.</summary>
    public Dictionary<string, string> stamps = [];

    /// <summary>None when nothing has been built yet, or when the index is damaged: it is built anew then.</summary>
    public static BuiltContent? Load(string folder)
    {
        string path = Path.Join(folder, IndexName);
        try
        {
            return File.Exists(path) ? BinarySerializer.Deserialize<BuiltContent>(File.ReadAllBytes(path)) : null;
        }
        catch (MessagePackSerializationException)
        {
            return null;
        }
    }

    public static string FilesFolder(string folder) => Path.Join(folder, "files");

    /// <summary>The program looks here as well for what is shipped with it.</summary>
    public static string ShippedFolder(string folder) => Path.Join(folder, "shipped");

    /// <param name="file">A name from this index, never one from outside.</param>
    public static string PathOf(string folder, string file) => Path.Join(FilesFolder(folder), file);

    public void Save(string folder) => FileUtility.WriteAllBytes(Path.Join(folder, IndexName), BinarySerializer.Serialize(this));
}
