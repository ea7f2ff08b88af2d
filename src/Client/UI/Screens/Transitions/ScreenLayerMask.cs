/*
 * Keeps the shown share, writes it into the image's material and marks the image as changed.
 * UpdateMaterial only swaps the material and sends no value, so Weight has to be set after it.
 */
namespace Velmo;

/// <summary>Says how much of a masked screen is shown: 0 nothing, 1 all of it.</summary>
public sealed class ScreenLayerMask : Component
{
    private static readonly ValueName WeightName = new("_Weight");

    private Material? mat;
    private float weight;

    public float Weight
    {
        get => weight;
        set
        {
            weight = value;
            mat?.Values.Set(WeightName, value);
            this.GetComponent<RawImage>()?.MarkChanged();
        }
    }

    public void UpdateMaterial() => mat = this.GetComponent<RawImage>()?.Material;

    public void UpdateMaterial(Material material) => mat = material;

    protected override void OnCreated() => UpdateMaterial();
}
