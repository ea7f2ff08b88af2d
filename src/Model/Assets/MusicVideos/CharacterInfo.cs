namespace Velmo;

/// <summary>A place in a show's formation: what somebody does who stands there.</summary>
public sealed class CharacterInfo(int id = 0)
{
    public int id = id;
    public string headOptional = "";
    public string face = "";
    public string body = "";

    /// <summary>How they hold their body: some sit, some have a guitar.</summary>
    public ModelPrefabType prefabType;

    /// <summary>Heels lift them.</summary>
    public bool isHeelOffset = true;

    public MotionInfo motionInfo = new();

    /// <summary>What they play or hold.</summary>
    public MusicItemInfo[] musicItemInfos = [];

    public int Id => id;

    public string HeadOptional => headOptional;

    public string Face => face;

    public string Body => body;

    public ModelPrefabType PrefabType => prefabType;

    public bool IsHeelOffset => isHeelOffset;

    public MotionInfo MotionInfo => motionInfo;

    public MusicItemInfo[] MusicItemInfos => musicItemInfos;
}
