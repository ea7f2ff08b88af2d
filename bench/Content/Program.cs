// Lets the command line choose among the benchmarks of this assembly.
BenchmarkDotNet.Running.BenchmarkSwitcher.FromAssembly(typeof(Velmo.Content.Bench.SongMixing).Assembly).Run(args);
