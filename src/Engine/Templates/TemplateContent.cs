namespace Velmo.Engine;

/// <summary>What a template's text says: its objects, parents first, and what is set on their components.</summary>
internal sealed class TemplateContent(TemplatePart[] parts, TemplateFill[] fills)
{
    public TemplatePart[] Parts { get; } = parts;

    public TemplateFill[] Fills { get; } = fills;

    public int ComponentCount { get; } = parts.Sum(static it => it.Components.Length);

    /// <summary>The number of a part's component, −1 when it has none of this class.</summary>
    public int FindComponent(int part, Type type)
    {
        int place = Array.IndexOf(Parts[part].Components, type);
        return place < 0 ? -1 : Parts.Take(part).Sum(static it => it.Components.Length) + place;
    }
}
