namespace Velmo;

/// <summary>Render layers that code asks for often.</summary>
public static class LayerID
{
    public static readonly int LivePV = RenderLayers.Find("LiveMV");
    public static readonly int EffectOverlay = RenderLayers.Find("EffectOverlay");
}
