namespace Kt;

/// <summary>A stack that holds so many entries and forgets the oldest for a new one.</summary>
public sealed class LimitedStack<T>(int maxStacks)
{
    private readonly List<T> list = [];

    public int Count => list.Count;

    /// <summary>The entry at this place, counted from the oldest.</summary>
    public T this[int index] => list[index];

    public void Push(T obj)
    {
        list.Add(obj);
        if (list.Count > maxStacks) list.RemoveAt(0);
    }

    /// <summary>Takes the top entry off; none when the stack is empty.</summary>
    public T? Pop()
    {
        if (list.Count == 0) return default;
        T top = list[^1];
        list.RemoveAt(list.Count - 1);
        return top;
    }

    public T? Peek() => list.LastOrDefault();

    public void Clear() => list.Clear();
}
