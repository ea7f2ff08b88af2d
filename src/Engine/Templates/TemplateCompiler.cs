/*
 * Flattens an expanded node tree into a list of parts, parents first, and the fills for their
 * components. Compile lets Add walk the whole tree, which takes the words about each object out of
 * its node and records the part in made; then it calls Fill once for each part number. A part's
 * number is its index in made. The lists are never emptied here, so one instance serves one
 * Compile.
 */
using System.Reflection;

namespace Velmo.Engine;

/// <summary>Turns written-out parts into a template that can be copied without looking anything up.</summary>
internal sealed partial class TemplateCompiler(TemplateLibrary library, string name, TemplateNode root)
{
    private const string PlainObject = "Part";

    /// <summary>
    /// FirstComponent is the index in components of the part's first component. Scopes runs
    /// parallel to the part's Components.
    /// </summary>
    private readonly List<(TemplateNode Node, TemplatePart Part, int FirstComponent, object[] Scopes)> made = [];
    private readonly List<Type> components = [];
    private readonly List<TemplateFill> fills = [];

    public TemplateContent Compile()
    {
        // Must finish before the first Fill, so that parts and components further down the tree
        // already have their numbers.
        Add(root, -1, NeedsRect(root));
        for (int part = 0; part < made.Count; part++) Fill(part);
        return new TemplateContent([.. made.Select(static it => it.Part)], [.. fills]);
    }

    private void Add(TemplateNode node, int parent, bool isRect)
    {
        List<Type> types = [];
        List<object> scopes = [];
        foreach ((string className, TemplatePlace place, object scope) in ClassesOf(node))
        {
            Type type = library.FindClass(className) ?? throw place.Error($"There is no component or template \"{className}\"");
            // A class that is named twice becomes one component, and the scope of its first
            // mention stays.
            if (types.Contains(type)) continue;
            types.Add(type);
            scopes.Add(scope);
        }

        // This and the Take calls below remove the words they read, so these are no longer among
        // the node's attributes when Fill runs.
        TemplatePlacement placement = TemplatePlacement.Take(node, isRect, library.Values);
        var note = new TemplateNote(node.UsedAt, Take(node, "sample")?.Value, TakeFlag(node, "overlaps", false));
        string partName = Take(node, "name")?.Value ?? (parent < 0 ? name : node.Tag);
        var part = new TemplatePart(partName, parent, isRect, TakeFlag(node, "active", true), TakeLayer(node), placement, [.. types], note);
        // Read before the part is added: with two parts in made, this one is number 2, and its
        // children get 2 as their parent.
        int number = made.Count;
        made.Add((node, part, components.Count, [.. scopes]));
        components.AddRange(types);
        // NeedsRect has to see the child before the child's own Add removes the words about its
        // place.
        foreach (TemplateNode child in node.Children) Add(child, number, isRect || NeedsRect(child));
    }

    private static IEnumerable<(string Name, TemplatePlace Place, object Scope)> ClassesOf(TemplateNode node)
    {
        if (node.Tag != PlainObject) yield return (node.Tag, node.Place, node.Scope);
        foreach ((string Name, TemplatePlace Place, object Scope) it in node.Classes) yield return it;
    }

    /// <summary>Whatever an interface part lies in is a rectangle too, up to the canvas.</summary>
    private bool NeedsRect(TemplateNode node)
    {
        if (node.Attributes.Exists(static it => TemplatePlacement.IsRectWord(it.Name))) return true;
        // A class counts if it has a public property called RectTransform. An unknown class is
        // passed over here, and Add throws for it.
        foreach ((string className, _, _) in ClassesOf(node))
            if (library.FindClass(className)?.GetProperty(nameof(RectTransform)) is not null) return true;
        return node.Children.Exists(child => child.Tag != nameof(Canvas) && NeedsRect(child));
    }

    private static bool TakeFlag(TemplateNode node, string name, bool otherwise)
    {
        if (Take(node, name) is not { } word) return otherwise;
        return bool.TryParse(word.Value, out bool flag) ? flag : throw word.Place.Error($"{name}: \"{word.Value}\" is neither true nor false");
    }

    private static int? TakeLayer(TemplateNode node)
    {
        if (Take(node, "layer") is not { } word) return null;
        return RenderLayers.Find(word.Value) is >= 0 and int layer ? layer : throw word.Place.Error($"There is no layer \"{word.Value}\"");
    }

    private static TemplateAttribute? Take(TemplateNode node, string name)
    {
        int index = node.Attributes.FindIndex(it => it.Name == name);
        if (index < 0) return null;
        TemplateAttribute word = node.Attributes[index];
        node.Attributes.RemoveAt(index);
        return word;
    }
}
