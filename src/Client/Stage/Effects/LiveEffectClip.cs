namespace Velmo;

/// <summary>Which effect a clip shows.</summary>
public sealed class LiveEffectClip
{
    public Template? Prefab { get; set; }

    /// <summary>A part of the bound object; empty for the object itself.</summary>
    public string ParentNodeName { get; set; } = "";

    /// <summary>Moves the effect.</summary>
    public Clip? Clip { get; set; }
}
