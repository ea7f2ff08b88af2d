/*
 * Masks graphics by giving them all one shared material that holds the picture, the rectangle and
 * the world-to-local matrix of this object. Enabling creates the material once and hands it out,
 * late updates keep the place current, and disabling takes it off again. The material is kept
 * between times, so enabling again only refreshes the picture.
 */
namespace Velmo;

/// <summary>Fades what lies below its object by the opacity of a picture, which covers the object's rectangle.</summary>
public sealed class OverlayMask : Component
{
    private const string MaskedShaderName = "Velmo/OverlayMask";

    private static readonly ValueName Picture = "_SoftMaskTex", Area = "_SoftMaskRect", Place = "_SoftMaskTrans";

    private readonly List<Graphic> graphics = [];
    private Material? maskedMaterial;
    private int version = -1;

    public Texture? AlphaTexture { get; set; }

    /// <summary>Masked besides what lies below.</summary>
    public SceneObject[] ManagedMaskingTarget { get; set; } = [];

    private RectTransform RectTransform => (RectTransform)Transform;

    /// <summary>To be called when the picture has become another one.</summary>
    public void UpdateAlphaTexture() => maskedMaterial?.Values.Set(Picture, AlphaTexture);

    protected override void OnEnabled()
    {
        // The picture has to be set before enabling; without one no material is made or handed
        // out.
        if (AlphaTexture is null) return;
        maskedMaterial ??= new Material(Shader.Find(MaskedShaderName));
        UpdateAlphaTexture();
        Give(maskedMaterial);
    }

    protected override void OnDisabled() => Give(null);

    protected override void OnLateUpdate()
    {
        // Written only when the transform's version differs from the last one written, which
        // spares the material in frames without a change.
        if (maskedMaterial is null || version == Transform.Version) return;
        version = Transform.Version;
        Rect rect = RectTransform.Rect;
        maskedMaterial.Values.Set(Area, new Vector4(rect.Min, rect.Width, rect.Height));
        maskedMaterial.Values.Set(Place, Transform.WorldToLocal);
    }

    /// <summary>
    /// Gathers the graphics anew at each call, so one added later is masked only from the next
    /// enabling. Graphics on this object itself are not among them unless ManagedMaskingTarget
    /// brings them in.
    /// </summary>
    private void Give(Material? material)
    {
        graphics.Clear();
        for (int i = 0; i < SceneObject.Children.Count; i++) SceneObject.Children[i].GetComponentsInChildren(graphics);
        foreach (SceneObject target in ManagedMaskingTarget) target.GetComponentsInChildren(graphics);
        foreach (Graphic graphic in graphics) graphic.Material = material;
    }
}
