namespace Velmo;

/// <summary>Sparks, steam or paper.</summary>
public sealed class EffectEvent : PerformanceEvent, IPersistentEvent
{
    public string assetbundleName = "";

    /// <summary>Whom it follows; below 0 it belongs to the stage.</summary>
    public int characterIndex = -1;

    /// <summary>Bars.</summary>
    public float duration;

    public string AssetbundleName => assetbundleName;

    public int CharacterIndex => characterIndex;

    public float Duration => duration;
}
