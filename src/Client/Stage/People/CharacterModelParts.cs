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

    /// <summary>On any thread. It stops at the first thing that is missing.</summary>
    /// <param name="name">Of the mesh and its material, which may have several templates.</param>
    internal void ReadModel(BundleReader bundle, string name, string? template = null)
    {
        if (bundle.Load<Mesh>(name) is not { } mesh || bundle.Load<Material>(name) is not { } material) return;
        (Piece, Prefab) = (new ModelPiece(mesh, material), bundle.Load<Template>(template ?? name));
    }

    /// <summary>On any thread.</summary>
    internal void ReadColours(BundleReader bundle, string name)
    {
        ColorTexture = bundle.Load<Texture>($"{name}_C");
        if (ColorTexture is not null) ShadowTexture = bundle.Load<Texture>($"{name}_S");
    }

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
