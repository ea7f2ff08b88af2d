namespace Velmo.Engine;

/// <summary>Assets from the files of a folder and all below it.</summary>
public sealed class FolderAssets(string folder) : AssetSet(Path.GetFileName(folder), List(folder))
{
    private protected override byte[] ReadFile(string file) => File.ReadAllBytes(Path.Combine(folder, file));

    private static IEnumerable<string> List(string folder) => Directory.Exists(folder)
        ? Directory.EnumerateFiles(folder, "*", SearchOption.AllDirectories)
            .Select(file => Path.GetRelativePath(folder, file).Replace('\\', '/'))
            .Order(StringComparer.Ordinal)
        : [];
}
