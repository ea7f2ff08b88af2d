using System.Reflection;
using System.Reflection.Emit;
using System.Text.RegularExpressions;

namespace Velmo.Content;

/// <summary>
/// Where our compiled code leads: from each method to those that it calls, to the first values of static fields, to the types of which it makes
/// something, to texts that are built in, and to packages of others. Each of them has a fingerprint in which nothing counts but itself: no place in a file, no
/// number that the compiler hands out, no neighbour in the same class.
/// </summary>
internal sealed partial class CodeMap
{
    private const BindingFlags Declared =
        BindingFlags.DeclaredOnly | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static;

    private readonly Dictionary<object, int> numbers = [];
    private readonly List<(object Key, Print Print)> nodes = [];
    private readonly Dictionary<object, string> names = [];
    private readonly Dictionary<Assembly, string?> packages = [];
    private readonly Dictionary<Type, Dictionary<FieldInfo, Print>> firstValues = [];
    private readonly Dictionary<string, UInt128> reached = [];

    /// <summary>Compilers number what they make up: closures, iterators, kept delegates. Those numbers move with each method that is put before them.</summary>
    [GeneratedRegex(@"(?<=__|DisplayClass|\|)\d+_|(?<=d__|Anonymous\w+)\d+|(?<=<)\d+(?=>__)")]
    private static partial Regex MadeUpNumber { get; }

    public int NumberOf(MethodBase method) => NumberOf((object)method.Module.ResolveMethod(method.MetadataToken)!);

    public int NumberOf(Type type) => NumberOf((object)(type.IsConstructedGenericType ? type.GetGenericTypeDefinition() : type));

    public bool IsOurs(Type type) => PackageOf(type.Assembly) is null;

    /// <summary>
    /// One fingerprint of all that can be reached from here. What steps read themselves doesn't count, since they tell so (<see cref="OpenedPages"/>). But the
    /// first value of a static field is worked out only once, by whichever step comes first: all texts and books that it may read count.
    /// </summary>
    /// <param name="readsAll">Whether all that is read from here counts, too.</param>
    public UInt128 Reach(IEnumerable<int> start, bool readsAll = false)
    {
        int[] roots = [.. start.Distinct().Order()];
        string key = $"{string.Join(' ', roots)} {readsAll}";
        if (reached.TryGetValue(key, out UInt128 sum)) return sum;

        var seen = new Dictionary<int, bool>();
        var open = new Stack<(int Node, bool ReadsAll)>(roots.Select(root => (root, readsAll)));
        while (open.TryPop(out (int Node, bool ReadsAll) at))
        {
            object what = nodes[at.Node].Key;
            if (!at.ReadsAll && IsReadByPage(what)) continue;
            bool isNew = !seen.TryGetValue(at.Node, out bool hasReadAll);
            if (!isNew && (hasReadAll || !at.ReadsAll)) continue;
            seen[at.Node] = at.ReadsAll;
            Print print = PrintOf(at.Node);
            if (isNew) sum += print.Hash;
            foreach (int next in print.Next) open.Push((next, at.ReadsAll || what is FieldInfo));
        }

        return reached[key] = sum;
    }

    /// <summary>Whether the first value of a static field counts for what begins here.</summary>
    public bool Leads(IEnumerable<int> start, FieldInfo field)
    {
        var seen = new HashSet<int>(start);
        var open = new Queue<int>(seen);
        while (open.TryDequeue(out int node))
        {
            if (field.Equals(nodes[node].Key)) return true;
            foreach (int next in PrintOf(node).Next.Where(seen.Add)) open.Enqueue(next);
        }

        return false;
    }

    /// <summary>As they are written. The runtime tells first those that somebody has asked for before.</summary>
    public static IEnumerable<FieldInfo> InOrder(FieldInfo[] fields) => fields.OrderBy(static field => field.MetadataToken);

    private static bool IsReadByPage(object node) =>
        node is FieldInfo field ? field.FieldType.IsAssignableTo(typeof(IBook)) : node is string name && BuiltIn.IsText(name);

    private int NumberOf(object key)
    {
        if (numbers.TryGetValue(key, out int number)) return number;
        numbers.Add(key, number = nodes.Count);
        nodes.Add((key, default));
        return number;
    }

    private Print PrintOf(int node)
    {
        (object key, Print print) = nodes[node];
        if (print.Next is not null) return print;
        print = key switch
        {
            MethodBase method => Read(method),
            FieldInfo field => Read(field),
            Type type => Read(type),
            _ => new PrintWriter().Add((string)key).Add(BuiltIn.Read((string)key)).Finish(),
        };
        nodes[node] = (key, print);
        return print;
    }

    private Print Read(MethodBase method)
    {
        PrintWriter print = new PrintWriter().Add(NameOf(method));
        if (method.GetMethodBody() is not { } body) return print.Finish();
        foreach (LocalVariableInfo local in body.LocalVariables) print.Add(NameOf(local.LocalType));
        foreach (ExceptionHandlingClause clause in body.ExceptionHandlingClauses)
            print.Add($"{clause.Flags} {clause.TryOffset} {clause.TryLength} {clause.HandlerOffset} {clause.HandlerLength}");
        foreach (Instruction step in Instruction.In(method, body)) Add(print, step);
        return print.Finish();
    }

    /// <summary>Of a class's first steps only those that fill this field, unless somebody wrote them by hand.</summary>
    private Print Read(FieldInfo field)
    {
        Type type = field.DeclaringType!;
        if (!firstValues.TryGetValue(type, out Dictionary<FieldInfo, Print>? values)) firstValues[type] = values = ReadFirstValues(type);
        PrintWriter print = new PrintWriter().Add(NameOf(field));
        if (values.TryGetValue(field, out Print value)) print.Add(value);
        return print.Finish();
    }

    private Dictionary<FieldInfo, Print> ReadFirstValues(Type type)
    {
        var values = new Dictionary<FieldInfo, Print>();
        if (type.TypeInitializer is not { } method || method.GetMethodBody() is not { } body) return values;
        bool isByHand = !type.Attributes.HasFlag(TypeAttributes.BeforeFieldInit);
        var print = new PrintWriter();
        foreach (Instruction step in Instruction.In(method, body))
        {
            Add(print, step);
            if (isByHand || step.Code != OpCodes.Stsfld || step.Operand is not FieldInfo field || field.DeclaringType != type) continue;
            values[field] = print.Finish();
            print = new PrintWriter();
        }

        if (isByHand) foreach (FieldInfo field in type.GetFields(Declared).Where(static field => field.IsStatic)) values[field] = print.Finish();
        return values;
    }

    /// <summary>Of whatever is made anybody may ask all that can be asked without knowing it, and tables fill it by the names of its fields.</summary>
    private Print Read(Type type)
    {
        PrintWriter print = new PrintWriter().Add(NameOf(type));
        if (type.IsEnum)
        {
            foreach (FieldInfo value in InOrder(type.GetFields(BindingFlags.Public | BindingFlags.Static))) print.Add($"{value.Name} {value.GetRawConstantValue()}");
            return print.Finish();
        }

        if (type.BaseType is { } ancestor) Use(print, ancestor);
        foreach (FieldInfo field in InOrder(type.GetFields(Declared & ~BindingFlags.Static)))
        {
            print.Add(NameOf(field));
            Use(print, field.FieldType);
        }

        foreach (MethodInfo method in type.GetMethods(Declared).Where(static method => method is { IsVirtual: true, IsAbstract: false })) print.Lead(NumberOf(method));
        if (type.GetConstructor(Declared & ~BindingFlags.Static, []) is { } constructor) print.Lead(NumberOf(constructor));
        return print.Finish();
    }

    private void Add(PrintWriter print, Instruction step)
    {
        print.Add(step.Code.Value);
        switch (step.Operand)
        {
            case ArraySegment<byte> bytes: print.Add(bytes.AsSpan()); break;
            case string text:
                print.Add(text);
                foreach (string name in BuiltIn.NamesLike(text)) print.Lead(NumberOf((object)name));
                break;
            case Type type:
                print.Add(NameOf(type));
                if (step.Code != OpCodes.Isinst && step.Code != OpCodes.Castclass) Use(print, type);
                break;
            case FieldInfo field:
                print.Add(NameOf(field));
                if (field.IsStatic && Visit(print, field.DeclaringType!)) print.Lead(NumberOf((object)field.Module.ResolveField(field.MetadataToken)!));
                break;
            case MethodBase method:
                print.Add(NameOf(method));
                if (Visit(print, method.DeclaringType!)) print.Lead(NumberOf(method));
                if (method.IsConstructor) Use(print, method.DeclaringType!);
                else if (method.DeclaringType is { IsConstructedGenericType: true } type) Use(print, type.GetGenericArguments());
                if (method.IsGenericMethod) Use(print, method.GetGenericArguments());
                break;
        }
    }

    private void Use(PrintWriter print, params Type[] types)
    {
        foreach (Type type in types)
        {
            if (type.HasElementType) Use(print, type.GetElementType()!);
            else if (!type.IsGenericParameter)
            {
                if (type.IsConstructedGenericType) Use(print, type.GetGenericArguments());
                if (Visit(print, type)) print.Lead(NumberOf(type));
            }
        }
    }

    /// <returns>Whether the type is ours. Of others only the version counts.</returns>
    private bool Visit(PrintWriter print, Type type)
    {
        string? package = PackageOf(type.Assembly);
        if (package is { Length: > 0 }) print.Lead(NumberOf((object)package));
        return package is null;
    }

    /// <returns>Null for our own programs, "" for what comes with the runtime.</returns>
    private string? PackageOf(Assembly assembly)
    {
        if (packages.TryGetValue(assembly, out string? package)) return package;
        string name = assembly.GetName().Name!;
        return packages[assembly] = name.StartsWith("Velmo.", StringComparison.Ordinal) ? null : BuiltIn.PackagesLike(name);
    }

    private string NameOf(MemberInfo member)
    {
        if (names.TryGetValue(member, out string? name)) return name;
        name = member is Type ? $"{member}" : $"{member.DeclaringType}::{member}";
        return names[member] = name.Contains('<') ? MadeUpNumber.Replace(name, "") : name;
    }
}
