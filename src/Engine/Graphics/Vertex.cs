using System.Runtime.InteropServices;

namespace Velmo.Engine;

/// <summary>A corner of what sprites, interface graphics, text, lines and particles draw.</summary>
[StructLayout(LayoutKind.Sequential)]
public struct Vertex(Vector3 position, Color color, Vector2 uv, Style style = default)
{
    public Vector3 Position = position;

    /// <summary>Straight, not multiplied by its opacity. Reaches the shader as it is, also above 1.</summary>
    public Color Color = color;

    /// <summary>The place in the texture, from (0, 0) at its lower left; for a shape, the place from the shape's middle.</summary>
    public Vector2 Uv = uv;

    public Style Style = style;
}
