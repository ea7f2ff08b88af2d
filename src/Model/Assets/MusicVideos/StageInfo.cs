namespace Velmo;

/// <summary>The stage of a show, and what stands on it and before it.</summary>
public sealed class StageInfo(int id = 0)
{
    public int id = id;

    /// <summary>The song has pictures of its own for this stage.</summary>
    public bool overrideTexture;

    public PenlightInfo penlightInfo = new();
    public StageDecorationInfo[] stageDecorationInfos = [];

    public int Id => id;

    public bool OverrideTexture => overrideTexture;

    public PenlightInfo PenlightInfo => penlightInfo;

    public StageDecorationInfo[] StageDecorationInfos => stageDecorationInfos;
}
