namespace Velmo.Engine;

internal enum MarkupKind
{
    Color, ColorEnd, Size, SizeEnd,
}

/// <summary>A tag within a text, and how many UTF-16 units it takes up there.</summary>
internal readonly record struct MarkupTag(MarkupKind Kind, int Length, Color Color = default, float Size = 0);
