using System.Collections.Concurrent;
using System.Reflection;
using System.Runtime.CompilerServices;

namespace Velmo.Engine;

/// <summary>
/// A property found by name that is written as plain numbers: a float, vector, rotation or colour by its parts, a truth value, whole number or
/// enumeration by one. Looked up once, then without reflection or garbage.
/// </summary>
public abstract class FloatProperty
{
    private static readonly ConcurrentDictionary<(Type, string), FloatProperty?> Known = new();

    /// <summary>How many numbers make up the value.</summary>
    public abstract int Channels { get; }

    /// <summary>None when the class has no such property, or one that numbers cannot express.</summary>
    public static FloatProperty? Find(Type owner, string name) => Known.GetOrAdd((owner, name), static key => Make(key.Item1, key.Item2));

    public abstract void Read(object owner, Span<float> values);

    public abstract void Write(object owner, ReadOnlySpan<float> values);

    /// <summary>The value when nobody moves it; now's, unless the property knows better.</summary>
    public virtual void ReadRest(object owner, Span<float> values) => Read(owner, values);

    private static FloatProperty? Make(Type owner, string name)
    {
        PropertyInfo? property = owner.GetProperty(name, BindingFlags.Instance | BindingFlags.Public);
        if (property is not { CanRead: true, SetMethod.IsPublic: true }) return null;
        Type value = property.PropertyType;
        Type? kind = value == typeof(float) || value == typeof(Vector2) || value == typeof(Vector3) || value == typeof(Vector4)
            || value == typeof(Quaternion) || value == typeof(Color)
            ? typeof(OfFloats<,>)
            : value == typeof(bool) || value == typeof(int) || (value.IsEnum && Enum.GetUnderlyingType(value) == typeof(int))
                ? typeof(OfWhole<,>)
                : null;
        return (FloatProperty?)(kind is null ? null : Activator.CreateInstance(kind.MakeGenericType(owner, value), property));
    }

    /// <summary>The value is nothing but floats, side by side.</summary>
    private sealed class OfFloats<TOwner, TValue>(PropertyInfo property) : FloatProperty where TOwner : class where TValue : unmanaged
    {
        private readonly Func<TOwner, TValue> get = property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
        private readonly Action<TOwner, TValue> set = property.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();

        public override int Channels => Unsafe.SizeOf<TValue>() / sizeof(float);

        public override void Read(object owner, Span<float> values) => Unsafe.As<float, TValue>(ref values[..Channels][0]) = get((TOwner)owner);

        public override void Write(object owner, ReadOnlySpan<float> values) =>
            set((TOwner)owner, Unsafe.As<float, TValue>(ref Unsafe.AsRef(in values[..Channels][0])));
    }

    private sealed class OfWhole<TOwner, TValue>(PropertyInfo property) : FloatProperty where TOwner : class where TValue : unmanaged
    {
        private readonly Func<TOwner, TValue> get = property.GetMethod!.CreateDelegate<Func<TOwner, TValue>>();
        private readonly Action<TOwner, TValue> set = property.SetMethod!.CreateDelegate<Action<TOwner, TValue>>();

        public override int Channels => 1;

        public override void Read(object owner, Span<float> values)
        {
            TValue value = get((TOwner)owner);
            values[0] = typeof(TValue) == typeof(bool) ? Unsafe.As<TValue, bool>(ref value) ? 1 : 0 : Unsafe.As<TValue, int>(ref value);
        }

        public override void Write(object owner, ReadOnlySpan<float> values)
        {
            int whole = (int)MathF.Round(values[0]);
            bool truth = whole != 0;
            set((TOwner)owner, typeof(TValue) == typeof(bool) ? Unsafe.As<bool, TValue>(ref truth) : Unsafe.As<int, TValue>(ref whole));
        }
    }
}
