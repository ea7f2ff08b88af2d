using BenchmarkDotNet.Attributes;
using BenchmarkDotNet.Engines;
using Kt;

namespace Velmo.Model.Bench;

/// <summary>The way of the master data at the start of the game: from the reply, or from the cache file.</summary>
[SimpleJob(RunStrategy.ColdStart, launchCount: 5, warmupCount: 0, iterationCount: 1, invocationCount: 1, id: "Fresh")]
[SimpleJob(warmupCount: 3, iterationCount: 10, id: "Warm")]
[MemoryDiagnoser]
public class MasterDataBenchmarks
{
    private byte[] reply = [];
    private byte[] cache = [];
    private MaserDataAll tables = new();
    private CachedMaserDataAll indexed = new();

    [Params(400, 800)]
    public int Songs { get; set; }

    [GlobalSetup]
    public void MakeTables()
    {
        tables = FullSizeReply.Make(Songs);
        reply = BinarySerializer.Serialize(tables);
        indexed = new CachedMaserDataAll(tables);
        cache = BinarySerializer.Serialize(indexed);
        Console.WriteLine($"// reply {reply.Length:N0} bytes, cache {cache.Length:N0} bytes");
    }

    [Benchmark]
    public MaserDataAll? DecodeReply() => BinarySerializer.Deserialize<MaserDataAll>(reply);

    [Benchmark]
    public CachedMaserDataAll Index() => new(tables);

    [Benchmark]
    public byte[] WriteCache() => BinarySerializer.Serialize(indexed);

    [Benchmark]
    public CachedMaserDataAll? ReadCache() => BinarySerializer.Deserialize<CachedMaserDataAll>(cache);
}
