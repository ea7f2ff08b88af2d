using System.Collections.Concurrent;
using System.Diagnostics.CodeAnalysis;

namespace Velmo.Engine;

/// <summary>
/// Assets made from files that lie together. The same asset is always the same object. Names are short ("jacket"), with extension
/// ("jacket.png") or with their folder ("music/jacket"); the first match counts.
/// </summary>
public abstract class AssetSet : EngineObject
{
    private static readonly List<AssetSet> Open = [];

    private readonly ConcurrentDictionary<(string File, Type Kind), Lazy<object?>> loaded = new();

    private Dictionary<string, List<string>> filesByName = [];
    private volatile bool isClosed;

    private protected AssetSet(string name, IEnumerable<string> files)
    {
        Name = name;
        List(files);
        lock (Open) Open.Add(this);
    }

    /// <summary>All files, in the order in which they lie there.</summary>
    public IReadOnlyList<string> Files { get; private set; } = [];

    /// <summary>Lets go of every asset that nothing alive refers to any more. Costs a moment: for a change of scene.</summary>
    public static void FreeUnused()
    {
        AssetSet[] sets;
        lock (Open) sets = [.. Open];
        var weak = Array.ConvertAll(sets, static set => set.Weaken());
        GC.Collect();
        GC.WaitForPendingFinalizers();
        for (int i = 0; i < sets.Length; i++) sets[i].Restore(weak[i]);
    }

    /// <summary>Looks at all folders again, for files that have come, gone or changed. What was made of unchanged ones stays.</summary>
    public static void RenewAll()
    {
        AssetSet[] sets;
        lock (Open) sets = [.. Open];
        foreach (AssetSet set in sets) set.Renew();
    }

    public bool Contains(string name) => filesByName.ContainsKey(name);

    /// <summary>None when there is no such asset of this kind. A damaged one is reported once.</summary>
    public T? Load<T>(string name) where T : class
    {
        if (!filesByName.TryGetValue(name, out List<string>? files)) return null;
        foreach (string file in files)
            if (TryLoad(file, out T? asset)) return asset;
        return null;
    }

    /// <summary>Every asset of a kind, in file order.</summary>
    /// <param name="folder">Only those below it.</param>
    public List<T> LoadAll<T>(string folder = "") where T : class
    {
        List<T> all = [];
        foreach (string file in Files)
            if (IsBelow(file, folder) && TryLoad(file, out T? asset)) all.Add(asset);
        return all;
    }

    /// <summary>The same on another thread.</summary>
    public LoadRequest<T> LoadAsync<T>(string name) where T : class => new(() => Load<T>(name));

    /// <summary>Destroys one asset for every holder. Twice does nothing.</summary>
    public void Unload(object asset)
    {
        foreach ((var key, Lazy<object?> known) in loaded)
            if (known.IsValueCreated && ReferenceEquals(known.Value, asset)) loaded.TryRemove(key, out _);
        (asset as EngineObject)?.Destroy();
    }

    /// <summary>Ends the set. Its assets live on with whoever holds them, or are destroyed for every holder.</summary>
    public void Close(bool withAssets)
    {
        lock (Open) Open.Remove(this);
        if (withAssets)
            foreach (Lazy<object?> asset in loaded.Values) (asset.Value as EngineObject)?.DestroyImmediate();
        loaded.Clear();
        DestroyImmediate();
    }

    private protected abstract byte[] ReadFile(string file);

    private protected override void OnLeave() => isClosed = true;

    internal virtual void Renew() { }

    private protected void List(IEnumerable<string> files)
    {
        Files = [.. files];
        var byName = new Dictionary<string, List<string>>(StringComparer.Ordinal);
        foreach (string file in Files)
        {
            string bare = Path.ChangeExtension(file, null);
            foreach (string known in new HashSet<string> { file, bare, Path.GetFileName(file), Path.GetFileName(bare) })
            {
                if (!byName.TryGetValue(known, out List<string>? same)) byName[known] = same = [];
                same.Add(file);
            }
        }

        filesByName = byName;
    }

    /// <summary>The next one who asks gets the asset made anew. Those who have the old one keep it.</summary>
    private protected void Forget(string file)
    {
        foreach ((string File, Type Kind) key in loaded.Keys)
            if (key.File == file) loaded.TryRemove(key, out _);
    }

    private static bool IsBelow(string file, string folder) =>
        folder.Length == 0 || (file.StartsWith(folder, StringComparison.Ordinal) && file.Length > folder.Length && file[folder.Length] == '/');

    private bool TryLoad<T>(string file, [NotNullWhen(true)] out T? asset) where T : class
    {
        asset = null;
        if (isClosed || AssetFormats.Find(file, typeof(T)) is not { } format) return false;
        (string, Type) key = (file, format.Made);
        if (loaded.TryGetValue(key, out Lazy<object?>? known) && known.Value is EngineObject { IsDestroyed: true }) loaded.TryRemove(new(key, known));
        // Two threads that want the same asset get the same object; other assets do not wait for it.
        asset = (T?)loaded.GetOrAdd(key, _ => new Lazy<object?>(() => Make(file, format.Read))).Value;
        return asset is not null;
    }

    private object? Make(string file, Func<AssetSet, string, byte[], object> read)
    {
        try
        {
            return read(this, Path.GetFileNameWithoutExtension(file), ReadFile(file));
        }
        catch (Exception) when (isClosed)
        {
            // The set was closed while another thread read in it, which then misses files. Whoever closed it waits for nothing any more.
            return null;
        }
        catch (Exception error) when (error is InvalidDataException or IOException or FormatException or OverflowException or ArgumentException)
        {
            Log.Error($"{file} of {Name} is damaged: {error.Message}");
            return null;
        }
    }

    private List<((string File, Type Kind) Key, WeakReference Asset)> Weaken()
    {
        List<((string File, Type Kind) Key, WeakReference Asset)> weak = [];
        foreach ((var key, Lazy<object?> known) in loaded)
            if (known.IsValueCreated && loaded.TryRemove(key, out _)) weak.Add((key, new WeakReference(known.Value)));
        return weak;
    }

    private void Restore(List<((string File, Type Kind) Key, WeakReference Asset)> weak)
    {
        foreach ((var key, WeakReference asset) in weak)
            if (asset.Target is { } alive) loaded.TryAdd(key, new Lazy<object?>(alive));
    }
}
