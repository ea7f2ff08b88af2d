using Kt;

namespace Velmo.Server;

/// <summary>What the content builder has made, as this server hands it out from its start to its end.</summary>
internal sealed class GameContent
{
    private readonly string folder;
    private readonly BuiltContent index;
    private readonly AESCrypt crypt;
    private readonly byte[] tables;
    private (int Week, byte[] Reply)? present;

    /// <exception cref="InvalidDataException">There is no content, or its tables contradict themselves.</exception>
    public GameContent(string folder, AESCrypt crypt)
    {
        this.folder = folder;
        index = BuiltContent.Load(folder)
            ?? throw new InvalidDataException($"There is no content in {folder}: ./play content build makes it");
        this.crypt = crypt;
        tables = File.ReadAllBytes(BuiltContent.PathOf(folder, index.masterData));
        Tables = BinarySerializer.Deserialize<MaserDataAll>(tables)!;
        Lookup = new CachedMaserDataAll(Tables);
        CatalogueReply = crypt.Encrypt(BinarySerializer.Serialize(index.catalogue))!;
    }

    private bool HasConcerts => Tables.virtualLives is { Length: > 0 };

    public string AssetVersion => index.assetVersion;

    public string AssetHash => index.assetHash;

    public MaserDataAll Tables { get; }

    /// <summary>The same tables by their ids.</summary>
    public CachedMaserDataAll Lookup { get; }

    public byte[] CatalogueReply { get; }

    /// <summary>Each week has its own performances of concerts, and so its own version.</summary>
    public string VersionAt(long time) => HasConcerts ? FormattableString.Invariant($"{index.dataVersion}.{Timetable.WeekOf(time)}") : index.dataVersion;

    /// <summary>Whether a game can go on with the tables that it has. Those of another week are still good.</summary>
    public bool Knows(string version) => version == index.dataVersion || (HasConcerts && version.StartsWith($"{index.dataVersion}.", StringComparison.Ordinal));

    /// <summary>Encoded once a week, since it is large and the same for everyone.</summary>
    public byte[] TablesAt(long time)
    {
        lock (index)
        {
            int week = HasConcerts ? Timetable.WeekOf(time) : 0;
            if (present is { } known && known.Week == week) return known.Reply;
            byte[] reply = crypt.Encrypt(HasConcerts ? BinarySerializer.Serialize(With(Timetable.Of(Tables.virtualLives!, week))) : tables)!;
            present = (week, reply);
            return reply;
        }
    }

    private MaserDataAll With(MasterVirtualLive[] lives)
    {
        MaserDataAll copy = BinarySerializer.Deserialize<MaserDataAll>(tables)!;
        copy.virtualLives = lives;
        return copy;
    }

    /// <returns>None for every name that the catalogue does not hold.</returns>
    public string? FindBundle(string name) =>
        index.catalogue.bundles!.TryGetValue(name, out AssetBundleElement? bundle) ? BuiltContent.PathOf(folder, bundle.hash!) : null;

    /// <returns>A file that counts as the program's own; none for every name that the index does not hold.</returns>
    public string? FindShipped(string name) => index.shipped.TryGetValue(name, out string? file) ? BuiltContent.PathOf(folder, file) : null;
}
