using SkiaSharp;

namespace Velmo.Content.Living;

/// <summary>A layer alone on a clear ground, cut to what is visible, with the mesh that lies over it.</summary>
/// <param name="Places">The mesh, in the painter's units.</param>
/// <param name="Cut">The mesh on <paramref name="Picture"/>, in pixels.</param>
/// <param name="Corner">Where the painter's origin lies on the picture.</param>
/// <param name="Density">Pixels a unit.</param>
internal sealed record PaintedLayer(string Name, SKBitmap Picture, Vector2[] Places, Vector2[] Cut, ushort[] Triangles, Vector2 Corner, float Density)
{
    /// <summary>What is cast on other layers, and cut off at their edge.</summary>
    public bool IsShadow { get; init; }

    /// <summary>Where the picture's upper left corner lies on the sheet, in pixels. Known once all layers lie there.</summary>
    public Vector2 OnSheet { get; set; }

    /// <summary>A place of the painter's on the sheet, in pixels.</summary>
    public Vector2 Find(Vector2 place) => OnSheet + Corner + place * Density;
}
