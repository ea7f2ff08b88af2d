namespace Velmo;

/// <summary>What only the hall has on its stage moves.</summary>
public sealed class ExtensionModelAnimationEvent : PerformanceEvent, IRhythmEvent
{
    public string assetbundleName = "";
    public float loopBars;
    public float fade;

    public string AssetbundleName => assetbundleName;

    public float LoopBars => loopBars;

    public float Fade => fade;
}
