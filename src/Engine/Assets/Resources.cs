namespace Velmo.Engine;

/// <summary>What is shipped with the program, by path without extension: <c>Resources.Load&lt;Texture&gt;("Title/logo")</c>.</summary>
public static class Resources
{
    private static readonly Lazy<FolderAssets> Shipped = new(static () => new FolderAssets(Path.Combine(Folders.Package, "Resources")));

    /// <summary>None when nothing of this kind lies there.</summary>
    public static T? Load<T>(string path) where T : class => Shipped.Value.Load<T>(path);

    public static List<T> LoadAll<T>(string folder) where T : class => Shipped.Value.LoadAll<T>(folder);

    public static LoadRequest<T> LoadAsync<T>(string path) where T : class => Shipped.Value.LoadAsync<T>(path);
}
