using System.Collections;
using System.Globalization;
using System.Reflection;

namespace Velmo.Content;

/// <summary>
/// Fingerprints of values with all that they hold: what a step was given when it was written down. Of a delegate the code counts and what it holds, of a
/// list what is in it, of anything else its fields.
/// </summary>
internal sealed class ValuePrints(CodeMap code)
{
    private const BindingFlags Declared = BindingFlags.DeclaredOnly | BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;

    private readonly Dictionary<object, Print> known = new(ReferenceEqualityComparer.Instance);
    private readonly Dictionary<Type, FieldInfo[]> fields = [];

    public Print Of(object? value)
    {
        var print = new PrintWriter();
        Add(print, value);
        return print.Finish();
    }

    private void Add(PrintWriter print, object? value)
    {
        switch (value)
        {
            case null: print.Add("nothing"); break;
            case string or bool or char or Enum: print.Add($"{value}"); break;
            case IFormattable number when value.GetType().IsPrimitive || value is decimal or DateTime or DateTimeOffset or TimeSpan:
                print.Add(number.ToString(value is DateTime or DateTimeOffset ? "O" : null, CultureInfo.InvariantCulture));
                break;
            case ValueType: AddParts(print, value); break;
            default:
                if (!known.TryGetValue(value, out Print whole))
                {
                    known[value] = new Print(0, []); // Whoever holds itself adds nothing by it.
                    var parts = new PrintWriter();
                    AddParts(parts, value);
                    known[value] = whole = parts.Finish();
                }

                print.Add(whole);
                break;
        }
    }

    private void AddParts(PrintWriter print, object value)
    {
        Type type = value.GetType();
        if (value is Delegate action)
        {
            foreach (Delegate part in action.GetInvocationList())
            {
                print.Lead(code.NumberOf(part.Method));
                Add(print, part.Target);
            }

            return;
        }

        // An array belongs to the program of what is in it.
        if (!type.IsArray && code.IsOurs(type)) print.Lead(code.NumberOf(type));
        else if (value is IEnumerable all)
        {
            foreach (object? part in all) Add(print, part);
            print.Add("end");
            return;
        }

        if (!fields.TryGetValue(type, out FieldInfo[]? parts)) fields[type] = parts = [.. FieldsOf(type)];
        foreach (FieldInfo field in parts)
        {
            // What is worked out later follows from the code that was told to do it.
            if (field.FieldType.IsGenericType && field.FieldType.GetGenericTypeDefinition() == typeof(Lazy<>))
            {
                foreach (ConstructorInfo constructor in field.DeclaringType!.GetConstructors(Declared)) print.Lead(code.NumberOf(constructor));
            }
            else Add(print, field.GetValue(value));
        }
    }

#pragma warning disable SYSLIB0050 // Nothing is serialised: the mark only says which fields are notes that a value makes for itself.
    private static IEnumerable<FieldInfo> FieldsOf(Type type) =>
        CodeMap.InOrder(type.GetFields(Declared)).Where(static field => !field.IsNotSerialized).Concat(type.BaseType is { } ancestor ? FieldsOf(ancestor) : []);
#pragma warning restore SYSLIB0050
}
