/*
 * Builds an object of a given type by reflection and fills it down to the last member. Fill
 * chooses a value by type and calls itself for members, FillArray for arrays and FillGeneric for
 * collections and generic structs. They share one counter, from which the values are derived.
 */
using System.Collections;
using System.Reflection;
using MessagePack;

namespace Velmo.Model.Tests;

/// <summary>Fills a record and all below it, no two values alike, so that a mixed-up member shows.</summary>
internal sealed class RecordFiller
{
    /// <summary>
    /// Goes up with each call of Fill, also for containers, so numbers may have gaps: a list of int
    /// filled first holds 2 and 3.
    /// </summary>
    private int last;

    public object Fill(Type type)
    {
        last++;
        if (Nullable.GetUnderlyingType(type) is { } plain) return Fill(plain);
        if (type == typeof(string)) return $"text {last}";
        if (type == typeof(bool)) return last % 2 == 0;
        // Lies beyond the range of int, so that a value cut to 32 bits would come back changed.
        // The ulong below lies beyond long in the same way.
        if (type == typeof(long)) return int.MaxValue + (long)last;
        if (type == typeof(ulong)) return long.MaxValue + (ulong)last;
        if (type == typeof(float)) return last + 0.5f;
        if (type.IsEnum) return Enum.ToObject(type, last);
        // The conversion throws when the counter no longer fits, for a byte after 255.
        if (type.IsPrimitive) return Convert.ChangeType(last, type, null);
        if (type.IsArray) return FillArray(type.GetElementType()!);
        if (type.IsGenericType) return FillGeneric(type);

        // Needs a public constructor without parameters. A type that contains itself would never
        // come to an end.
        object record = Activator.CreateInstance(type)!;
        foreach (FieldInfo field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
        {
            field.SetValue(record, Fill(field.FieldType));
        }

        foreach (PropertyInfo property in type.GetProperties())
        {
            // Properties without the attribute need a setter, or SetValue throws.
            if (property.GetCustomAttribute<IgnoreMemberAttribute>() is null) property.SetValue(record, Fill(property.PropertyType));
        }

        return record;
    }

    private Array FillArray(Type element)
    {
        var array = Array.CreateInstance(element, 2);
        for (int i = 0; i < array.Length; i++) array.SetValue(Fill(element), i);
        return array;
    }

    private object FillGeneric(Type type)
    {
        Type[] arguments = type.GetGenericArguments();
        // A generic struct is built through a constructor that takes one value for each type
        // argument, in their order.
        if (type.IsValueType) return Activator.CreateInstance(type, [.. arguments.Select(Fill)])!;

        object collection = Activator.CreateInstance(type)!;
        for (int i = 0; i < 2; i++)
        {
            // Add throws on a repeated key, which the counter prevents for numbers and texts.
            if (collection is IDictionary map) map.Add(Fill(arguments[0]), Fill(arguments[1]));
            else type.GetMethod("Add")!.Invoke(collection, [Fill(arguments[0])]);
        }

        return collection;
    }
}
