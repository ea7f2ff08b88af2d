/*
 * Copies a sorting layer and an order to the renderers on its own object, at creation and whenever
 * either property is set. A renderer added afterwards, or one on a child object, is not touched by
 * that pass.
 */
namespace Kt;

/// <summary>Gives the renderers of its object their place in the order of drawing.</summary>
public sealed class OrderInLayerSetter : Component
{
    private string layerName = "Default";
    private int orderInLayer;

    public string LayerName
    {
        get => layerName;
        set
        {
            layerName = value;
            Apply();
        }
    }

    public int OrderInLayer
    {
        get => orderInLayer;
        set
        {
            orderInLayer = value;
            Apply();
        }
    }

    protected override void OnCreated() => Apply();

    private void Apply()
    {
        int layer = SortingLayers.Find(layerName);
        foreach (Component component in SceneObject.Components)
        {
            if (component is not Renderer renderer) continue;
            // A negative index from the lookup leaves the renderer's layer as it was, while the
            // order still applies.
            if (layer >= 0) renderer.SortingLayer = layer;
            renderer.SortingOrder = orderInLayer;
        }
    }
}
