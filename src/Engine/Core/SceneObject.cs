namespace Velmo.Engine;

/// <summary>A node of the scene: a name, a place in the tree and components that give it life.</summary>
public sealed class SceneObject : EngineObject
{
    private readonly List<Component> components = [];
    private readonly List<SceneObject> children = [];
    private int layer;

    /// <summary>Makes an object under <paramref name="parent"/>, or a root of the present scene.</summary>
    public SceneObject(string name, SceneObject? parent = null, bool isRect = false, bool active = true)
    {
        GameLoop.Current.Scenes.RefuseAfterQuit(name);
        Name = name;
        ActiveSelf = active;
        Transform = isRect ? new RectTransform(this) : new Transform(this);
        layer = parent?.layer ?? RenderLayers.Default;
        Parent = parent;
        SiblingList.Add(this);
        ActiveInHierarchy = active && parent is not { ActiveInHierarchy: false };
        Transform.MarkMoved();
        Transform.MarkOrderChanged();
    }

    public Transform Transform { get; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    /// <summary>The same list, walked without garbage.</summary>
    internal List<SceneObject> ChildList => children;

    public IReadOnlyList<Component> Components => components;

    internal List<Component> ComponentList => components;

    public bool ActiveSelf { get; private set; }

    /// <summary>Active itself, and all above it too.</summary>
    public bool ActiveInHierarchy { get; private set; }

    /// <summary>The render layer of this object alone; see <see cref="SetLayer"/> for a subtree.</summary>
    public int Layer
    {
        get => layer;
        set => layer = Math.Clamp(value, 0, 31);
    }

    /// <summary>Lives on when the scene changes, as does all that is placed under it.</summary>
    public bool OutlivesScenes { get; private set; }

    public int SiblingIndex
    {
        get => SiblingList.IndexOf(this);
        set
        {
            List<SceneObject> siblings = SiblingList;
            siblings.Remove(this);
            siblings.Insert(Math.Clamp(value, 0, siblings.Count), this);
            Transform.MarkOrderChanged();
        }
    }

    private List<SceneObject> SiblingList => Parent?.children ?? GameLoop.Current.Scenes.RootList;

    public void SetAsLastSibling() => SiblingIndex = int.MaxValue;

    public void SetAsFirstSibling() => SiblingIndex = 0;

    public void SetActive(bool active)
    {
        if (ActiveSelf == active || IsDestroyed) return;
        ActiveSelf = active;
        Transform.MarkOrderChanged();
        RefreshActive();
    }

    /// <summary>Places the object elsewhere in the tree; it keeps its place in the world, or the one relative to its parent.</summary>
    public void SetParent(SceneObject? parent, bool keepWorld = true)
    {
        if (parent == Parent) return;
        if (parent?.IsWithin(this) == true) throw new InvalidOperationException($"{Name} cannot be placed under its own child {parent.Name}");

        Placement world = keepWorld ? Transform.WorldPlacement : default;
        Transform.MarkOrderChanged();
        SiblingList.Remove(this);
        Parent = parent;
        SiblingList.Add(this);
        OutlivesScenes &= parent is null;
        if (keepWorld) Transform.WorldPlacement = world;
        Transform.MarkMoved();
        Transform.MarkOrderChanged();
        RefreshActive();
    }

    /// <summary>Lets a root object live on when the scene changes.</summary>
    public void OutliveScenes()
    {
        if (Parent is null) OutlivesScenes = true;
        else Log.Error($"{Name} is not a root object: only a root can outlive its scene");
    }

    public void SetLayer(int value, bool withChildren = true)
    {
        Layer = value;
        if (!withChildren) return;
        foreach (SceneObject child in children) child.SetLayer(value);
    }

    public T AddComponent<T>() where T : Component, new() => Attach(new T());

    public Component AddComponent(Type type) => Attach((Component)Activator.CreateInstance(type)!);

    /// <summary>The first child, or child's child, at a path such as "window/title".</summary>
    public SceneObject? FindByPath(string path)
    {
        SceneObject? at = this;
        foreach (Range part in path.AsSpan().Split('/'))
            at = at?.FindChild(path.AsSpan(part));
        return at;
    }

    /// <summary>Whether this is the other object, or placed anywhere under it.</summary>
    public bool IsWithin(SceneObject other)
    {
        for (SceneObject? it = this; it is not null; it = it.Parent)
            if (it == other) return true;
        return false;
    }

    /// <summary>Depth first by exact name, beginning with this object itself.</summary>
    public SceneObject? FindDeep(string name)
    {
        if (Name == name) return this;
        foreach (SceneObject child in children)
            if (child.FindDeep(name) is { } found) return found;
        return null;
    }

    /// <param name="awakens">Off for a component that is filled first.</param>
    internal T Attach<T>(T component, bool awakens = true) where T : Component
    {
        if (IsDestroyed) throw new InvalidOperationException($"{Name} is destroyed and takes no {component.GetType().Name}");
        if (component is INeedsRect && Transform is not RectTransform)
            throw new InvalidOperationException($"{Name} has no rectangle, which a {component.GetType().Name} needs");
        component.SceneObject = this;
        component.Name = Name;
        components.Add(component);
        if (awakens && ActiveInHierarchy) component.Awaken();
        return component;
    }

    internal void Detach(Component component) => components.Remove(component);

    private protected override void OnLeave()
    {
        if (ActiveInHierarchy) SetActive(false);
        using PooledList<SceneObject> offspring = PooledList.Of(children);
        foreach (SceneObject child in offspring.Items) child.DestroyImmediate();
        using PooledList<Component> parts = PooledList.Of(components);
        foreach (Component part in parts.Items) part.DestroyImmediate();
        SiblingList.Remove(this);
        Transform.MarkOrderChanged();
    }

    private SceneObject? FindChild(ReadOnlySpan<char> name)
    {
        foreach (SceneObject child in children)
            if (name.SequenceEqual(child.Name)) return child;
        return null;
    }

    /// <summary>Brings the subtree in line with its flags. All parts are created before the first of them is enabled.</summary>
    private void RefreshActive()
    {
        bool active = ActiveSelf && Parent is not { ActiveInHierarchy: false };
        if (active == ActiveInHierarchy) return;

        using PooledList<Component> changed = PooledList.Of<Component>([]);
        Mark(active, changed.Items);
        if (active)
        {
            foreach (Component component in changed.Items) component.CreateOnce();
            foreach (Component component in changed.Items) component.RefreshEnabled();
        }
        else
        {
            foreach (Component component in changed.Items) component.RefreshEnabled();
            foreach (Component component in changed.Items) component.EndRoutinesOfHidden();
        }
    }

    private void Mark(bool active, List<Component> changed)
    {
        ActiveInHierarchy = active;
        changed.AddRange(components);
        foreach (SceneObject child in children)
            if (child.ActiveSelf) child.Mark(active, changed);
    }
}
