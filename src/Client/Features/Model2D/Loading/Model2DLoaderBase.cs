using System.Collections;
using System.Text.Json;

namespace Velmo;

/// <summary>
/// Loads files that a record beside them names, and keeps them until it is destroyed. Asked to load anew, or destroyed on the way, it drops what
/// it was loading.
/// </summary>
public abstract class Model2DLoaderBase(string keyCode)
{
    private int wish;

    /// <summary>Under which the manager keeps it.</summary>
    public string KeyCode { get; } = keyCode;

    public Model2DLoaderStatus Status { get; private set; }

    /// <summary>The bundle that it read from; none for what ships with the program.</summary>
    public AssetBundleLoader? Loader { get; private set; }

    /// <summary>The name of the record in a bundle.</summary>
    protected abstract string RecordName { get; }

    /// <param name="resourcePath">Of the record that ships with the program, without its ending.</param>
    public void LoadResource(string resourcePath) => LoadNow(ReadResource(resourcePath, isAsync: false));

    /// <inheritdoc cref="LoadResource"/>
    public IEnumerator LoadResourceAsync(string resourcePath) => LoadOverFrames(ReadResource(resourcePath, isAsync: true));

    public void LoadAssetBundle(string assetBundleName) =>
        LoadNow(ReadBundle(assetBundleName, isAsync: false, withRecord: true, "LoadAssetBundle Error:{0}"));

    /// <summary>Decodes elsewhere, while the game goes on.</summary>
    public IEnumerator LoadAssetBundleAsync(string assetBundleName) =>
        LoadOverFrames(ReadBundle(assetBundleName, isAsync: true, withRecord: true, "LoadAssetBundleAsync Error:{0}"));

    /// <summary>Gives back what was loaded. The status stays.</summary>
    public void Destroy()
    {
        wish++;
        if (Loader is null) Unload();
        Forget();
        LeaveBundle();
    }

    /// <summary>None, and a line in the log, for a damaged one.</summary>
    internal static T? ReadRecord<T>(TextAsset? file) where T : class
    {
        try
        {
            return file?.Read<T>();
        }
        catch (JsonException error)
        {
            LogUtility.LogError("{0} is damaged: {1}", file!.Name, error.Message);
            return null;
        }
    }

    /// <summary>Loads all that the record names, then calls <see cref="Succeed"/> or <see cref="Fail"/>.</summary>
    /// <param name="name">Of the bundle or the record, for the log.</param>
    protected abstract IEnumerable Read(TextAsset? record, Model2DFiles files, string name);

    /// <summary>Frees files that ship with the program. A bundle takes its own along.</summary>
    protected abstract void Unload();

    protected abstract void Forget();

    protected void LoadNow(IEnumerable steps)
    {
        IEnumerator load = LoadOverFrames(steps);
        while (load.MoveNext()) { }
    }

    protected IEnumerator LoadOverFrames(IEnumerable steps)
    {
        int mine = ++wish;
        Status = Model2DLoaderStatus.Loading;
        IEnumerator load = steps.GetEnumerator();
        while (Next(load))
        {
            yield return load.Current;
            if (mine != wish) yield break;
        }
    }

    protected IEnumerable ReadBundle(string name, bool isAsync, bool withRecord, string error)
    {
        AssetBundleLoader? bundle = isAsync ? AssetManager.Instance.LoadAssetBundleAsync(name) : AssetManager.Instance.LoadAssetBundle(name);
        if (bundle != Loader) LeaveBundle();
        if (bundle is not null)
        {
            Enter(bundle);
            if (isAsync) yield return bundle.WaitForLoadedAssetBundle();
        }

        if (bundle?.AB is null)
        {
            LeaveBundle();
            Fail(error, name);
            yield break;
        }

        if (!withRecord)
        {
            Succeed();
            yield break;
        }

        foreach (object? wait in Read(bundle.LoadResource<TextAsset>(RecordName), new Model2DBundleFiles(bundle, isAsync), name)) yield return wait;
    }

    protected void Succeed() => Status = Model2DLoaderStatus.Success;

    protected void Fail(string message, string name)
    {
        LogUtility.LogError(message, name);
        Status = Model2DLoaderStatus.Error;
    }

    private IEnumerable ReadResource(string path, bool isAsync)
    {
        var files = new Model2DResourceFiles(Path.GetDirectoryName(path)!, isAsync);
        TextAsset? record = null;
        yield return files.Load<TextAsset>(Path.GetFileName(path), it => record = it);
        foreach (object? wait in Read(record, files, path)) yield return wait;
        if (isAsync) yield return null;
    }

    /// <summary>An error is logged, and ends the load.</summary>
    private bool Next(IEnumerator load)
    {
        try
        {
            return load.MoveNext();
        }
        catch (Exception exception)
        {
            LogUtility.LogException(exception);
            Status = Model2DLoaderStatus.Error;
            return false;
        }
    }

    private void Enter(AssetBundleLoader bundle)
    {
        if (Loader == bundle) return;
        Loader = bundle;
        AssetManager.Enter(bundle);
    }

    private void LeaveBundle()
    {
        if (Loader is { } bundle) AssetManager.Leave(bundle);
        Loader = null;
    }
}
