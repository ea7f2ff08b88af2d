namespace Velmo;

/// <summary>A part of the stage moves.</summary>
public sealed class StageEvent : PerformanceEvent, IRhythmEvent
{
    public string assetbundleName = "";
    public float loopBars;

    /// <summary>Below 0 the stage itself, else one of its decorations.</summary>
    public int stageIndex = -1;

    public float fade;

    public string AssetbundleName => assetbundleName;

    public float LoopBars => loopBars;

    public int StageIndex => stageIndex;

    public float Fade => fade;
}
