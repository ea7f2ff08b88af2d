/*
 * Keeps loaders by key, builds hidden models from them, and lends a shown model the studio that
 * paints it. InstantiateModel subscribes to the model's events: when IsRender turns on, the
 * handler takes a studio from GetReadyStudio and attaches the model, and when it turns off the
 * studio is detached and ready again. Initialize has to run before Instance can be used. Loaders
 * and studios stay until Destroy, unless their own cleanup methods end them earlier.
 */
namespace Velmo;

/// <summary>
/// The way to people who move: keeps what was loaded of them, makes models of it, and lends a studio to each that is shown. A scene has one.
/// </summary>
public sealed class Model2DManager : Component
{
    /// <summary>
    /// Also the number that CleanupRenderStudios leaves standing, even when they are free.
    /// </summary>
    private const int initializeStuioCount = 2;
    private const string LayerName = "Model2D";

    private readonly List<Model2DRenderStudio> renderStudios = [];
    private readonly Dictionary<string, Model2DModelLoader> modelLoaders = [];
    private readonly Dictionary<string, Model2DMotionLoader> motionLoaders = [];
    /// <summary>
    /// Where the next search for a ready studio begins. It has to stay below the number of studios,
    /// so CleanupRenderStudios sets it back to 0 after it has shortened the list.
    /// </summary>
    private int nextAttachStudioIndex;

    /// <summary>None between scenes.</summary>
    public static Model2DManager? Instance { get; private set; }

    public static bool Exists => Instance is not null;

    internal IReadOnlyList<Model2DRenderStudio> RenderStudios => renderStudios;

    /// <summary>From now on it is the one. An earlier one ends.</summary>
    public void Initialize()
    {
        // Comes before the assignment, since Destroy clears Instance while it still points to the
        // old manager.
        Instance?.Destroy();
        Instance = this;
        nextAttachStudioIndex = 0;
        Safely.Run(() =>
        {
            // Eyes are masks: the first person to appear would wait for them.
            GameLoop.Current.Graphics.WarmUp(Shader.Default, withMasks: true);
            for (int i = 0; i < initializeStuioCount; i++) AddStudio();
        });
    }

    /// <summary>
    /// Releases loaders and studios, but not the models: a studio lets go of its model before it
    /// ends. It can run again from OnDestroyed and then finds empty collections.
    /// </summary>
    public new void Destroy()
    {
        DestroyLoaderAll();
        DestroyRenderStudios();
        // An old manager that is destroyed late leaves its successor in place.
        if (Instance == this) Instance = null;
    }

    /// <summary>The same loader for the same key. A new one has nothing loaded yet.</summary>
    public Model2DModelLoader GetModelLoader(string keyCode) =>
        modelLoaders.TryGetValue(keyCode, out Model2DModelLoader? known) ? known : modelLoaders[keyCode] = new Model2DModelLoader(keyCode);

    /// <inheritdoc cref="GetModelLoader"/>
    public Model2DMotionLoader GetMotionLoader(string keyCode) =>
        motionLoaders.TryGetValue(keyCode, out Model2DMotionLoader? known) ? known : motionLoaders[keyCode] = new Model2DMotionLoader(keyCode);

    public void DestroyModelLoader(string key)
    {
        // Removed as well as destroyed, so the next GetModelLoader with this key makes a fresh
        // one. An unknown key does nothing.
        if (modelLoaders.Remove(key, out Model2DModelLoader? loader)) loader.Destroy();
    }

    public void DestroyMotionLoader(string key)
    {
        if (motionLoaders.Remove(key, out Model2DMotionLoader? loader)) loader.Destroy();
    }

    public void DestroyLoader(Model2DLoaderBase loader)
    {
        // Goes by kind and key: what ends is the loader registered under that key. Whatever is not
        // a model loader is looked up among the motion loaders.
        if (loader is Model2DModelLoader) DestroyModelLoader(loader.KeyCode);
        else DestroyMotionLoader(loader.KeyCode);
    }

    public void DestroyLoaderAll()
    {
        foreach (Model2DModelLoader loader in modelLoaders.Values) loader.Destroy();
        foreach (Model2DMotionLoader loader in motionLoaders.Values) loader.Destroy();
        modelLoaders.Clear();
        motionLoaders.Clear();
    }

    /// <summary>A person from what a loader holds, hidden at first. None when something essential is missing; the log tells.</summary>
    public T? InstantiateModel<T>(Model2DModelLoader modelLoader) where T : Model2D, new()
    {
        var body = new SceneObject(modelLoader.KeyCode);
        try
        {
            Puppet puppet = body.AddComponent<Puppet>();
            // Without a pose this throws into the catch below, which destroys the half-built
            // object and returns null. Missing textures only become an empty list.
            puppet.Pose = modelLoader.TakePose() ?? throw new InvalidOperationException($"{modelLoader.KeyCode} has no layers");
            puppet.Pictures = modelLoader.Textures ?? [];
            if (Model2DLoaderBase.ReadRecord<Model2DUserData>(modelLoader.UserDataAsset) is { } words) Tag(puppet.Pose!, words);
            GameObjectUtility.ChangeLayer(body, RenderLayers.Find(LayerName), includeChildren: true);

            T model = body.AddComponent<T>();
            model.Initialize(puppet);
            model.SetIdling(modelLoader.Idling);
            // Added before the caller gets the model and can bind a view to it. So the studio is
            // attached first, and the view's handler finds a picture to show.
            model.OnChangeRenderActive += OnModelChangeRenderActive;
            model.OnDestroyModel += OnDestroyModel;
            model.IsRender = false;
            return model;
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            body.Destroy();
            return null;
        }
    }

    /// <summary>Studios are lent in turn. When all are in use, another one is made.</summary>
    public Model2DRenderStudio GetReadyStudio()
    {
        int count = renderStudios.Count;
        // Tries each studio once at most. With three studios and the index at 2, the order is 2,
        // 0, 1. With none the loop is skipped, so there is no remainder by zero. A studio stays
        // Ready until AttachModel, so the caller should attach at once.
        for (int i = 0; i < count; i++)
        {
            Model2DRenderStudio studio = renderStudios[nextAttachStudioIndex];
            nextAttachStudioIndex = (nextAttachStudioIndex + 1) % count;
            if (studio.CurrentStatus == Model2DRenderStudio.Status.Ready) return studio;
        }

        nextAttachStudioIndex = 0;
        return AddStudio();
    }

    /// <summary>Ends free studios beyond the first two.</summary>
    public void CleanupRenderStudios()
    {
        if (renderStudios.Count <= initializeStuioCount) return;
        // Backwards, because RemoveAt moves the later ones down.
        for (int i = renderStudios.Count - 1; i >= initializeStuioCount; i--)
        {
            if (renderStudios[i].CurrentStatus != Model2DRenderStudio.Status.Ready) continue;
            renderStudios[i].Destroy();
            renderStudios.RemoveAt(i);
        }

        // Closes the gaps, as AddStudio counts on from the last index. If of studios 0 to 4 only 3
        // is in use, 4 and 2 go, and 3 becomes 2 and moves from x = 17 to x = 13.
        for (int i = initializeStuioCount; i < renderStudios.Count; i++) renderStudios[i].UpdateIndex(i);
        nextAttachStudioIndex = 0;
    }

    public void DestroyRenderStudios()
    {
        foreach (Model2DRenderStudio studio in renderStudios)
            if (studio.IsAlive()) studio.Destroy();
        renderStudios.Clear();
    }

    protected override void OnDestroyed() => Destroy();

    private static void Tag(PuppetPose pose, Model2DUserData words)
    {
        // Names have to match exactly. Of several entries for one layer the first counts, and a
        // layer without an entry gets an empty text.
        foreach (BentLayer layer in pose.Layers)
            layer.UserData = words.bodies.FirstOrDefault(body => body.id == layer.Layer.Name)?.value ?? "";
    }

    private Model2DRenderStudio AddStudio()
    {
        var studio = Templates.Create<Model2DRenderStudio>();
        studio.Initialize(renderStudios.Count > 0 ? renderStudios[^1].Index + 1 : 0);
        renderStudios.Add(studio);
        return studio;
    }

    private void OnModelChangeRenderActive(Model2D model)
    {
        // A model that already has a studio keeps it. Detaching makes the studio Ready, and so
        // free for the next search.
        if (model.IsRender && model.RenderStudio is null) GetReadyStudio().AttachModel(model, model.RenderOrientation);
        else if (!model.IsRender) model.RenderStudio?.DetachModel();
    }

    private void OnDestroyModel(Model2D model)
    {
        model.OnChangeRenderActive -= OnModelChangeRenderActive;
        model.OnDestroyModel -= OnDestroyModel;
    }
}
