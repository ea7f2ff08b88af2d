namespace Velmo.Engine;

/// <summary>A set of render layers, a bit for each. Written "UI, Area" in a template.</summary>
public readonly record struct LayerMask(uint Bits)
{
    public static implicit operator LayerMask(uint bits) => new(bits);

    public static implicit operator uint(LayerMask mask) => mask.Bits;

    public static LayerMask Parse(string text)
    {
        uint bits = 0;
        foreach (string name in text.Split(',', StringSplitOptions.TrimEntries))
        {
            int layer = RenderLayers.Find(name);
            bits |= layer >= 0 ? 1u << layer : throw new FormatException($"There is no layer \"{name}\"");
        }

        return bits;
    }

    public bool Has(int layer) => (Bits & (1u << layer)) != 0;
}
