namespace Velmo;

/// <summary>One of the smaller copies that a glow is made of: its size in pixels, and its place on the sheet.</summary>
internal readonly record struct BloomTextureInfo(int Width, int Height, Rect TextureMap)
{
    /// <summary>The corners of a whole picture, from the upper left one to the right.</summary>
    public static readonly Vector2[] Whole = CornersOf(new Rect(0, 0, 1, 1));

    public Vector2[] Vertices => CornersOf(TextureMap);

    private static Vector2[] CornersOf(Rect area) => [new(area.Min.X, area.Max.Y), area.Max, new(area.Max.X, area.Min.Y), area.Min];
}
