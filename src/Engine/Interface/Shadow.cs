namespace Velmo.Engine;

/// <summary>A copy of a shape, drawn behind it in one colour. Blurred it is a shadow or a glow, without blur the lip of a button.</summary>
/// <param name="Offset">From the shape; a shadow below it has a negative Y.</param>
/// <param name="Grow">How much further than the shape it reaches on every side.</param>
public readonly record struct Shadow(Color Color, Vector2 Offset, float Blur = 0, float Grow = 0);
