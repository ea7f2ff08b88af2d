/*
 * Compares two ways to the tables: to decrypt, read and save a reply held in memory, or to load
 * what was saved earlier. Save builds the reply once and runs FromServer itself, so that
 * FromDevice finds a filled cache whichever benchmark comes first.
 */
using BenchmarkDotNet.Attributes;
using Velmo.Model.Bench;

namespace Velmo.Client.Bench.Data;

/// <summary>What the title waits for, with 50,000 records: tables from the server, or those on this device.</summary>
[InProcess]
[WarmupCount(2)]
[IterationCount(8)]
[InvocationCount(1)]
[MemoryDiagnoser]
public class MasterDataCacheBenchmarks
{
    private readonly string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;
    private AESCrypt crypt = null!;
    private MasterDataCache cache = null!;
    private byte[] reply = [];

    [GlobalSetup]
    public void Save()
    {
        CommonLibrary.Start(folder, folder);
        crypt = Settings.Current.Messages.CreateCrypt();
        cache = new MasterDataCache(folder + "/master");
        // Serialized, then encrypted; FromServer undoes both in the opposite order, and that work
        // is part of its time.
        reply = crypt.Encrypt(BinarySerializer.Serialize(FullSizeReply.Make(songs: 5200)))!;
        FromServer();
    }

    [GlobalCleanup]
    public void Delete() => Directory.Delete(folder, recursive: true);

    /// <summary>Without the time on the line.</summary>
    [Benchmark(Baseline = true)]
    public bool FromServer() => cache.Save(new CachedMaserDataAll(BinarySerializer.Deserialize<MaserDataAll>(crypt.DecryptBytes(reply))!), "1");

    [Benchmark]
    public object? FromDevice() => cache.LoadTables();
}
