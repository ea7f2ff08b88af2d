namespace Velmo;

/// <summary>A cell of an area's ground, or a number of them. Columns count from the left, rows downwards.</summary>
public readonly record struct AreaCell(int X, int Y);
