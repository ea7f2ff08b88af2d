namespace Velmo.Engine;

/// <summary>An event of any kind, as templates see it.</summary>
public interface IListenerList
{
    /// <summary>Binds an operation of a component by its name. No when it has none that fits.</summary>
    /// <param name="value">Handed to the operation in place of the event's own value.</param>
    bool TryBind(Component on, string operation, string? value = null);

    /// <summary>Forgets what was bound. What code has added stays.</summary>
    void Unbind();
}
