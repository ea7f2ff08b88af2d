namespace Velmo.Multiplay;

/// <summary>Handlers by kind of callback, and the records that they get: made once, handed out one after the other, used again from the first.</summary>
internal sealed class CallbackBoard<T>(int kinds, int records) where T : class, new()
{
    private readonly Action<T>?[] handlers = new Action<T>?[kinds];
    private readonly T[] ring = [.. Enumerable.Range(0, records).Select(_ => new T())];
    private int next;

    public T Next()
    {
        T record = ring[next];
        next = (next + 1) % ring.Length;
        return record;
    }

    public void Add(int kind, Action<T>? handler)
    {
        if (kind >= 0 && kind < kinds) handlers[kind] += handler;
    }

    public void Remove(int kind, Action<T>? handler)
    {
        if (kind >= 0 && kind < kinds) handlers[kind] -= handler;
    }

    /// <summary>An error of one handler is logged and keeps no other from hearing.</summary>
    public void Raise(int kind, T record)
    {
        foreach (Action<T> handler in Delegate.EnumerateInvocationList(handlers[kind]))
        {
            try
            {
                handler(record);
            }
            catch (Exception error)
            {
                LogUtility.LogException(error);
            }
        }
    }
}
