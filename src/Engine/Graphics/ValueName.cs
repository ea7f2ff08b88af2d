using System.Collections.Concurrent;

namespace Velmo.Engine;

/// <summary>The name of a shader value, such as "_Weight". Kept in a static field it costs no look-up.</summary>
public readonly record struct ValueName
{
    private static readonly ConcurrentDictionary<string, int> Numbers = new();
    private static int last;

    internal readonly int Number;

    public ValueName(string name) => Number = Numbers.GetOrAdd(name, static _ => Interlocked.Increment(ref last));

    public static implicit operator ValueName(string name) => new(name);
}
