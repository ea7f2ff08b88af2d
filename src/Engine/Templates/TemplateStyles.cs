namespace Velmo.Engine;

/// <summary>
/// Shared looks: what every element of a tag has, what a style gives to those that name it, and colours by name. A style of "Any" suits
/// every tag; "like" builds one style on others.
/// </summary>
internal sealed class TemplateStyles(ValueReader values)
{
    private readonly Dictionary<(string Tag, string Style), TemplateNode> styles = [];

    public void Add(TemplateNode file)
    {
        foreach (TemplateNode node in file.Children)
        {
            if (node.Tag == "Colors") AddColors(node);
            else if (!styles.TryAdd((node.Tag, node.Get("style") ?? ""), node)) throw node.Place.Error($"{node.Tag} has this style already");
        }
    }

    /// <summary>All words that an element gets from its styles; the later of two equal ones counts.</summary>
    public List<TemplateAttribute> For(TemplateNode node)
    {
        List<TemplateAttribute> words = [];
        if (styles.TryGetValue((node.Tag, ""), out TemplateNode? common)) AddWords(common, node.Tag, words);
        if (node.Get("style") is { } names) AddStyles(names, node, node.Tag, words);
        return words;
    }

    private void AddStyles(string names, TemplateNode asking, string tag, List<TemplateAttribute> words)
    {
        foreach (string name in names.Split(' ', StringSplitOptions.RemoveEmptyEntries))
        {
            if (!styles.TryGetValue((tag, name), out TemplateNode? style) && !styles.TryGetValue(("Any", name), out style))
                throw asking.Place.Error($"{tag} has no style \"{name}\"");
            if (style == asking) throw asking.Place.Error($"The style \"{name}\" is like itself");
            AddWords(style, tag, words);
        }
    }

    private void AddWords(TemplateNode style, string tag, List<TemplateAttribute> words)
    {
        if (style.Get("like") is { } others) AddStyles(others, style, tag, words);
        foreach (TemplateAttribute word in style.Attributes)
        {
            if (word.Name is "style" or "like") continue;
            words.RemoveAll(it => it.Name == word.Name);
            words.Add(word);
        }
    }

    private void AddColors(TemplateNode node)
    {
        foreach (TemplateAttribute color in node.Attributes)
        {
            try
            {
                values.Colors[color.Name] = (Color)values.Read(typeof(Color), color.Value);
            }
            catch (FormatException error)
            {
                throw color.Place.Error(error.Message);
            }
        }
    }
}
