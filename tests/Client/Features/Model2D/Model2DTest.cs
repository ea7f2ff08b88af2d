/*
 * Gives each test a manager in a scene and freshly written bundles, which a test may change before
 * it calls Make or Motions to load them. Both fetch their loader from the manager by key, so calls
 * with the same key share one.
 */
namespace Velmo.Client.Tests;

/// <summary>A scene with a manager, and the paper person to make people of.</summary>
public abstract class Model2DTest : SoundTest
{
    /// <summary>
    /// Field initialisers run before the base constructor, so the files exist before any scene
    /// does.
    /// </summary>
    private readonly PaperPerson paper = new();

    protected Model2DTest()
    {
        Manager = new SceneObject("scene").AddComponent<Model2DManager>();
        Manager.Initialize();
    }

    protected Model2DManager Manager { get; }

    public override void Dispose()
    {
        // The base cleans up first, while the bundles are still on disk.
        base.Dispose();
        paper.Dispose();
        GC.SuppressFinalize(this);
    }

    protected T Make<T>(string key = "paper") where T : Model2D, new()
    {
        Model2DModelLoader loader = Manager.GetModelLoader(key);
        loader.LoadAssetBundle(PaperPerson.Model);
        return Manager.InstantiateModel<T>(loader)!;
    }

    protected Model2DMotionLoader Motions(bool all)
    {
        Model2DMotionLoader loader = Manager.GetMotionLoader("paper");
        if (all) loader.LoadAssetBundle(PaperPerson.Motion);
        else loader.LoadAssetBundleSimple(PaperPerson.Motion);
        return loader;
    }

    protected static float Value(Model2D model, string id) => model.Model.Find(id)!.Value;
}
