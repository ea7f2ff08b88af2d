using System.Collections.Concurrent;
using System.Reflection;

namespace Velmo.Engine;

/// <summary>A field or property of a class that text from outside may fill: whatever is public, and whatever is marked as a part.</summary>
internal sealed class ComponentField
{
    private const BindingFlags AnyInstance = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    private static readonly ConcurrentDictionary<Type, Dictionary<string, ComponentField>> Known = new();

    private readonly MemberInfo member;
    private readonly MethodInvoker? setter;

    private ComponentField(MemberInfo member)
    {
        this.member = member;
        setter = (member as PropertyInfo)?.SetMethod is { } method ? MethodInvoker.Create(method) : null;
        ValueType = (member as PropertyInfo)?.PropertyType ?? ((FieldInfo)member).FieldType;
        IsPart = member.IsDefined(typeof(PartAttribute));
    }

    public string Name => member.Name;

    public Type ValueType { get; }

    public bool IsPart { get; }

    /// <summary>Listeners can be bound to it.</summary>
    public bool IsEvent => typeof(IListenerList).IsAssignableFrom(ValueType);

    /// <summary>Declared with a question mark.</summary>
    public bool IsOptional
    {
        get
        {
            var nullability = new NullabilityInfoContext();
            NullabilityInfo info = member is PropertyInfo property ? nullability.Create(property) : nullability.Create((FieldInfo)member);
            return info.ReadState == NullabilityState.Nullable;
        }
    }

    /// <summary>All fields of a class by name; the first letter may be large or small.</summary>
    public static IReadOnlyDictionary<string, ComponentField> Of(Type type) => Known.GetOrAdd(type, static it => Collect(it));

    public object? Get(object owner) => member is PropertyInfo property ? property.GetValue(owner) : ((FieldInfo)member).GetValue(owner);

    public void Set(object owner, object? value)
    {
        if (setter is not null) setter.Invoke(owner, value);
        else ((FieldInfo)member).SetValue(owner, value);
    }

    private static Dictionary<string, ComponentField> Collect(Type type)
    {
        var fields = new Dictionary<string, ComponentField>(StringComparer.OrdinalIgnoreCase);
        // A derived class comes first and hides what it overrides.
        for (Type? at = type; at is not null && at != typeof(object); at = at.BaseType)
        {
            foreach (PropertyInfo property in at.GetProperties(AnyInstance))
            {
                bool isOpen = property.SetMethod is { IsPublic: true } && property.GetIndexParameters().Length == 0;
                if (!isOpen && !property.IsDefined(typeof(PartAttribute)) && !typeof(IListenerList).IsAssignableFrom(property.PropertyType)) continue;
                var field = new ComponentField(property);
                fields.TryAdd(property.Name, field);
                // A class cannot have a property of its own name: the "text" of a Text is its content.
                if (property.Name == "Content") fields.TryAdd(at.Name, field);
            }

            foreach (FieldInfo field in at.GetFields(AnyInstance))
                if (field is { IsPublic: true, IsInitOnly: false } || field.IsDefined(typeof(PartAttribute))) fields.TryAdd(field.Name, new ComponentField(field));
        }

        return fields;
    }
}
