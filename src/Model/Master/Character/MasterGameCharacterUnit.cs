/*
 * Pairs a character with a unit and gives its skin colours from text codes. Each colour property
 * passes its own cache field to CodedColor, which parses again only when the code differs.
 */
using Kt;

namespace Velmo;

/// <summary>How a character looks in a unit.</summary>
[MessagePackObject(true)]
public sealed class MasterGameCharacterUnit
{
    public int id;
    public int gameCharacterId;
    public string? unit;
    public string? skinColorCode;
    public string? skinShadowColorCode1;
    public string? skinShadowColorCode2;

    /// <summary>
    /// Null until the first read; each code needs its own field, or alternating reads would parse
    /// every time.
    /// </summary>
    private CodedColor? parsedSkinColor;
    private CodedColor? parsedSkinShadowColor1;
    private CodedColor? parsedSkinShadowColor2;

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);

    [IgnoreMember]
    public Color SkinColor => CodedColor.Read(ref parsedSkinColor, skinColorCode);

    [IgnoreMember]
    public Color SkinShadowColor1 => CodedColor.Read(ref parsedSkinShadowColor1, skinShadowColorCode1);

    [IgnoreMember]
    public Color SkinShadowColor2 => CodedColor.Read(ref parsedSkinShadowColor2, skinShadowColorCode2);
}
