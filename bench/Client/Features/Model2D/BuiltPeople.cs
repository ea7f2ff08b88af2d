using System.IO.Compression;

namespace Velmo.Client.Bench.Features;

/// <summary>Standing people of the built content, without a server.</summary>
internal sealed class BuiltPeople : IDisposable
{
    private static readonly string Content = Path.GetFullPath("data/content");

    private readonly string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;
    private readonly BuiltContent index = BuiltContent.Load(Content) ?? throw new InvalidOperationException("Build the content first");

    public BuiltPeople()
    {
        Resources.Add(folder);
        ClientLibrary.Start(folder);
        Folders.Use(folder);
    }

    /// <summary>Of the person made last.</summary>
    public IReadOnlyList<string> Motions { get; private set; } = [];

    public ScenarioModel Make(int who)
    {
        if (!Model2DManager.Exists) new SceneObject("scene").AddComponent<Model2DManager>().Initialize();
        Model2DManager manager = Model2DManager.Instance!;
        string asset = $"chr_{who:000}", model = AssetBundleNames.GetLive2DModelName(asset), motion = AssetBundleNames.GetModel2DMotionName($"{asset}_motion_base");
        Unpack(model);
        Unpack(motion);
        Model2DModelLoader loader = manager.GetModelLoader(asset);
        Model2DMotionLoader motions = manager.GetMotionLoader(asset);
        loader.LoadAssetBundle(model);
        motions.LoadAssetBundle(motion);
        Motions = [.. motions.Motions!.Select(static it => it.ClipAssetName)];
        ScenarioModel person = manager.InstantiateModel<ScenarioModel>(loader)!;
        person.SetupMotion(loader, motions);
        return person;
    }

    public static IEnumerable<(Texture Page, int[] Corners, int Vertices)> Shown(Model2D person)
    {
        foreach (BentLayer layer in person.Model.Pose!.Layers.ToArray())
            if (layer.Opacity > 0) yield return (person.Model.Pictures[layer.Layer.Picture]!, layer.Corners.ToArray(), layer.X.Length);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>Until a bundle has been fetched, a folder of its name serves.</summary>
    private void Unpack(string bundle)
    {
        using FileStream file = File.OpenRead(BuiltContent.PathOf(Content, index.catalogue.bundles![bundle].hash!));
        file.Position = Bundle.HeaderSize;
        using var body = new MemoryStream();
        file.CopyTo(body);
        using var archive = new ZipArchive(body);
        archive.ExtractToDirectory(Path.Combine(folder, "Bundles", bundle), overwriteFiles: true);
    }
}
