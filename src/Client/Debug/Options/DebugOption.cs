using System.Reflection;

namespace Velmo;

/// <summary>One option of a container, as its panel sees it: a value that can be read and perhaps written, or something to do.</summary>
public sealed class DebugOption
{
    private readonly object container;
    private readonly MemberInfo member;

    private DebugOption(object container, MemberInfo member, DebugOptionAttribute about) => (this.container, this.member, About) = (container, member, about);

    public DebugOptionAttribute About { get; }

    /// <summary>None for something to do.</summary>
    public Type? Type => (member as PropertyInfo)?.PropertyType;

    public bool IsReadOnly => member is PropertyInfo { SetMethod: null };

    public object? Value
    {
        get => ((PropertyInfo)member).GetValue(container);
        set => ((PropertyInfo)member).SetValue(container, value);
    }

    public void Do() => ((MethodInfo)member).Invoke(container, null);

    /// <summary>In the order in which they were written down.</summary>
    public static IEnumerable<DebugOption> In(object container) =>
        from member in container.GetType().GetMembers(BindingFlags.Instance | BindingFlags.Public)
        let about = member.GetCustomAttribute<DebugOptionAttribute>()
        where about is not null
        orderby member.MetadataToken & 0xFFFFFF, member is MethodInfo
        select new DebugOption(container, member, about);
}
