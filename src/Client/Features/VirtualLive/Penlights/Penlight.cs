/*
 * Builds a light from a model and colours it through shader values of its own renderers. Setup
 * must come first: until then both renderer lists are empty and nothing visible changes.
 */
namespace Velmo.Core.VirtualLive;

/// <summary>A light in the hand of somebody in the audience.</summary>
public sealed class Penlight : Component
{
    private static readonly ValueName DitherTexture = "_DitherTex", LightColor = "_LightColor";

    private Renderer[] renderers = [];
    private Renderer[] lightRenderers = [];

    /// <summary>What it shines with; black while it is off.</summary>
    public Color Shine { get; private set; }

    public void Setup(Template penlightModelPrefab)
    {
        renderers = [.. penlightModelPrefab.Create(SceneObject).GetComponentsInChildren<Renderer>(includeInactive: true)];
        // Each renderer gets its own values, so that lights sharing a material can differ in
        // colour and alpha.
        foreach (Renderer renderer in renderers) renderer.Values = new ShaderValues();
        lightRenderers = [.. renderers.Where(static it => it.SharedMaterial is { } material && !material.Values.Numbers(LightColor).IsEmpty)];
        ChangeColor(PenlightColorData.OffMode);
        ChangeAlpha(1);
    }

    public void ChangeColor(PenlightColorData data)
    {
        // Shine turns black when off, while the model takes the colour of the off data, #445566.
        Shine = data.Off ? Color.Black : data.MasterPenlightColor.Color;
        foreach (Renderer renderer in lightRenderers) renderer.Values!.Set(LightColor, data.MasterPenlightColor.Color);
    }

    public void ChangeAlpha(float alpha)
    {
        foreach (Renderer renderer in renderers) renderer.Values!.Set(ShaderPropertyID.ALPHA_ID, alpha);
    }

    public void ChangeRandomColor() => ChangeColor(PenlightColorData.GetRandom(UnitType.vokari, RandomNumbers.General));

    public void SetDitherTexture(Texture? texture)
    {
        // Goes to the shared material, so it reaches whatever else uses it.
        foreach (Renderer renderer in renderers) renderer.SharedMaterial?.Values.Set(DitherTexture, texture);
    }
}
