namespace Velmo.Engine;

/// <summary>Writes out what a template borrows: its styles, and the templates that it uses like elements of their own.</summary>
internal sealed class TemplateExpander(TemplateLibrary library, TemplateStyles styles)
{
    private static readonly Dictionary<string, string> NoArguments = [];

    private readonly List<string> open = [];

    public TemplateNode Expand(TemplateSource source) => Expand(source, source.Copy(NoArguments));

    /// <summary>The root of a template may be of the class that bears the template's name; it is one in any case if there is such a class.</summary>
    private TemplateNode Expand(TemplateSource source, TemplateNode root)
    {
        if (open.Contains(source.Name)) throw root.Place.Error($"{source.Name} contains itself");
        open.Add(source.Name);
        if (root.Tag != source.Name && library.FindClass(source.Name) is not null) root.Classes.Add((source.Name, root.Place, root.Scope));
        TemplateNode expanded = Expand(root, source.Name);
        open.RemoveAt(open.Count - 1);
        return expanded;
    }

    private TemplateNode Expand(TemplateNode node, string? template = null)
    {
        node.SetBehind(styles.For(node));
        if (node.Get("class") is { } classes)
            foreach (string name in classes.Split(' ', StringSplitOptions.RemoveEmptyEntries)) node.Classes.Add((name, node.Place, node.Scope));
        node.Attributes.RemoveAll(static it => it.Name is "class" or "style" or "path");
        node.Children.RemoveAll(static it => it.Tag == "Children");

        if (node.Tag != template && library.FindSource(node.Tag) is { } nested) return Expand(nested, Merge(node, nested));
        for (int i = 0; i < node.Children.Count; i++) node.Children[i] = Expand(node.Children[i]);
        return node;
    }

    /// <summary>
    /// The template's own root with what its user says: arguments, words for inner parts ("label.color"), and words for the root.
    /// </summary>
    private static TemplateNode Merge(TemplateNode user, TemplateSource nested)
    {
        var arguments = new Dictionary<string, string>();
        foreach (TemplateAttribute word in user.Attributes)
            if (nested.HasParameter(word.Name)) arguments[word.Name] = word.Value;

        TemplateNode root = nested.Copy(arguments);
        root.UsedAt = user.UsedAt;
        if (user.Get("stretch") is { } stretch) GiveWay(root, stretch);
        foreach (TemplateAttribute word in user.Attributes)
        {
            if (nested.HasParameter(word.Name)) continue;
            int dot = word.Name.IndexOf('.');
            if (dot > 0 && root.Find(word.Name[..dot]) is { } part) part.Set(word with { Name = word.Name[(dot + 1)..] });
            else root.Set(word);
        }

        root.Classes.AddRange(user.Classes);
        if (user.Children.Count > 0) Place(user.Children, root);
        return root;
    }

    /// <summary>Where its user wants it to stretch, a template has no size of its own.</summary>
    private static void GiveWay(TemplateNode root, string stretch)
    {
        string[] size = root.Get("size")?.Split(' ', StringSplitOptions.RemoveEmptyEntries) ?? [];
        string? width = root.Get("width") ?? size.ElementAtOrDefault(0), height = root.Get("height") ?? size.ElementAtOrDefault(1);
        root.Attributes.RemoveAll(static it => it.Name is "size" or "width" or "height");
        if (stretch == "height" && width is not null) root.Set(new TemplateAttribute("width", width, root.Place));
        if (stretch == "width" && height is not null) root.Set(new TemplateAttribute("height", height, root.Place));
    }

    /// <summary>A template says with &lt;Children/&gt; where its user's parts go; else they follow its own.</summary>
    private static void Place(List<TemplateNode> children, TemplateNode root)
    {
        TemplateNode target = FindParentOfSlot(root) ?? root;
        int slot = target.Children.FindIndex(static it => it.Tag == "Children");
        target.Children.InsertRange(slot < 0 ? target.Children.Count : slot, children);
    }

    private static TemplateNode? FindParentOfSlot(TemplateNode node)
    {
        foreach (TemplateNode child in node.Children)
        {
            if (child.Tag == "Children") return node;
            if (FindParentOfSlot(child) is { } found) return found;
        }

        return null;
    }
}
