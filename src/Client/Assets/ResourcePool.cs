namespace Velmo;

/// <summary>Hands out its items in turn.</summary>
public class ResourcePool<T>
{
    private readonly List<T> resources = [];
    private int pickIndex;

    public int Count => resources.Count;

    public T this[int index] => resources[index];

    public virtual void Add(T resource) => resources.Add(resource);

    public virtual void Clear() => resources.Clear();

    /// <summary>The pool must not be empty.</summary>
    public virtual T GetResource()
    {
        if (pickIndex >= Count) pickIndex = 0;
        T picked = resources[pickIndex];
        pickIndex = (pickIndex + 1) % Count;
        return picked;
    }
}
