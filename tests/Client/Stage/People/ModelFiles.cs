using Velmo.Content.Drawing;
using Velmo.Content.Solid;

namespace Velmo.Client.Tests;

/// <summary>Somebody's figures as the files that the game loads, for as long as a test lasts.</summary>
internal sealed class ModelFiles : IDisposable
{
    private readonly List<string> files = [];

    public Template Load(Figure figure, Traits person, string pictures)
    {
        string file = Path.GetTempFileName();
        files.Add(file);
        Shared.SafeFile.Write(file, BundleWriter.Write(new SolidFiles(figure, person).All(pictures)));
        return Bundle.Open(file)!.Load<Template>(figure.Name)!;
    }

    public void Dispose() => files.ForEach(File.Delete);
}
