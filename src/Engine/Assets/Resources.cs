namespace Velmo.Engine;

/// <summary>What is shipped with the program, by path without extension: <c>Resources.Load&lt;Texture&gt;("Title/logo")</c>.</summary>
public static class Resources
{
    private static readonly List<string> Places = [Path.Combine(Folders.Package, "Resources")];
    private static readonly Lazy<FolderAssets> Shipped = new(static () => new FolderAssets(Places));

    /// <summary>Lays a folder over those that are there, before anything is loaded. It may come into being later.</summary>
    public static void Add(string folder) => Places.Add(folder);

    /// <summary>Looks for files that have come or changed since.</summary>
    public static void Renew() => Shipped.Value.Renew();

    public static bool Contains(string path) => Shipped.Value.Contains(path);

    /// <summary>A whole file, by its full name; none when it does not lie there.</summary>
    public static byte[]? Read(string file) =>
        Enumerable.Reverse(Places).Select(place => FileStore.Read(Path.Combine(place, file))).FirstOrDefault(static data => data is not null);

    /// <summary>None when nothing of this kind lies there.</summary>
    public static T? Load<T>(string path) where T : class => Shipped.Value.Load<T>(path);

    public static List<T> LoadAll<T>(string folder) where T : class => Shipped.Value.LoadAll<T>(folder);

    public static LoadRequest<T> LoadAsync<T>(string path) where T : class => Shipped.Value.LoadAsync<T>(path);

    /// <summary>Destroys one asset for every holder. Whoever asks for it afterwards gets it made anew.</summary>
    public static void Unload(object asset) => Shipped.Value.Unload(asset);

    /// <summary>The assets of one folder alone; none when there is no such folder.</summary>
    public static FolderAssets? Open(string folder)
    {
        string[] found = [.. Places.Select(place => Folders.TryJoin(place, folder, out string path) ? path : "").Where(Directory.Exists)];
        return found.Length > 0 ? new FolderAssets(found) : null;
    }
}
