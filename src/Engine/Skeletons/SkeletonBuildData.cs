namespace Velmo.Engine;

/// <summary>What a figure is built from, by names of files beside it. Lies there as "BuildData.json".</summary>
public sealed class SkeletonBuildData
{
    /// <summary>None: it wears its pictures on a skeleton that somebody else has.</summary>
    public string? skeletonName;

    public string? skinName;

    /// <summary>The atlases. Where several know a picture, the first counts.</summary>
    public string[]? textures;

    /// <summary>The animation packs.</summary>
    public string[]? additionalMotions;

    public string? SkeletonName => skeletonName;

    public string? SkinName => skinName;

    public string[]? Textures => textures;

    public string[]? AdditionalMotions => additionalMotions;
}
