namespace Velmo.Engine;

/// <summary>A row: children from left to right.</summary>
public sealed class HorizontalLayout() : LineLayout(0);
