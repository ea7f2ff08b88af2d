namespace Velmo;

/// <summary>The light of a town at one moment of its day. Colours are written as "#ffcc66".</summary>
public sealed class AreaMoment
{
    /// <summary>From the top down to the horizon.</summary>
    public string[] sky = [];

    /// <summary>From the horizon down.</summary>
    public string[] water = [];

    public string cloud = "";

    /// <summary>Of lamps, and of the low sun on people's edges.</summary>
    public string glow = "";

    /// <summary>What the sun leaves on the water.</summary>
    public string shine = "";

    /// <summary>What far things fade into.</summary>
    public string air = "";

    public float thickness;

    /// <summary>Red, green and blue by which bright paint is multiplied.</summary>
    public float[] bright = [];

    public float[] dark = [];

    /// <summary>The share of lights that are on.</summary>
    public float lit;

    /// <summary>0 by day, 1 when stars are out.</summary>
    public float night;
}
