namespace Velmo.Engine;

/// <summary>
/// Who hears of an event. What a template has bound stays; what code has added, code can remove and replace. An error in one listener is
/// logged and stops no other.
/// </summary>
public abstract class ListenerList<TCall> : IListenerList where TCall : Delegate
{
    private TCall? bound;
    private TCall? added;

    public void Add(TCall listener) => added = (TCall)Delegate.Combine(added, listener);

    public void Remove(TCall listener) => added = (TCall?)Delegate.Remove(added, listener);

    /// <summary>Only this one, and what the template has bound.</summary>
    public void Replace(TCall listener) => added = listener;

    public void RemoveAll() => added = null;

    /// <summary>For templates: the listener stays for good.</summary>
    public void Bind(TCall listener) => bound = (TCall)Delegate.Combine(bound, listener);

    public void Unbind() => bound = null;

    public abstract bool TryBind(Component on, string operation, string? value = null);

    private protected void Invoke<T>(Action<TCall, T> call, T value)
    {
        Invoke(bound, call, value);
        Invoke(added, call, value);
    }

    private static void Invoke<T>(TCall? listeners, Action<TCall, T> call, T value)
    {
        foreach (TCall listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                call(listener, value);
            }
            catch (Exception error)
            {
                Log.Exception(error, $"{listener.Method.DeclaringType?.Name}.{listener.Method.Name}");
            }
        }
    }
}
