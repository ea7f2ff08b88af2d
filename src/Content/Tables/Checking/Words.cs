using System.Collections.Concurrent;
using System.Reflection;

namespace Velmo.Content;

/// <summary>
/// Finds words that name no member of their enumeration: the game would silently take the first one. Records read their own words, so this
/// finds out by trying which text belongs to which enumeration, and knows new records by itself.
/// </summary>
internal static class Words
{
    private static readonly ConcurrentDictionary<Type, List<(FieldInfo Text, PropertyInfo Meaning)>> Known = new();

    public static IEnumerable<(string Column, string Text)> Unknown(object row)
    {
        foreach ((FieldInfo text, PropertyInfo meaning) in Known.GetOrAdd(row.GetType(), Find))
        {
            foreach (string word in text.GetValue(row) as string[] ?? [text.GetValue(row) as string ?? ""])
            {
                if (!IsFirst(Read(row.GetType(), text, meaning, word))) continue;
                Type words = meaning.PropertyType.GetElementType() ?? meaning.PropertyType;
                if (word != Enum.GetName(words, 0)) yield return (text.Name, word);
            }
        }
    }

    private static List<(FieldInfo, PropertyInfo)> Find(Type type) =>
    [
        .. from meaning in type.GetProperties()
           let words = meaning.PropertyType.GetElementType() ?? meaning.PropertyType
           where words.IsEnum
           from text in type.GetFields()
           where text.FieldType == (meaning.PropertyType.IsArray ? typeof(string[]) : typeof(string)) && !text.IsLiteral
           let other = Enum.GetNames(words).First(name => !IsFirst(Enum.Parse(words, name)))
           where !IsFirst(Read(type, text, meaning, other))
           select (text, meaning),
    ];

    private static object? Read(Type type, FieldInfo text, PropertyInfo meaning, string word)
    {
        object row = Activator.CreateInstance(type)!;
        text.SetValue(row, text.FieldType.IsArray ? new[] { word } : word);
        (row as IAfterRead)?.OnAfterDeserialize();
        object? value = meaning.GetValue(row);
        return value is Array { Length: > 0 } list ? list.GetValue(0) : value;
    }

    private static bool IsFirst(object? value) => value is not Enum || Convert.ToInt32(value) == 0;
}
