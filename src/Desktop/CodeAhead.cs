using System.Reflection;
using System.Runtime.CompilerServices;
using Velmo.Multiplay;

namespace Velmo.Desktop;

/// <summary>
/// Compiles the game's code while the player still looks at the title. Each method is compiled once and well, which takes its time: a
/// screen that waits for that when it first opens stumbles.
/// </summary>
internal static class CodeAhead
{
    private const BindingFlags Own = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Static | BindingFlags.Public | BindingFlags.NonPublic;

    public static void Compile(params Assembly[] assemblies)
    {
        foreach (MethodBase method in assemblies.SelectMany(static it => it.GetTypes()).Where(HasCode).SelectMany(MethodsOf))
        {
            if (method.IsAbstract || method.ContainsGenericParameters) continue;
            method.MethodHandle.GetFunctionPointer(); // Or virtual ones would be passed over.
            RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }

    private static bool HasCode(Type type) => !type.ContainsGenericParameters && !type.IsSubclassOf(typeof(Delegate)) && !IsForLater(type);

    private static bool IsForLater(Type type) => type.IsDefined(typeof(LoadedOnDemandAttribute)) || (type.DeclaringType is { } outer && IsForLater(outer));

    private static IEnumerable<MethodBase> MethodsOf(Type type) => type.GetMethods(Own).Concat<MethodBase>(type.GetConstructors(Own));
}
