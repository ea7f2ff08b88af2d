namespace Velmo.Engine;

/// <summary>A column: children from top to bottom.</summary>
public sealed class VerticalLayout() : LineLayout(1);
