/*
 * Turns the attributes of a part into fills, which name a component by its number and say what
 * goes into one of its fields. Fill works on one part: FindField and FillOf serve what is written,
 * then FillByName serves the fields left over. References are kept as numbers instead of objects,
 * so that they hold for any copy of the template. Names may point to parts further down, so made
 * must be complete before Fill runs, with parents before their children.
 */
using System.Reflection;

namespace Velmo.Engine;

internal sealed partial class TemplateCompiler
{
    /// <summary>First what is written, then the fields that have a part of their name.</summary>
    private void Fill(int part)
    {
        (TemplateNode node, TemplatePart it, int first, object[] scopes) = made[part];
        // Compares by reference, which works because ComponentField.Of hands out the same cached
        // objects for a type.
        var written = new HashSet<ComponentField>();
        foreach (TemplateAttribute word in node.Attributes)
        {
            (int component, ComponentField field) = FindField(part, word);
            // Counted within the part by FindField; adding first makes it the number within the
            // whole template.
            fills.Add(FillOf(part, first + component, field, word));
            written.Add(field);
        }

        for (int i = 0; i < it.Components.Length; i++)
        {
            // Distinct, since a property called Content is listed under its class name as well.
            foreach (ComponentField field in ComponentField.Of(it.Components[i]).Values.Distinct())
                if (!written.Contains(field)) FillByName(part, first + i, field, scopes[i]);
        }
    }

    /// <summary>"color" is that of the first component that has one, "Image.color" that of the image.</summary>
    private (int Component, ComponentField Field) FindField(int part, in TemplateAttribute word)
    {
        // "Image.color" has its dot at 5: owner "Image", name "color". Without a dot, -1 + 1 = 0
        // takes the whole word as the name. The owner must match in case, the field need not.
        int dot = word.Name.IndexOf('.');
        string owner = dot < 0 ? "" : word.Name[..dot], name = word.Name[(dot + 1)..];
        Type[] types = made[part].Part.Components;
        for (int i = 0; i < types.Length; i++)
        {
            if (dot >= 0 && types[i].Name != owner) continue;
            if (ComponentField.Of(types[i]).TryGetValue(name, out ComponentField? field)) return (i, field);
        }

        string classes = types.Length == 0 ? made[part].Part.Name : string.Join(" and ", types.Select(static it => it.Name));
        throw word.Place.Error($"{classes} has no field or part \"{word.Name}\"");
    }

    private TemplateFill FillOf(int part, int component, ComponentField field, in TemplateAttribute word)
    {
        Type type = field.ValueType;
        if (field.IsEvent) return ListenerOf(part, component, field, word);
        if (type == typeof(Template)) return new ValueFill(component, field, Borrow(word));
        if (IsReference(type)) return new ReferenceFill(component, field, Refer(part, type, word.Value, word.Place));
        if (type.IsArray && IsReference(type.GetElementType()!))
        {
            // A lambda cannot capture an in parameter, so the place is copied out first.
            TemplatePlace place = word.Place;
            // "a, b," gives two names; an empty text gives an empty array.
            string[] names = word.Value.Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);
            return new ReferencesFill(component, field, [.. names.Select(it => Refer(part, type.GetElementType()!, it, place))]);
        }

        try
        {
            return new ValueFill(component, field, library.Values.Read(type, word.Value));
        }
        catch (FormatException error)
        {
            throw word.Place.Error($"{word.Name}: {error.Message}");
        }
    }

    private Template Borrow(in TemplateAttribute word)
    {
        try
        {
            // Only an unknown name is reported at this attribute. When the library does know the
            // template, its own error passes through unchanged.
            return library.Get(word.Value);
        }
        catch (TemplateException error) when (!library.Contains(word.Value))
        {
            throw word.Place.Error(error.Message);
        }
    }

    /// <summary>Public fields take a part of their name when there is one; fields marked as parts demand it.</summary>
    private void FillByName(int part, int component, ComponentField field, object scope)
    {
        bool isArray = field.ValueType.IsArray;
        Type type = isArray ? field.ValueType.GetElementType()! : field.ValueType;
        if (!IsReference(type)) return;

        List<int> named = FindParts(part, field.Name, scope);
        List<TemplateReference> references = [];
        foreach (int candidate in named)
            if (ReferenceTo(candidate, type) is { } reference) references.Add(reference);

        // Parts of the right name but the wrong type have dropped out by now. A single field takes
        // the first that remains, an array all of them; with none, only a part that may not be
        // null is an error.
        if (references.Count > 0)
        {
            fills.Add(isArray ? new ReferencesFill(component, field, [.. references]) : new ReferenceFill(component, field, references[0]));
        }
        else if (field is { IsPart: true, IsOptional: false })
        {
            TemplatePlace place = made[named.Count > 0 ? named[0] : part].Node.Place;
            string owner = components[component].Name;
            throw place.Error(named.Count > 0 ? $"The part \"{field.Name}\" of {owner} is no {type.Name}" : $"{owner} needs a part \"{field.Name}\"");
        }
    }

    /// <summary>Parts of a name below another one, those first that were written in the same text.</summary>
    private List<int> FindParts(int below, string partName, object? scope = null)
    {
        List<int> found = [];
        // The parts below another one follow it without a gap, so the search ends at the first
        // part outside.
        for (int i = below + 1; i < made.Count && IsWithin(i, below); i++)
            if (made[i].Part.Name.Equals(partName, StringComparison.OrdinalIgnoreCase)) found.Add(i);
        List<int> near = found.FindAll(it => made[it].Node.Scope == scope);
        return near.Count > 0 ? near : found;
    }

    /// <summary>
    /// Climbs while the number is larger, as a parent's number is smaller than its child's. If part
    /// 3 has parent 1 and part 1 has parent 0, 3 is within 1 but not within 2.
    /// </summary>
    private bool IsWithin(int part, int above)
    {
        while (part > above) part = made[part].Part.Parent;
        return part == above;
    }

    /// <summary>A part by name or path: below the asking one, else anywhere in the template.</summary>
    private int FindPart(int asking, string path, in TemplatePlace place)
    {
        string[] names = path.Split('/');
        // Tries below the asking part, then below each part above it, so the nearest match wins.
        // For "a/b" it takes the first "a" and looks for "b" only below that one; if there is
        // none, it climbs on instead of trying a second "a".
        for (int start = asking; start >= 0; start = made[start].Part.Parent)
        {
            int at = start;
            foreach (string step in names)
            {
                if (at >= 0) at = FindParts(at, step, made[asking].Node.Scope) is [int found, ..] ? found : -1;
            }

            if (at >= 0) return at;
            // A plain name may also mean the part the search stands on, but only after those below
            // it, and here case counts.
            if (names is [string only] && made[start].Part.Name == only) return start;
        }

        throw place.Error($"There is no part \"{path}\"");
    }

    private TemplateReference Refer(int asking, Type type, string path, in TemplatePlace place) =>
        ReferenceTo(FindPart(asking, path, place), type) ?? throw place.Error($"The part \"{path}\" is no {type.Name}");

    /// <summary>
    /// A component number of -1 means the object itself or, with true, its transform. The transform
    /// is asked before the components, and of several fitting components the first is taken. Null
    /// when nothing fits, which callers turn into an error or skip.
    /// </summary>
    private TemplateReference? ReferenceTo(int part, Type type)
    {
        if (type == typeof(SceneObject)) return new TemplateReference(part, -1, false);
        if (type.IsAssignableFrom(made[part].Part.IsRect ? typeof(RectTransform) : typeof(Transform))) return new TemplateReference(part, -1, true);
        int index = Array.FindIndex(made[part].Part.Components, type.IsAssignableFrom);
        return index < 0 ? null : new TemplateReference(part, made[part].FirstComponent + index, false);
    }

    /// <summary>
    /// Interfaces count because a component may implement one, so text for such a field is read as
    /// a part's name, not as a value.
    /// </summary>
    private static bool IsReference(Type type) =>
        type == typeof(SceneObject) || typeof(Transform).IsAssignableFrom(type) || typeof(Component).IsAssignableFrom(type) || type.IsInterface;

    /// <summary>"OnClickOk" is looked for on the part itself and on those above it; "list:Select(3)" on the part "list", with a value.</summary>
    private ListenerFill ListenerOf(int part, int component, ComponentField field, in TemplateAttribute word)
    {
        string operation = word.Value.Trim();
        string? value = null;
        // "list:Select(3)" is cut at 11 into "list:Select" and "3". "Close()" has an empty value,
        // "Close" has null.
        if (operation.IndexOf('(') is > 0 and int open && operation.EndsWith(')'))
            (operation, value) = (operation[..open], operation[(open + 1)..^1]);

        // Searched after the value is cut off, so a colon inside the brackets does no harm.
        int at = part, colon = operation.IndexOf(':');
        bool isNamed = colon > 0;
        if (isNamed) (at, operation) = (FindPart(part, operation[..colon], word.Place), operation[(colon + 1)..]);
        // A named part is asked alone; otherwise the search climbs to the root and the nearest
        // part with the operation gets it.
        for (; at >= 0; at = isNamed ? -1 : made[at].Part.Parent)
        {
            for (int i = 0; i < made[at].Part.Components.Length; i++)
                if (HasOperation(made[at].Part.Components[i], operation))
                    return new ListenerFill(component, field, made[at].FirstComponent + i, operation, value);
        }

        throw word.Place.Error($"{word.Name}: there is no operation \"{operation}\"");
    }

    /// <summary>
    /// Checks the name only, with its case, not the parameters. Private methods count if the class
    /// itself declares them, not those of a base class.
    /// </summary>
    private static bool HasOperation(Type type, string operation)
    {
        const BindingFlags any = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        return type.GetMember(operation, MemberTypes.Method, any).Length > 0;
    }
}
