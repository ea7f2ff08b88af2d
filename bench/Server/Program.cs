using Kt;

if (args is ["rooms", string kind, string players])
{
    StartLibrary();
    await Velmo.Server.Bench.CrowdedRooms.Run(kind, int.Parse(players));
    return;
}

if (args is ["calls"])
{
    StartLibrary();
    await Velmo.Server.Bench.ManyCalls.Run();
    return;
}

// Not by way of this program's own class: the server has one of the same name.
BenchmarkDotNet.Running.BenchmarkSwitcher.FromAssembly(typeof(Velmo.Server.Bench.IdleServer).Assembly).Run(args);

static void StartLibrary()
{
    string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;
    CommonLibrary.Start(folder, folder);
}
