// Not by way of this program's own class: the server has one of the same name.
BenchmarkDotNet.Running.BenchmarkSwitcher.FromAssembly(typeof(Velmo.Client.Bench.Live.WholeLive).Assembly).Run(args);
