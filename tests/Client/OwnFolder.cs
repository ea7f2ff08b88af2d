using Velmo.Client.Tests;

[assembly: AssemblyFixture(typeof(OwnFolder))]

namespace Velmo.Client.Tests;

/// <summary>Where games of tests keep their files, unless they say otherwise: never among those of whoever runs the tests.</summary>
public sealed class OwnFolder : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("velmo-client-");

    public OwnFolder() => Folders.Use(folder.FullName);

    public void Dispose() => folder.Delete(recursive: true);
}
