namespace Velmo;

/// <summary>How motions of one category go over into those of another when no link leads there.</summary>
public sealed class Model2DCategoryBlendExtentionRule
{
    public string CagegoryFrom = "";

    public string CagegoryTo = "";

    public BlendType NoLinkBlendRule;

    public enum BlendType
    {
        ThroughNutral = 0,
        Direct = 1,
    }
}
