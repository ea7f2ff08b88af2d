namespace Velmo.Engine;

/// <summary>How painted colours, which are multiplied by their opacity, meet what is there already.</summary>
public enum BlendMode
{
    /// <summary>Covers it as far as the colour is opaque. A colour with an opacity of 0 adds its light.</summary>
    Blend,
    Add,
    Multiply,

    /// <summary>Replaces it, the opacity too.</summary>
    Opaque,
}
