namespace Velmo.Engine;

/// <summary>How a sprite fills a size that is not its own.</summary>
public enum SpriteMode
{
    /// <summary>Stretched.</summary>
    Simple,

    /// <summary>The corners keep their size, edges and middle stretch.</summary>
    Sliced,

    /// <summary>The corners keep their size, edges and middle repeat.</summary>
    Tiled,
}
