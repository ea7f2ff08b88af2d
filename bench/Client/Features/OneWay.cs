using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;

namespace Velmo.Client.Bench.Features;

/// <summary>For ways that can be gone once: the way back is another one.</summary>
internal sealed class OneWay : ManualConfig
{
    public OneWay() => AddJob(Job.InProcess.WithStrategy(RunStrategy.ColdStart).WithWarmupCount(0).WithIterationCount(1).WithInvocationCount(1).WithUnrollFactor(1));
}
