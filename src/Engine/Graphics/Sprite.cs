namespace Velmo.Engine;

/// <summary>A picture, or a part of one, with a size in the world and a point that it is held by.</summary>
public sealed class Sprite : EngineObject
{
    public const float DefaultPixelsPerUnit = 100;

    /// <param name="area">The part of the texture; none is all of it.</param>
    public Sprite(Texture texture, PixelArea? area = null)
    {
        Texture = texture;
        Area = area ?? new PixelArea(0, 0, texture.Width, texture.Height);
        Name = texture.Name;
        var whole = new Vector2(texture.Width, texture.Height);
        Uv = new Rect(new Vector2(Area.X, Area.Y) / whole, new Vector2(Area.Width, Area.Height) / whole);
    }

    public Texture Texture { get; }

    public PixelArea Area { get; }

    /// <summary>The part of the texture, from (0, 0) at its lower left to (1, 1).</summary>
    public Rect Uv { get; }

    public float PixelsPerUnit { get; init; } = DefaultPixelsPerUnit;

    /// <summary>Where its object's position lies in it, from (0, 0) at its lower left to (1, 1).</summary>
    public Vector2 Pivot { get; init; } = new(0.5f);

    /// <summary>Widths of the edges in pixels, which keep their size when the sprite is stretched: left, bottom, right, top.</summary>
    public Vector4 Border { get; init; }

    /// <summary>In units.</summary>
    public Vector2 Size => new Vector2(Area.Width, Area.Height) / PixelsPerUnit;
}
