/*
 * Reads by reflection a component class's order number and which of the frame's hooks it
 * overrides, and caches the answer by type. The constructor is private, so kinds come from Of, and
 * Has is then a single bit test.
 */
using System.Collections.Concurrent;
using System.Reflection;

namespace Velmo.Engine;

internal enum Hook
{
    Created, Enabled, FirstFrame, Update, Late, Disabled, Destroyed, Pause, Resume, Quit,
}

/// <summary>What the frame knows of a component class: its place in the order and which hooks it has.</summary>
internal sealed class ComponentKind
{
    private static readonly ConcurrentDictionary<Type, ComponentKind> Known = new();

    private static readonly (Hook Hook, string Method)[] HooksOfFrame =
    [
        (Hook.Update, "OnUpdate"), (Hook.Late, "OnLateUpdate"), (Hook.Pause, "OnPause"), (Hook.Resume, "OnResume"), (Hook.Quit, "OnQuit"),
    ];

    private readonly uint hooks;

    private ComponentKind(Type type)
    {
        Order = type.GetCustomAttribute<FrameOrderAttribute>()?.Order ?? 0;
        foreach ((Hook hook, string method) in HooksOfFrame)
        {
            // Finds the most derived version, so a hook overridden in a class between this one and
            // Component counts too.
            MethodInfo? own = type.GetMethod(method, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, []);
            if (own?.DeclaringType != typeof(Component)) hooks |= 1u << (int)hook;
        }
    }

    public int Order { get; }

    public static ComponentKind Of(Type type) => Known.GetOrAdd(type, static it => new ComponentKind(it));

    /// <summary>
    /// The enum value is the bit's index: Update is 3, so overriding OnUpdate sets 8. Created gives
    /// false even when overridden, as HooksOfFrame lacks it.
    /// </summary>
    public bool Has(Hook hook) => (hooks & (1u << (int)hook)) != 0;
}
