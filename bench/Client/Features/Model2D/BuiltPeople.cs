/*
 * Unpacks people's model and motion bundles from the built content into a temporary folder and
 * makes models of them through Model2DManager. Make does it all in one go and leaves the unpacked
 * folders behind; MakeOverFrames relies on those and spreads the loading over frames. Both find
 * their loaders by the person's number, so they meet the same ones until a caller destroys them.
 * Dispose deletes the folder.
 */
using System.Collections;
using System.IO.Compression;

namespace Velmo.Client.Bench.Features;

/// <summary>Standing people of the built content, without a server.</summary>
internal sealed class BuiltPeople : IDisposable
{
    private static readonly string Content = Path.GetFullPath("data/content");

    private readonly string folder = Directory.CreateTempSubdirectory("velmo-bench-").FullName;
    /// <summary>
    /// If there is no content, creation ends here with the exception, before the constructor's body
    /// runs.
    /// </summary>
    private readonly BuiltContent index = BuiltContent.Load(Content) ?? throw new InvalidOperationException("Build the content first");

    public BuiltPeople()
    {
        // The folder may still be empty: Unpack fills it before a loader asks for a bundle.
        Resources.Add(folder);
        ClientLibrary.Start(folder);
        Folders.Use(folder);
        Templates.Library.AddAll(typeof(Model2DManager).Assembly);
    }

    /// <summary>Of the person made last.</summary>
    public IReadOnlyList<string> Motions { get; private set; } = [];

    public ScenarioModel Make(int who)
    {
        // Only when no manager exists; people made later share it.
        if (!Model2DManager.Exists)
        {
            SingletonManager.CreateInstance<SingletonManager>();
            new SceneObject("scene").AddComponent<Model2DManager>().Initialize();
        }

        // Both bundles must lie in the folder before the loaders below look for them.
        Unpack(ModelOf(who));
        Unpack(MotionsOf(who));
        Model2DModelLoader loader = Model2DManager.Instance!.GetModelLoader($"{who}");
        Model2DMotionLoader motions = Model2DManager.Instance.GetMotionLoader($"{who}");
        loader.LoadAssetBundle(ModelOf(who));
        motions.LoadAssetBundle(MotionsOf(who));
        Motions = [.. motions.Motions!.Select(static it => it.ClipAssetName)];
        ScenarioModel person = Model2DManager.Instance.InstantiateModel<ScenarioModel>(loader)!;
        person.SetupMotion(loader, motions);
        return person;
    }

    /// <summary>As menus do it. The person must have been made before.</summary>
    public static IEnumerator MakeOverFrames(int who, Action<ScenarioModel> onMade)
    {
        Model2DModelLoader loader = Model2DManager.Instance!.GetModelLoader($"{who}");
        Model2DMotionLoader motions = Model2DManager.Instance.GetMotionLoader($"{who}");
        // The routine pauses at each of the two loads, then makes the person and calls onMade in
        // one stretch, so the caller gets it with its motions set up.
        yield return loader.LoadAssetBundleAsync(ModelOf(who));
        yield return motions.LoadAssetBundleSimpleAsync(MotionsOf(who));
        ScenarioModel person = Model2DManager.Instance.InstantiateModel<ScenarioModel>(loader)!;
        person.SetupMotionOnDemand(loader, motions);
        onMade(person);
    }

    public void Dispose() => Directory.Delete(folder, recursive: true);

    /// <summary>
    /// The number is padded to three digits: 4 gives chr_004.
    /// </summary>
    private static string ModelOf(int who) => AssetBundleNames.GetLive2DModelName($"chr_{who:000}");

    private static string MotionsOf(int who) => AssetBundleNames.GetModel2DMotionName($"chr_{who:000}_motion_base");

    /// <summary>Until a bundle has been fetched, a folder of its name serves.</summary>
    private void Unpack(string bundle)
    {
        // The catalogue gives the hash that leads to the file; a name it lacks throws.
        byte[] file = File.ReadAllBytes(BuiltContent.PathOf(Content, index.catalogue.bundles![bundle].hash!));
        // Changes the bytes after the header in place. Only then can they be read as a zip
        // archive, which also starts behind the header.
        BundleHeader.Scramble(file.AsSpan(Bundle.HeaderSize));
        using var archive = new ZipArchive(new MemoryStream(file, Bundle.HeaderSize, file.Length - Bundle.HeaderSize));
        // Overwrites, since the same person may be made more than once.
        archive.ExtractToDirectory(Path.Combine(folder, "Bundles", bundle), overwriteFiles: true);
    }
}
