namespace Velmo;

/// <summary>A saved record that everyone shares: loading gives the same object until a save, a new one after it.</summary>
public sealed class HeldRecord<T>
    where T : class, new()
{
    private T? held;
    private int state;

    public T Load()
    {
        if (state != PersistentDataUtility.State) held = null;
        state = PersistentDataUtility.State;
        return held ??= PersistentDataUtility.Load<T>() ?? new T();
    }

    public void Change(Action<T> change)
    {
        T data = Load();
        change(data);
        Save(data);
    }

    // What could not be written stays held, or the player's changes would be gone at the next load.
    public void Save(T data) => (held, state) = (PersistentDataUtility.Save(data) ? null : data, PersistentDataUtility.State);
}
