using Kt;

namespace Velmo;

/// <summary>What a character wears as a member of one unit.</summary>
[MessagePackObject(true)]
public sealed class UserCharacterCostume3D
{
    public int characterId;
    public string? unit;
    public int headCostume3dId;
    public int bodyCostume3dId;

    [IgnoreMember]
    public UnitType UnitType => TextUtility.StringToEnum<UnitType>(unit);
}
