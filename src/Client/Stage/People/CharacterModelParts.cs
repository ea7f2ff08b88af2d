namespace Velmo;

/// <summary>One piece of somebody's model, as it was loaded.</summary>
public sealed class CharacterModelParts
{
    public Template? Prefab { get; set; }

    /// <summary>It comes in another colour than the template's own.</summary>
    public bool HasColorTexture { get; set; }

    public Texture? ColorTexture { get; set; }

    public Texture? ShadowTexture { get; set; }
}
