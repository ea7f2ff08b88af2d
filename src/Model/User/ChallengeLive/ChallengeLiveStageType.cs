namespace Velmo;

/// <summary>The two rows of stages that a character climbs.</summary>
public enum ChallengeLiveStageType
{
    normal = 0,
    ex = 1,
}
