using Kt;

namespace Velmo.Server;

/// <summary>What the content builder has made, as this server hands it out from its start to its end.</summary>
internal sealed class GameContent
{
    private readonly string folder;
    private readonly BuiltContent index;
    private readonly Lazy<MaserDataAll> tables;
    private readonly Lazy<CachedMaserDataAll> lookup;
    private readonly Lazy<byte[]> tablesReply;
    private readonly Lazy<byte[]> catalogueReply;

    public GameContent(string folder, AESCrypt crypt)
    {
        this.folder = folder;
        index = BuiltContent.Load(folder)
            ?? throw new InvalidDataException($"There is no content in {folder}: ./play content build makes it");
        byte[] ReadTables() => File.ReadAllBytes(BuiltContent.PathOf(folder, index.masterData));
        tables = new(() => BinarySerializer.Deserialize<MaserDataAll>(ReadTables())!);
        lookup = new(() => new CachedMaserDataAll(tables.Value));
        tablesReply = new(() => crypt.Encrypt(ReadTables())!);
        catalogueReply = new(() => crypt.Encrypt(BinarySerializer.Serialize(index.catalogue))!);
    }

    public string DataVersion => index.dataVersion;

    public string AssetVersion => index.assetVersion;

    public string AssetHash => index.assetHash;

    public MaserDataAll Tables => tables.Value;

    /// <summary>The same tables by their ids.</summary>
    public CachedMaserDataAll Lookup => lookup.Value;

    /// <summary>Encoded once, since it is large and the same for everyone.</summary>
    public byte[] TablesReply => tablesReply.Value;

    public byte[] CatalogueReply => catalogueReply.Value;

    /// <returns>None for every name that the catalogue does not hold.</returns>
    public string? FindBundle(string name) =>
        index.catalogue.bundles!.TryGetValue(name, out AssetBundleElement? bundle) ? BuiltContent.PathOf(folder, bundle.hash!) : null;
}
