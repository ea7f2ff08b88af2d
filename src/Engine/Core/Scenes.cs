namespace Velmo.Engine;

/// <summary>
/// The scenes by name, and the one that plays. A load is asked for by name and happens at the end of the frame; the last request of a
/// frame counts.
/// </summary>
public sealed class Scenes
{
    private readonly Dictionary<string, Action> builders = [];
    private string? requested;
    private bool hasQuit;

    public string ActiveName { get; private set; } = "";

    public IEnumerable<string> Names => builders.Keys;

    public IReadOnlyList<SceneObject> Roots => RootList;

    internal List<SceneObject> RootList { get; } = [];

    /// <summary>Changes whenever an object comes, goes or changes its place among others.</summary>
    internal int OrderVersion { get; set; }

    /// <summary>Tells how a scene is built. Its entry object is made first.</summary>
    public void Add(string name, Action build) => builders[name] = build;

    public void Load(string name)
    {
        if (builders.ContainsKey(name)) requested = name;
        else Log.Error($"There is no scene named \"{name}\"");
    }

    /// <summary>The first active object of this name, depth first.</summary>
    public SceneObject? Find(string name)
    {
        foreach (SceneObject root in RootList)
            if (FindActive(root, name) is { } found) return found;
        return null;
    }

    internal void Change()
    {
        if (requested is not { } name) return;
        requested = null;

        using (PooledList<SceneObject> old = PooledList.Of(RootList))
        {
            old.Items.RemoveAll(static root => root.OutlivesScenes);
            foreach (SceneObject root in old.Items) root.SetActive(false);
            foreach (SceneObject root in old.Items) root.DestroyImmediate();
        }

        ActiveName = name;
        GameLoop.Current.Clock.SceneStart = GameLoop.Current.Clock.Now;
        builders[name]();
    }

    internal void DestroyAll()
    {
        hasQuit = true;
        using PooledList<SceneObject> all = PooledList.Of(RootList);
        foreach (SceneObject root in all.Items) root.DestroyImmediate();
    }

    internal void RefuseAfterQuit(string name)
    {
        if (hasQuit) throw new InvalidOperationException($"The game has ended: {name} cannot be created any more");
    }

    private static SceneObject? FindActive(SceneObject at, string name)
    {
        if (!at.ActiveSelf) return null;
        if (at.Name == name) return at;
        foreach (SceneObject child in at.ChildList)
            if (FindActive(child, name) is { } found) return found;
        return null;
    }
}
