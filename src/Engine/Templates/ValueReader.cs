using System.Globalization;
using System.Reflection;

namespace Velmo.Engine;

/// <summary>
/// Turns written text into a value of any type that a component's field can have. A record is written as its parts, "0 -16 40"; the
/// elements of an array have commas between them.
/// </summary>
public sealed class ValueReader
{
    private static readonly char[] Spaces = [' ', '\t', '\r', '\n'];

    /// <summary>Colours that can be written by name. "ink/20" is one of them with an opacity of 20 %.</summary>
    public Dictionary<string, Color> Colors { get; init; } = new()
    {
        ["white"] = Color.White, ["black"] = Color.Black, ["clear"] = Color.Clear,
    };

    /// <summary>Finds pictures and other assets by type and name. Gives none for a name that does not exist.</summary>
    public Func<Type, string, object?>? FindAsset { get; set; }

    /// <exception cref="FormatException">The text is no such value; the message says what it is.</exception>
    public object Read(Type type, string text)
    {
        type = Nullable.GetUnderlyingType(type) ?? type;
        if (type == typeof(string)) return text;
        if (type.IsArray) return ReadArray(type.GetElementType()!, text);
        return TryRead(type, text.Trim()) ?? throw new FormatException($"\"{text}\" is no {type.Name}");
    }

    private Array ReadArray(Type element, string text)
    {
        string[] parts = text.Split(',', StringSplitOptions.TrimEntries);
        if (text.Trim().Length == 0) parts = [];
        var array = Array.CreateInstance(element, parts.Length);
        for (int i = 0; i < parts.Length; i++) array.SetValue(Read(element, parts[i]), i);
        return array;
    }

    private object? TryRead(Type type, string text)
    {
        if (type == typeof(bool)) return bool.TryParse(text, out bool yes) ? yes : null;
        if (type == typeof(Color)) return TryReadColor(text);
        if (type.IsEnum) return Enum.TryParse(type, text.Replace(" ", ""), ignoreCase: true, out object? member) ? member : null;
        if (type.IsPrimitive) return TryReadNumber(type, text);
        if (type == typeof(Material)) return FindAsset?.Invoke(type, text); // It may be a file of its own, and not only its shader's name.
        return TryReadMember(type, text) ?? TryParse(type, text) ?? TryReadParts(type, text) ?? FindAsset?.Invoke(type, text);
    }

    private Color? TryReadColor(string text)
    {
        string[] parts = text.Split('/');
        if (parts.Length > 2 || !(Colors.TryGetValue(parts[0], out Color color) || Color.TryParse(parts[0], out color))) return null;
        if (parts.Length == 1) return color;
        return TryReadNumber(typeof(float), parts[1]) is float percent ? color.WithAlpha(color.A * percent / 100) : null;
    }

    private static object? TryReadNumber(Type type, string text)
    {
        try
        {
            return Convert.ChangeType(text, type, CultureInfo.InvariantCulture);
        }
        catch (Exception error) when (error is FormatException or OverflowException or InvalidCastException)
        {
            return null;
        }
    }

    /// <summary>Something that the type itself has under this name, as a font has "Medium".</summary>
    private static object? TryReadMember(Type type, string text)
    {
        const BindingFlags flags = BindingFlags.Public | BindingFlags.Static | BindingFlags.IgnoreCase;
        if (type.GetProperty(text, flags) is { } property && property.PropertyType == type) return property.GetValue(null);
        return type.GetField(text, flags) is { } field && field.FieldType == type ? field.GetValue(null) : null;
    }

    private static object? TryParse(Type type, string text)
    {
        if (type.GetMethod("Parse", BindingFlags.Public | BindingFlags.Static, [typeof(string)]) is not { } parse) return null;
        try
        {
            return parse.Invoke(null, [text]);
        }
        catch (TargetInvocationException error) when (error.InnerException is FormatException reason)
        {
            throw reason;
        }
    }

    /// <summary>Chooses the constructor that takes as many words as there are.</summary>
    private object? TryReadParts(Type type, string text)
    {
        string[] words = text.Split(Spaces, StringSplitOptions.RemoveEmptyEntries);
        foreach (ConstructorInfo constructor in type.GetConstructors())
        {
            ParameterInfo[] parameters = constructor.GetParameters();
            if (parameters.Length == 0 || parameters[0].ParameterType == type) continue;
            int all = 0, needed = 0;
            foreach (ParameterInfo parameter in parameters)
            {
                all += WordsOf(parameter.ParameterType);
                if (!parameter.HasDefaultValue) needed = all;
            }

            if (words.Length < needed || words.Length > all) continue;
            object?[] values = new object?[parameters.Length];
            int next = 0;
            for (int i = 0; i < parameters.Length; i++)
            {
                if (next >= words.Length)
                {
                    values[i] = parameters[i].DefaultValue;
                    continue;
                }

                int count = Math.Min(WordsOf(parameters[i].ParameterType), words.Length - next);
                values[i] = TryRead(parameters[i].ParameterType, string.Join(' ', words, next, count));
                if (values[i] is null) return null;
                next += count;
            }

            return constructor.Invoke(values);
        }

        // A plain colour stands for a gradient.
        MethodInfo? conversion = type.GetMethod("op_Implicit", BindingFlags.Public | BindingFlags.Static);
        return conversion is not null && conversion.ReturnType == type && TryRead(conversion.GetParameters()[0].ParameterType, text) is { } value
            ? conversion.Invoke(null, [value])
            : null;
    }

    private static int WordsOf(Type type) =>
        type == typeof(Vector2) ? 2 : type == typeof(Vector3) ? 3 : type == typeof(Vector4) || type == typeof(Quaternion) ? 4 : 1;
}
