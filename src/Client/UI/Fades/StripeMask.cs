namespace Velmo;

/// <summary>Shows only the outline of a picture, in the colour of its graphic, and lets it come in stripes.</summary>
public sealed class StripeMask : Component
{
    private const string ShaderName = "Velmo/StripeMask";

    private static readonly ValueName WeightName = "_Weight";

    public RawImage Image => field ??= this.GetComponent<RawImage>()!;

    /// <summary>0 is hidden, 1 is shown.</summary>
    public float Weight
    {
        get;
        set => Material.Values.Set(WeightName, field = value);
    } = 1;

    private Material Material => Image.Material ??= new Material(Shader.Find(ShaderName));

    protected override void OnCreated() => Weight = Weight;
}
