using System.Reflection;
using System.Reflection.Emit;
using System.Runtime.CompilerServices;

namespace Velmo.Server;

/// <summary>
/// All that a record holds, as values and texts in a row. It tells which fields have changed since, in a fraction of the time that writing them takes.
/// </summary>
internal sealed class Imprint
{
    /// <summary>Of each field.</summary>
    private readonly List<(int Value, int Text)> ends = [];

    private byte[] values = new byte[1024];
    private string?[] texts = new string?[64];
    private int valueEnd, textEnd;

    public void Take<T>(T record)
        where T : class
    {
        ends.Clear();
        valueEnd = textEnd = 0;
        EachField<T>.Add(this, record);
    }

    /// <param name="field">Its place among the record's fields.</param>
    public bool Differs(Imprint other, int field) =>
        field >= other.ends.Count || !Values(field).SequenceEqual(other.Values(field)) || !Texts(field).SequenceEqual(other.Texts(field));

    /// <summary>Nothing is as it was.</summary>
    public void Clear() => ends.Clear();

    private ReadOnlySpan<byte> Values(int field) => values.AsSpan((field == 0 ? 0 : ends[field - 1].Value)..ends[field].Value);

    private ReadOnlySpan<string?> Texts(int field) => texts.AsSpan((field == 0 ? 0 : ends[field - 1].Text)..ends[field].Text);

    private void End() => ends.Add((valueEnd, textEnd));

    private void AddValue<T>(T value)
        where T : struct
    {
        if (values.Length - valueEnd < Unsafe.SizeOf<T>()) Grow();
        Unsafe.WriteUnaligned(ref values[valueEnd], value);
        valueEnd += Unsafe.SizeOf<T>();
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    private void Grow()
    {
        Array.Resize(ref values, values.Length * 2);
        Array.Resize(ref texts, texts.Length * 2);
    }

    private void AddMaybe<T>(T? value)
        where T : struct
    {
        AddValue(value.HasValue);
        AddValue(value.GetValueOrDefault());
    }

    private void AddText(string? text)
    {
        if (textEnd == texts.Length) Grow();
        texts[textEnd++] = text;
    }

    private void AddArray<T>(T[]? all)
    {
        AddValue(all?.Length ?? -1);
        Action<Imprint, T> add = Part<T>.Add;
        foreach (T one in all ?? []) add(this, one);
    }

    /// <summary>Most of what a player has lies in such lists: the way through a record is found once for each.</summary>
    private void AddRecords<T>(T?[]? all)
        where T : class
    {
        AddValue(all?.Length ?? -1);
        if (all is null) return;
        Action<Imprint, T> add = Fields<T>.Add;
        foreach (T? one in all)
        {
            AddValue(one is not null);
            if (one is not null) add(this, one);
        }
    }

    private void AddList<T>(List<T>? all) => AddArray(all?.ToArray());

    private void AddRecord<T>(T? record)
        where T : class
    {
        AddValue(record is not null);
        if (record is not null) Fields<T>.Add(this, record);
    }

    private static MethodInfo WayFor(Type type)
    {
        if (type == typeof(string)) return Way(nameof(AddText));
        if (type.IsArray) return Way(WayFor(type.GetElementType()!).Name == nameof(AddRecord) ? nameof(AddRecords) : nameof(AddArray), type.GetElementType()!);
        if (Nullable.GetUnderlyingType(type) is { } value) return Way(nameof(AddMaybe), value);
        if (type.IsValueType) return Way(nameof(AddValue), type);
        if (type.IsGenericType && type.GetGenericTypeDefinition() == typeof(List<>)) return Way(nameof(AddList), type.GenericTypeArguments);
        return Way(nameof(AddRecord), type);
    }

    private static MethodInfo Way(string name, params Type[] types)
    {
        MethodInfo way = typeof(Imprint).GetMethod(name, BindingFlags.Instance | BindingFlags.NonPublic)!;
        return types.Length > 0 ? way.MakeGenericMethod(types) : way;
    }

    /// <summary>
    /// Writes what goes through the fields of one kind of record. Asking each field for its value would take a hundred times as long. The first parameter
    /// is not used: the runtime calls a method faster that belongs to something.
    /// </summary>
    private static Action<Imprint, T> Write<T>(MethodInfo? behindEach = null)
    {
        var method = new DynamicMethod(typeof(T).Name, null, [typeof(object), typeof(Imprint), typeof(T)], typeof(Imprint));
        ILGenerator code = method.GetILGenerator();
        foreach (FieldInfo field in typeof(T).GetFields(BindingFlags.Instance | BindingFlags.Public))
        {
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Ldarg_2);
            code.Emit(OpCodes.Ldfld, field);
            code.Emit(OpCodes.Call, WayFor(field.FieldType));
            if (behindEach is null) continue;
            code.Emit(OpCodes.Ldarg_1);
            code.Emit(OpCodes.Call, behindEach);
        }

        code.Emit(OpCodes.Ret);
        return method.CreateDelegate<Action<Imprint, T>>(typeof(T));
    }

    private static class Part<T>
    {
        public static readonly Action<Imprint, T> Add = WayFor(typeof(T)).CreateDelegate<Action<Imprint, T>>();
    }

    private static class Fields<T>
    {
        public static readonly Action<Imprint, T> Add = Write<T>();
    }

    private static class EachField<T>
    {
        public static readonly Action<Imprint, T> Add = Write<T>(Way(nameof(End)));
    }
}
