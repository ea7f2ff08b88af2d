using Kt;

namespace Velmo.Server;

/// <summary>What the content builder has made, as this server hands it out from its start to its end.</summary>
internal sealed class GameContent
{
    private readonly string folder;
    private readonly BuiltContent index;

    /// <exception cref="InvalidDataException">There is no content, or its tables contradict themselves.</exception>
    public GameContent(string folder, AESCrypt crypt)
    {
        this.folder = folder;
        index = BuiltContent.Load(folder)
            ?? throw new InvalidDataException($"There is no content in {folder}: ./play content build makes it");
        byte[] tables = File.ReadAllBytes(BuiltContent.PathOf(folder, index.masterData));
        Tables = BinarySerializer.Deserialize<MaserDataAll>(tables)!;
        Lookup = new CachedMaserDataAll(Tables);
        TablesReply = crypt.Encrypt(tables)!;
        CatalogueReply = crypt.Encrypt(BinarySerializer.Serialize(index.catalogue))!;
    }

    public string DataVersion => index.dataVersion;

    public string AssetVersion => index.assetVersion;

    public string AssetHash => index.assetHash;

    public MaserDataAll Tables { get; }

    /// <summary>The same tables by their ids.</summary>
    public CachedMaserDataAll Lookup { get; }

    /// <summary>Encoded once, since it is large and the same for everyone.</summary>
    public byte[] TablesReply { get; }

    public byte[] CatalogueReply { get; }

    /// <returns>None for every name that the catalogue does not hold.</returns>
    public string? FindBundle(string name) =>
        index.catalogue.bundles!.TryGetValue(name, out AssetBundleElement? bundle) ? BuiltContent.PathOf(folder, bundle.hash!) : null;

    /// <returns>A file that counts as the program's own; none for every name that the index does not hold.</returns>
    public string? FindShipped(string name) => index.shipped.TryGetValue(name, out string? file) ? BuiltContent.PathOf(folder, file) : null;
}
