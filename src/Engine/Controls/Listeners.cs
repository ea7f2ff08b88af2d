/*
 * Calls listeners without a value through the base's Invoke, which needs one and gets an unused 0,
 * and binds operations by name.
 */
namespace Velmo.Engine;

/// <summary>Listeners of an event that carries no value.</summary>
public sealed class Listeners : ListenerList<Action>
{
    public void Invoke() => Invoke(static (listener, _) => listener(), 0);

    public override bool TryBind(Component on, string operation, string? value = null)
    {
        if (Operation.Bind(on, operation, value) is not { } call) return false;
        Bind(call);
        return true;
    }
}
