using Kt;

namespace Velmo.Server.Tests;

/// <summary>A small content folder, as the builder writes it.</summary>
internal static class TestContent
{
    /// <param name="hasGifts">Whether a new day brings some. There are no pictures of them.</param>
    /// <param name="bundles">Real ones, beside those that are only there to be fetched.</param>
    public static void Write(
        string folder, string dataVersion = "tables-1", bool hasGifts = true, Action<MaserDataAll>? change = null, params (string Name, byte[] File)[] bundles)
    {
        Directory.CreateDirectory(BuiltContent.FilesFolder(folder));
        var content = new BuiltContent { dataVersion = dataVersion, assetVersion = "assets-1", assetHash = "hash-1", masterData = dataVersion };
        MaserDataAll tables = TestTables.Create();
        if (!hasGifts) tables.loginBonuses = [];
        change?.Invoke(tables);
        Keep(folder, dataVersion, BinarySerializer.Serialize(tables));
        Add("news/banner", "OnDemand", Fill(3000));
        Add("thumbnail/chara", "StartApp", Fill(500_000));
        foreach ((string name, byte[] file) in bundles) Add(name, "StartApp", file);
        content.Save(folder);

        void Add(string name, string category, byte[] file)
        {
            string hash = name.Replace('/', '-');
            Keep(folder, hash, file);
            content.catalogue.bundles!.Add(name, new AssetBundleElement
            {
                bundleName = name, category = category, cacheFileName = hash, hash = hash, fileSize = file.Length,
            });
        }

        static byte[] Fill(int size) => [.. Enumerable.Range(0, size).Select(i => (byte)i)];
    }

    private static void Keep(string folder, string file, byte[] data) => FileUtility.WriteAllBytes(BuiltContent.PathOf(folder, file), data);
}
