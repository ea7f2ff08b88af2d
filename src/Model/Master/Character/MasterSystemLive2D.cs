using Kt;

namespace Velmo;

/// <summary>A line that a character says on a screen of its own.</summary>
[MessagePackObject(true)]
public sealed class MasterSystemLive2D
{
    public int id;
    public int characterId;
    public string? unit;
    public string? serif;
    public string? assetbundleName;
    public string? voice;
    public string? motion;
    public string? expression;
    public long publishedAt;
    public long closedAt;

    /// <summary>Chance among the lines that fit; 0 is never said.</summary>
    public int weight;

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);
}
