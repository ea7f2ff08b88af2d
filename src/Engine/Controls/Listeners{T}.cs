/*
 * Hands an event's value to its listeners and binds an operation by name, either to a method that
 * takes the value or to a call that ignores it.
 */
using System.Reflection;

namespace Velmo.Engine;

/// <summary>Listeners of an event that carries a value.</summary>
public sealed class Listeners<T> : ListenerList<Action<T>>
{
    public void Invoke(T value) => Invoke(static (listener, it) => listener(it), value);

    public override bool TryBind(Component on, string operation, string? value = null)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        // A fixed value or a method that returns something rules this way out; Operation.Bind is
        // tried then.
        if (value is null && on.GetType().GetMethod(operation, any, [typeof(T)]) is { } method && method.ReturnType == typeof(void))
        {
            Bind(method.CreateDelegate<Action<T>>(on));
            return true;
        }

        if (Operation.Bind(on, operation, value) is not { } call) return false;
        Bind(_ => call());
        return true;
    }
}
