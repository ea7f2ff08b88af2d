using BenchmarkDotNet.Attributes;
using Velmo.Content.Music;

namespace Velmo.Content.Bench;

/// <summary>Two minutes of song on one core. At least 8 seconds of it should take no more than one.</summary>
[SimpleJob(launchCount: 1, warmupCount: 1, iterationCount: 3)]
public class SongMixing
{
    private readonly SongPage page = SongReader.ReadAll()[0];

    [Benchmark]
    public object ComposeAndMix() => SongMixer.Mix(Composer.Compose(page), page.Vocals[0]);
}
