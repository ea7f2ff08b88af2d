/*
 * Parses one XML template into a tree of nodes and makes filled copies of it. The constructor
 * reads the whole text, then walks the tree for the placeholder names that HasParameter answers
 * from. Each public Copy walks the same tree again and puts arguments into new nodes, so the tree
 * that was read stays as it is.
 */
using System.Text.RegularExpressions;
using System.Xml;

namespace Velmo.Engine;

/// <summary>The text of one template, read once and copied with its arguments filled in wherever it is used.</summary>
internal sealed partial class TemplateSource
{
    private readonly TemplateNode root;
    private readonly HashSet<string> parameters = [];

    public TemplateSource(string file, TextReader text)
    {
        Name = System.IO.Path.GetFileNameWithoutExtension(file);
        root = Read(file, text);
        CollectParameters(root);
    }

    public string Name { get; }

    /// <summary>What its root is.</summary>
    public string Tag => root.Tag;

    /// <summary>Another way to name it, such as "Dialog/Common1ButtonDialog".</summary>
    public string? Path => root.Get("path");

    public bool HasParameter(string name) => parameters.Contains(name);

    /// <summary>
    /// The new object is the scope that all nodes of this one copy share, and no other copy has it.
    /// </summary>
    public TemplateNode Copy(IReadOnlyDictionary<string, string> arguments) => Copy(root, arguments, new object());

    /// <summary>"{name}" is an argument, "{name:text}" one that can be left out.</summary>
    [GeneratedRegex(@"\{([A-Za-z]\w*)(?::([^{}]*))?\}")]
    private static partial Regex Placeholder { get; }

    private static TemplateNode Copy(TemplateNode from, IReadOnlyDictionary<string, string> arguments, object scope)
    {
        var copy = new TemplateNode(from.Tag, from.Place, scope);
        foreach (TemplateAttribute attribute in from.Attributes)
            if (Fill(attribute.Value, arguments) is { } value) copy.Attributes.Add(attribute with { Value = value });
        foreach (TemplateNode child in from.Children) copy.Children.Add(Copy(child, arguments, scope));
        return copy;
    }

    /// <summary>None when an argument is missing: then the whole attribute counts as not written.</summary>
    private static string? Fill(string text, IReadOnlyDictionary<string, string> arguments)
    {
        if (!text.Contains('{')) return text;
        bool isComplete = true;
        // With x = 5, "{x} {y:2}" becomes "5 2"; without x the result is null, as x has no text of
        // its own. Braces inside an argument are not filled again.
        string filled = Placeholder.Replace(text, match =>
        {
            if (arguments.TryGetValue(match.Groups[1].Value, out string? argument)) return argument;
            // "{name:}" counts as complete too: its group matches, though with nothing in it.
            isComplete &= match.Groups[2].Success;
            return match.Groups[2].Value;
        });
        return isComplete ? filled : null;
    }

    private static TemplateNode Read(string file, TextReader text)
    {
        var settings = new XmlReaderSettings { IgnoreComments = true, IgnoreWhitespace = true, IgnoreProcessingInstructions = true };
        using var reader = XmlReader.Create(text, settings);
        var lines = (IXmlLineInfo)reader;
        var open = new Stack<TemplateNode>();
        try
        {
            while (reader.Read())
            {
                var place = new TemplatePlace(file, lines.LineNumber);
                if (reader.NodeType == XmlNodeType.Text) throw place.Error($"\"{reader.Value.Trim()}\" stands outside of an attribute");
                // The root stays on the stack after its end tag, for the return below to find.
                if (reader.NodeType == XmlNodeType.EndElement && open.Count > 1) open.Pop();
                if (reader.NodeType != XmlNodeType.Element) continue;

                var node = new TemplateNode(reader.Name, place, file);
                if (open.TryPeek(out TemplateNode? parent)) parent.Children.Add(node);
                // An empty element has no end tag to pop it, so only an empty root is pushed. This
                // must be asked before the reader moves on to the attributes, where IsEmptyElement
                // no longer speaks of the element.
                if (!reader.IsEmptyElement || parent is null) open.Push(node);
                while (reader.MoveToNextAttribute())
                    node.Attributes.Add(new TemplateAttribute(reader.Name, reader.Value, new TemplatePlace(file, lines.LineNumber)));
            }
        }
        catch (XmlException error)
        {
            throw new TemplatePlace(file, error.LineNumber).Error(error.Message);
        }

        // Never an empty stack: the reader throws for a text without a root element.
        return open.Peek();
    }

    private void CollectParameters(TemplateNode node)
    {
        // Optional placeholders count as well, and the set takes repeated names once.
        foreach (TemplateAttribute attribute in node.Attributes)
            foreach (Match match in Placeholder.Matches(attribute.Value)) parameters.Add(match.Groups[1].Value);
        foreach (TemplateNode child in node.Children) CollectParameters(child);
    }
}
