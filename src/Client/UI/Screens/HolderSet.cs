namespace Velmo;

/// <summary>Those for whom something is kept up, told apart by identity. It goes away with the last of them.</summary>
internal sealed class HolderSet
{
    private readonly HashSet<object> holders = new(ReferenceEqualityComparer.Instance);

    public int Count => holders.Count;

    public void Add(object holder) => holders.Add(holder);

    /// <summary>Whether it was the last one.</summary>
    public bool RemoveLast(object holder) => holders.Remove(holder) && holders.Count == 0;

    public void Clear() => holders.Clear();
}
