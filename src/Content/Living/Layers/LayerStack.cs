using Velmo.Engine;

namespace Velmo.Content.Living;

/// <summary>The layers of a person, from back to front.</summary>
/// <param name="height">Of the sheet that all are painted on, in pixels.</param>
internal sealed class LayerStack(int height)
{
    private readonly List<PuppetLayer> layers = [];

    public IReadOnlyList<PuppetLayer> All => layers;

    /// <returns>The layer's number, for masks.</returns>
    public int Add(PaintedLayer painted, Vector2[] places, IEnumerable<PuppetBend> bends, int opacity = -1, params int[] masks) =>
        Add(painted.Name, places, [.. painted.Cut.Select(at => at + painted.OnSheet)], painted.Triangles, bends, opacity, masks);

    public int Add(string name, Vector2[] places, Vector2[] texture, ushort[] triangles, IEnumerable<PuppetBend> bends, int opacity = -1, params int[] masks)
    {
        layers.Add(new PuppetLayer(name)
        {
            Places = places, Texture = [.. texture.Select(at => at / new Vector2(LayerSheet.Width, height))], Triangles = triangles, Bends = [.. bends],
            Opacity = opacity, Masks = masks,
        });
        return layers.Count - 1;
    }
}
