using System.Collections;
using System.Reflection;

namespace Kt;

/// <summary>Small helps for callbacks, waits and delayed calls.</summary>
public static class SystemUtility
{
    public static void SafeCallback(Action? callback) => callback?.Invoke();

    public static void SafeCallback<T>(Action<T>? callback, T arg) => callback?.Invoke(arg);

    public static void SafeCallback<T1, T2>(Action<T1, T2>? callback, T1 arg1, T2 arg2) => callback?.Invoke(arg1, arg2);

    public static void SafeCallback<T1, T2, T3>(Action<T1, T2, T3>? callback, T1 arg1, T2 arg2, T3 arg3)
        => callback?.Invoke(arg1, arg2, arg3);

    public static void SafeCallback<T1, T2, T3, T4>(Action<T1, T2, T3, T4>? callback, T1 arg1, T2 arg2, T3 arg3, T4 arg4)
        => callback?.Invoke(arg1, arg2, arg3, arg4);

    public static TResult? SafeCallback<T, TResult>(Func<T, TResult>? callback, T arg) => callback == null ? default : callback(arg);

    // Waits look at the frame's number: a routine that begins before the routines' step of a frame gets another turn in that frame.

    /// <summary>Waits under the time scale; ends at once for 0.</summary>
    public static IEnumerator WaitForSeconds(float duration)
    {
        double time = 0;
        while (time < duration)
        {
            time += Time.DeltaTime;
            for (long frame = Time.Frame; Time.Frame == frame;) yield return null;
        }
    }

    /// <summary>For a routine: runs others side by side and goes on when the last of them has ended.</summary>
    public static IEnumerator WaitForAll(Component executor, params IEnumerable<IEnumerator> routines)
    {
        Routine[] running = [.. routines.Select(executor.StartRoutine)];
        foreach (Routine routine in running) yield return routine;
    }

    /// <summary>Calls back after a time under the time scale, unless the executer is hidden or destroyed before.</summary>
    public static Routine DelayCall(Component executer, Action? callback, float delay)
    {
        return executer.StartRoutine(Then(WaitForSeconds(delay), callback));
    }

    /// <summary>Calls back after a time under the time scale, also when the scene has changed by then.</summary>
    public static void DelayInboke(float delay, Action? callback) => DelayCall(SingletonManager.Instance, callback, delay);

    /// <summary>Calls back so many frames later, also when the scene has changed by then; for 0 inside this call.</summary>
    public static void DelayInboke(int frameCount, Action? callback)
    {
        SingletonManager.Instance.StartRoutine(Then(WaitForFrames(frameCount), callback));
    }

    public static void StopCoroutine(Component executor, Routine? routine) => executor.StopRoutine(routine);

    /// <summary>The first type of this simple name in all that is loaded, or none.</summary>
    public static Type? GetTypeByClassName(string className)
    {
        return AppDomain.CurrentDomain.GetAssemblies().SelectMany(TypesOf).FirstOrDefault(type => type.Name == className);
    }

    /// <summary>Inverts every bit, in whole words of 8 bytes.</summary>
    public static void InvertedBytes(ref byte[]? bytes, int bufferSize)
    {
        if (bytes != null) BundleHeader.Apply(bytes, bufferSize, ulong.MaxValue);
    }

    /// <summary>Scrambles the header of an asset bundle, or gives it back.</summary>
    public static void InvertedBytesAB(ref byte[]? bytes, int bufferSize)
    {
        if (bytes != null) BundleHeader.Apply(bytes, bufferSize);
    }

    private static IEnumerator WaitForFrames(int count)
    {
        for (long end = Time.Frame + count; Time.Frame < end;) yield return null;
    }

    private static IEnumerator Then(IEnumerator wait, Action? callback)
    {
        while (wait.MoveNext()) yield return wait.Current;
        callback?.Invoke();
    }

    private static IEnumerable<Type> TypesOf(Assembly assembly)
    {
        try
        {
            return assembly.GetTypes();
        }
        catch (ReflectionTypeLoadException exception)
        {
            return exception.Types.OfType<Type>();
        }
    }
}
