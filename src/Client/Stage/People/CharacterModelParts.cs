namespace Velmo;

/// <summary>One piece of somebody's model, as it was loaded.</summary>
public sealed class CharacterModelParts : IDisposable
{
    private readonly List<BundleReader> bundles = [];

    public Template? Prefab { get; set; }

    /// <summary>It comes in another colour than the template's own.</summary>
    public bool HasColorTexture { get; set; }

    public Texture? ColorTexture { get; set; }

    public Texture? ShadowTexture { get; set; }

    /// <summary>What the template shows, when that is known before there is a copy of it.</summary>
    internal ModelPiece? Piece { get; private set; }

    /// <summary>All that was asked for is there.</summary>
    internal bool IsWhole => Prefab is not null && (!HasColorTexture || (ColorTexture is not null && ShadowTexture is not null));

    /// <summary>Lets go of its bundles.</summary>
    public void Dispose()
    {
        bundles.ForEach(static bundle => bundle.Dispose());
        bundles.Clear();
    }

    internal void Keep(BundleReader bundle) => bundles.Add(bundle);

    /// <summary>On any thread.</summary>
    /// <param name="name">Of the mesh and its material, which may have several templates.</param>
    internal void ReadModel(AssetSet assets, string name, string? template = null)
    {
        Prefab = assets.Load<Template>(template ?? name);
        if (Prefab is not null && assets.Load<Mesh>(name) is { } mesh && assets.Load<Material>(name) is { } material) Piece = new ModelPiece(mesh, material);
    }

    /// <summary>On any thread.</summary>
    internal void ReadColours(AssetSet assets, string name) =>
        (ColorTexture, ShadowTexture) = (assets.Load<Texture>($"{name}_C"), assets.Load<Texture>($"{name}_S"));

    /// <summary>The same material in the colours of this piece.</summary>
    internal Material Colour(Material material)
    {
        if (!HasColorTexture) return material;
        Material own = material.Copy();
        own.Values.Set(ShaderPropertyID.MAIN_TEX_ID, ColorTexture);
        own.Values.Set(ShaderPropertyID.SHADOW_TEX_ID, ShadowTexture);
        return own;
    }
}
