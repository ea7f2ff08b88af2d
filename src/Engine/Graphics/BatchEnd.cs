namespace Velmo.Engine;

/// <summary>Why a draw call ended where it did.</summary>
public enum BatchEnd
{
    /// <summary>The camera had nothing more to draw.</summary>
    Camera,

    /// <summary>One texture more than a draw call can hold.</summary>
    Texture,
    Material,

    /// <summary>
    /// A shape after text, or the like. Only drivers that draw in software end a draw call for it: they are several times as fast when a
    /// program does one thing alone.
    /// </summary>
    Looks,

    /// <summary>A renderer had values of its own.</summary>
    Values,

    /// <summary>A mask of a free shape began or ended.</summary>
    Mask,

    /// <summary>A canvas keeps its draw calls for itself.</summary>
    Canvas,

    /// <summary>A mesh is always drawn alone.</summary>
    Mesh,
}
