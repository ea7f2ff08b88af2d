namespace Velmo.Engine;

internal readonly record struct TemplateAttribute(string Name, string Value, TemplatePlace Place);

/// <summary>One element of a template's text. Once nothing of it refers to other templates and styles any more, it is one part.</summary>
/// <param name="scope">Tells apart what was written in different texts: equal names in them do not meet.</param>
internal sealed class TemplateNode(string tag, TemplatePlace place, object scope)
{
    public string Tag { get; } = tag;

    public TemplatePlace Place { get; } = place;

    /// <summary>For the root of a nested template: where that is used.</summary>
    public TemplatePlace UsedAt { get; set; } = place;

    public object Scope { get; } = scope;

    public List<TemplateAttribute> Attributes { get; private set; } = [];

    public List<TemplateNode> Children { get; } = [];

    /// <summary>Further component classes, each with the text that asks for it.</summary>
    public List<(string Name, TemplatePlace Place, object Scope)> Classes { get; } = [];

    public string? Get(string name)
    {
        foreach (TemplateAttribute attribute in Attributes)
            if (attribute.Name == name) return attribute.Value;
        return null;
    }

    /// <summary>A later word replaces an earlier one.</summary>
    public void Set(in TemplateAttribute attribute)
    {
        string name = attribute.Name;
        int old = Attributes.FindIndex(it => it.Name == name);
        if (old >= 0) Attributes[old] = attribute;
        else Attributes.Add(attribute);
    }

    /// <summary>Puts weaker words before those that stand here.</summary>
    public void SetBehind(List<TemplateAttribute> weaker)
    {
        List<TemplateAttribute> own = Attributes;
        Attributes = weaker;
        foreach (TemplateAttribute attribute in own) Set(attribute);
    }

    public TemplateNode? Find(string name)
    {
        foreach (TemplateNode child in Children)
            if ((child.Get("name") == name ? child : child.Find(name)) is { } found) return found;
        return null;
    }
}
