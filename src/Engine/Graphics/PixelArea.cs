namespace Velmo.Engine;

/// <summary>A part of a texture in whole pixels, from its lower left corner.</summary>
public readonly record struct PixelArea(int X, int Y, int Width, int Height)
{
    public bool IsEmpty => Width <= 0 || Height <= 0;

    public bool Contains(PixelArea other) =>
        X <= other.X && Y <= other.Y && (long)other.X + other.Width <= (long)X + Width && (long)other.Y + other.Height <= (long)Y + Height;
}
