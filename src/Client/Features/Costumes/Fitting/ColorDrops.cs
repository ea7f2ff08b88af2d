namespace Velmo;

/// <summary>A drop for each colour of a design, as far as there is room.</summary>
public sealed class ColorDrops : Component
{
    [Part] private readonly ColorDrop[] drops = null!;

    public void Setup(IEnumerable<MasterCostume3D> colors)
    {
        int shown = 0;
        foreach (MasterCostume3D color in colors.Take(drops.Length))
        {
            drops[shown].SceneObject.SetActive(true);
            drops[shown++].Setup(color);
        }

        foreach (ColorDrop free in drops.AsSpan(shown)) free.SceneObject.SetActive(false);
    }
}
