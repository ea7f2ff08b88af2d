/*
 * One weighted line of a character, stored with its unit as text, which is turned into an enum
 * when asked for.
 */
using Kt;

namespace Velmo;

/// <summary>A line that a character says beside the login bonus.</summary>
[MessagePackObject(true)]
public sealed class MasterLoginBonusLive2D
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
    public int weight;

    /// <summary>
    /// Derived from the text, so it is kept out of the serialized map.
    /// </summary>
    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);
}
