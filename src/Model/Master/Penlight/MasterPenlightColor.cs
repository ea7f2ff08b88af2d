/*
 * Stores a colour as text and offers it parsed, along with the unit as an enum.
 */
using Kt;

namespace Velmo;

/// <summary>A colour that a penlight can shine in.</summary>
[MessagePackObject(true)]
public sealed class MasterPenlightColor
{
    public int id;
    public int seq;
    public string? name;
    public string? description;
    public string? colorCode;
    public string? assetbundleName;
    public int characterId;
    public string? unit;

    /// <summary>
    /// Passed by reference so that Read can keep its result here; being private, it is not
    /// serialized.
    /// </summary>
    private CodedColor? parsedColor;

    [IgnoreMember]
    public Color Color => CodedColor.Read(ref parsedColor, colorCode);

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);
}
