using Kt;

namespace Velmo.Server.Tests;

/// <summary>A small content folder, as the builder writes it.</summary>
internal static class TestContent
{
    /// <param name="hasGifts">Whether a new day brings some. There are no pictures of them.</param>
    public static void Write(string folder, string dataVersion = "tables-1", bool hasGifts = true, Action<MaserDataAll>? change = null)
    {
        Directory.CreateDirectory(BuiltContent.FilesFolder(folder));
        var content = new BuiltContent { dataVersion = dataVersion, assetVersion = "assets-1", assetHash = "hash-1", masterData = dataVersion };
        MaserDataAll tables = TestTables.Create();
        if (!hasGifts) tables.loginBonuses = [];
        change?.Invoke(tables);
        Keep(folder, dataVersion, BinarySerializer.Serialize(tables));
        foreach ((string name, string category, int size) in
            ((string, string, int)[])[("news/banner", "OnDemand", 3000), ("thumbnail/chara", "StartApp", 500_000)])
        {
            string hash = name.Replace('/', '-');
            Keep(folder, hash, [.. Enumerable.Range(0, size).Select(i => (byte)i)]);
            content.catalogue.bundles!.Add(name, new AssetBundleElement
            {
                bundleName = name, category = category, cacheFileName = hash, hash = hash, fileSize = size,
            });
        }

        content.Save(folder);
    }

    private static void Keep(string folder, string file, byte[] data) => FileUtility.WriteAllBytes(BuiltContent.PathOf(folder, file), data);
}
