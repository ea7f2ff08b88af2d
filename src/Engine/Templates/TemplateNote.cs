namespace Velmo.Engine;

/// <summary>What a template says about one of its objects to those who look it over.</summary>
/// <param name="Place">Where the object stands; one of a nested template, where that is used.</param>
/// <param name="Sample">The longest text that code will fill in.</param>
/// <param name="Overlaps">It may share its place with others that can be pressed.</param>
public readonly record struct TemplateNote(TemplatePlace Place, string? Sample, bool Overlaps);
