using Kt;
using Velmo.Model.Tests.Common;

[assembly: AssemblyFixture(typeof(StartedLibrary))]

namespace Velmo.Model.Tests.Common;

/// <summary>Starts the common library once for all tests, in folders of its own.</summary>
public sealed class StartedLibrary : IDisposable
{
    private readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("velmo-tests-");

    public StartedLibrary()
    {
        CommonLibrary.Start(Path.Join(folder.FullName, "data"), Path.Join(folder.FullName, "cache"));
    }

    public void Dispose() => folder.Delete(recursive: true);
}
