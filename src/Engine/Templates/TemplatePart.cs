namespace Velmo.Engine;

/// <summary>One object of a template.</summary>
/// <param name="Parent">Its number among the parts; parents come first.</param>
internal sealed record TemplatePart(
    string Name, int Parent, bool IsRect, bool IsActive, int? Layer, TemplatePlacement Placement, Type[] Components, TemplateNote Note);

/// <summary>The objects and components of one copy, by their numbers in the template.</summary>
internal readonly record struct TemplateCopy(SceneObject[] Objects, Component[] Components);
