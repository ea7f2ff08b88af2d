using System.Text;

namespace Velmo;

/// <summary>
/// Keeps the last master data on this device: the tables in one file, their version in another. While the tables change there is no
/// version, so the two never disagree. Any thread may use it.
/// </summary>
internal sealed class MasterDataCache(string folder)
{
    private const string VERSION_DATA_NAME = "version";
    private const string MASTER_DATA_NAME = "Nryo3h9CRkVELjrh";

    private readonly AESCrypt crypt = Settings.Current.MasterData.CreateCrypt();

    private string VersionPath => $"{folder}/{VERSION_DATA_NAME}";

    private string TablesPath => $"{folder}/{MASTER_DATA_NAME}";

    /// <summary>Empty when there are no tables that one could use.</summary>
    public string LoadVersion() => Read(VersionPath, static bytes => Json.Read<VersionData>(Encoding.UTF8.GetString(bytes)).DataVersion) ?? "";

    /// <summary>None without a file. A damaged one is logged and deleted.</summary>
    public CachedMaserDataAll? LoadTables() => Read(TablesPath, static bytes => BinarySerializer.Deserialize<CachedMaserDataAll>(bytes));

    /// <summary>Whether all was written. A failure is logged and leaves no version.</summary>
    public bool Save(CachedMaserDataAll tables, string version) => Safely.Run(() =>
    {
        Directory.CreateDirectory(folder);
        File.Delete(VersionPath);
        FileUtility.WriteAllBytes(TablesPath, crypt.Encrypt(BinarySerializer.Serialize(tables))!);
        FileUtility.WriteAllBytes(VersionPath, crypt.Encrypt(Encoding.UTF8.GetBytes(Json.Write(new VersionData { DataVersion = version })))!);
    });

    public void Delete()
    {
        if (Directory.Exists(folder)) FileUtility.DeleteDirectoryAll(folder, deleteMine: false);
    }

    private T? Read<T>(string path, Func<byte[], T?> read) where T : class
    {
        if (!File.Exists(path)) return null;
        try
        {
            byte[] bytes = crypt.DecryptBytes(FileUtility.ReadAllBytes(path)) ?? throw new InvalidDataException("The cached master data cannot be decrypted");
            return read(bytes);
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            File.Delete(path);
            return null;
        }
    }

    private struct VersionData
    {
        public string? DataVersion;
    }
}
